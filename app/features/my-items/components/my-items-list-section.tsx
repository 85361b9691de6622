import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, T, VarkooDivider } from '#/components/basic';
import { VarkoAlert } from '#/components/composite';
import { PagedList } from '#/components/paged-list';
import { useOpenList } from '#/components/use-open-list';
import type { SellerItemRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { PhotoRowsSkeleton } from '#/components/photo-rows-skeleton';
import { myDraftsRootSelector } from '#/features/my-items/state/my-drafts-selectors';
import { draftsList, MyDraftsActions, myDraftsReducer } from '#/features/my-items/state/my-drafts-slice';
import { MyItemsActions, myItemsReducer } from '#/features/my-items/state/my-items-slice';
import { myListItemsRootSelector } from '#/features/my-items/state/my-list-items-selectors';
import {
  listingsList,
  MyListItemsActions,
  myItemsListReducer,
} from '#/features/my-items/state/my-list-items-slice';
import { promoteStateSelector } from '#/features/my-items/state/promote-selectors';
import { PromotionActions, promoteReducer } from '#/features/my-items/state/promote-slice';
import { isInStock } from '#/features/product/state/stock';
import { DeleteQuestion } from './delete-question';
import { ListHeader } from './list-header';
import { MyItemDraftModal } from './my-item-draft-modal';
import { MyItemListCard } from './my-item-list-card';
import { MyItemModal } from './my-item-modal';
import { useOpenQuestion } from './use-open-question';

const Separator = () => <VarkooDivider noMargin />;

/** What the seller has for sale, below the latest drafts. */
export function MyItemsListSection() {
  useSlice('myItems', myItemsReducer);
  useSlice('myListItems', myItemsListReducer);
  useSlice('myDrafts', myDraftsReducer);
  useSlice('promote', promoteReducer);
  const dispatch = useDispatch();
  const [sheet, setSheet] = useState<'listing' | 'draft' | null>(null);
  const drafts = useOpenList({
    slice: myDraftsRootSelector,
    paging: draftsList,
    isLive: true,
    load: () => dispatch(MyDraftsActions.fetchDrafts()),
  });
  const list = useOpenList({
    slice: myListItemsRootSelector,
    paging: listingsList,
    isLive: true,
    load: () => dispatch(MyListItemsActions.fetchListedItems()),
  });
  // What is sold out stands among the sold items.
  const items = list.items.filter(isInStock);
  const loadMore = () => dispatch(MyListItemsActions.fetchMoreListItems());
  // Where nothing shows, there is no end to scroll to, and the next page may have something.
  const isBlank = items.length === 0 && list.items.length > 0;
  const goOn = useEffectEvent(() => {
    if (isBlank && !list.isLast) loadMore();
  });
  // After each page that came. One that failed leaves the items as they are, and the seller asks for it again.
  useLayoutEffect(() => goOn(), [list.items]);

  const open = (item: SellerItemRecord, isDraft: boolean) => {
    dispatch(MyItemsActions.selectItem(item, isDraft));
    setSheet(isDraft ? 'draft' : 'listing');
  };
  const close = () => setSheet(null);
  const mayShow = useOpenQuestion(close);
  return (
    <View style={styles.section}>
      <PagedList
        // Where only a further page has failed, that one is asked for again.
        list={{ ...list, items, reload: list.items.length > 0 ? loadMore : list.reload }}
        renderItem={(item) => <MyItemListCard item={item} selectItem={(one) => open(one, false)} />}
        separator={Separator}
        header={
          <ListHeader
            drafts={drafts.items}
            isLoading={drafts.isLoading}
            onRetry={drafts.hasFailed ? drafts.reload : undefined}
            selectingDraft={(draft) => open(draft, true)}
          />
        }
        endDistance={0.6}
        onNextPage={loadMore}
        onRefresh={() => dispatch(MyListItemsActions.refreshedAllItems())}
        skeleton={<PhotoRowsSkeleton />}
        empty={
          isBlank ? undefined : (
            <T title="empty_items" intlType="myitems" size={16} textStyle={styles.empty} />
          )
        }
      />
      <MyItemModal visible={mayShow && sheet === 'listing'} visibleFun={close} />
      <MyItemDraftModal visible={mayShow && sheet === 'draft'} visibleFun={close} />
      <DeleteQuestion message="delete_item_alert" />
      <EndOfPromotion />
    </View>
  );
}

/** Asks before a promotion ends, and covers the list until it has. */
function EndOfPromotion() {
  const dispatch = useDispatch();
  const { cancelPromotionModal, promoteItemLoader } = useSelector(promoteStateSelector);
  const close = () => dispatch(PromotionActions.hidePromotionModal());
  const mayShow = useOpenQuestion(close);
  return (
    <>
      <VarkoAlert
        visible={mayShow && cancelPromotionModal}
        visibleFun={close}
        message="delete_promotion_alert"
        onYesPress={() => dispatch(PromotionActions.cancelPromotion())}
      />
      <Loader isVisible={promoteItemLoader} />
    </>
  );
}

const styles = StyleSheet.create({
  section: { flex: 1 },
  empty: { textAlign: 'center', padding: 24 },
});
