import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { ScrolledContainer, Spinner, VarkooDivider } from '#/components/basic';
import { MyItemDraftModal, MyItemListCard } from '#/components/composite';
import { PagedList } from '#/components/paged-list';
import type { StoreState } from '#/core/base/selectors';
import type { SellerItemRecord } from '#/core/records';
import { useSlice } from '#/core/store/use-slice';
import { DeleteQuestion } from '#/features/my-items/components/delete-question';
import { useOpenQuestion } from '#/features/my-items/components/use-open-question';
import { useSellingRole } from '#/features/my-items/components/use-selling-role';
import { myDraftsRootSelector } from '#/features/my-items/state/my-drafts-selectors';
import { draftsList, MyDraftsActions, myDraftsReducer } from '#/features/my-items/state/my-drafts-slice';
import { MyItemsActions, myItemsReducer } from '#/features/my-items/state/my-items-slice';
import { FirstListing } from '#/features/sell/components/first-listing';

const Separator = () => <VarkooDivider small noMargin />;

/**
 * Everything that the seller has begun to sell. The main screen below has loaded the first page, unless a link led here.
 * Whoever doesn't sell yet can begin right here.
 */
export default function DraftItemScreen() {
  useSlice('myItems', myItemsReducer);
  useSlice('myDrafts', myDraftsReducer);
  const dispatch = useDispatch();
  const store = useStore<StoreState>();
  const isFocused = useIsFocused();
  const role = useSellingRole();
  const [isOpen, setIsOpen] = useState(false);
  const list = draftsList.view(useSelector(myDraftsRootSelector));
  const load = () => dispatch(MyDraftsActions.fetchDrafts());
  const open = useEffectEvent(() => {
    const { items, isLoading } = draftsList.view(myDraftsRootSelector(store.getState()));
    if (role === 'seller' && items.length === 0 && !isLoading) load();
  });
  useEffect(() => {
    if (isFocused) open();
  }, [isFocused, role]);

  const select = (draft: SellerItemRecord) => {
    dispatch(MyItemsActions.selectItem(draft, true));
    setIsOpen(true);
  };
  const close = () => setIsOpen(false);
  const mayShow = useOpenQuestion(close);
  if (role === 'buyer') {
    return (
      <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
        <FirstListing />
      </ScrolledContainer>
    );
  }
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <PagedList
        list={{ ...list, isLoading: list.isLoading || role === 'unknown', reload: load }}
        renderItem={(draft) => <MyItemListCard draft item={draft} selectItem={select} />}
        separator={Separator}
        endDistance={0.8}
        onNextPage={() => dispatch(MyDraftsActions.fetchMoreDrafts())}
        onRefresh={() => dispatch(MyDraftsActions.draftsRefresh())}
        skeleton={<Spinner style={{ marginTop: 40 }} />}
      />
      <MyItemDraftModal visible={mayShow && isOpen} visibleFun={close} />
      <DeleteQuestion message="delete_draft_alert" />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 0 } });
