import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import { fireBuildLink } from '#/core/navigation/short-links';
import type { SellerItemRecord } from '#/core/records';
import { shareLink } from '#/core/share-link';
import { useAdjust } from '#/device/hooks';
import { selectedListing } from '#/features/my-items/state/my-items-selectors';
import { MyItemsActions } from '#/features/my-items/state/my-items-slice';
import { PromotionActions } from '#/features/my-items/state/promote-slice';
import { Typography } from '#/theme/typography';
import { MyItemsModalOptions } from './my-items-modal-options';
import { useAfterClosing } from './use-after-closing';

interface ItemSheetProps {
  visible: boolean;
  /** Closes the sheet. */
  visibleFun: () => void;
}

async function share({ id, title }: SellerItemRecord) {
  useAdjust.trackEvent(adjustEvent.share_selling_product);
  await shareLink({
    title,
    message: 'Check this product on varko',
    link: await fireBuildLink('product', id),
  });
}

/** The sheet of the listing that the seller has pressed. */
export function MyItemModal({ visible, visibleFun }: ItemSheetProps) {
  const dispatch = useDispatch();
  const item = useSelector(selectedListing);
  const afterClosing = useAfterClosing(visible);
  if (!item) return null;

  const closeAnd = (act: () => void) => () => {
    act();
    visibleFun();
  };
  const closeThen = (pause: number, act: () => void) => () => {
    visibleFun();
    afterClosing(pause, act);
  };
  const promote = () => {
    useAdjust.trackEvent(adjustEvent.start_promoting);
    navigate('PromoteScreen');
  };
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} aria-label={item.title}>
      <ItemTitle item={item} />
      <MyItemsModalOptions
        item={item}
        viewListingFun={closeAnd(() => navigate('ProductDetail', { productId: item.id }))}
        promoteButton={closeAnd(promote)}
        cancelPromote={closeThen(500, () => dispatch(PromotionActions.cancelPromotionModal()))}
        editFun={closeAnd(() => navigate('EditItem', { itemId: item.id, meta: 'listed', isPicked: true }))}
        publishAction={closeAnd(() => dispatch(MyItemsActions.changePublishStatus(true)))}
        unPublishAction={closeAnd(() => dispatch(MyItemsActions.changePublishStatus(false)))}
        shareFun={closeThen(1000, () => void share(item))}
        deleteFun={closeThen(1000, () => dispatch(MyItemsActions.deleteItemModalShow(item)))}
      />
    </BottomSheet>
  );
}

/** The name of the item at the top of its sheet. */
export const ItemTitle = ({ item }: { item: SellerItemRecord }) => (
  <T
    role="heading"
    title={item.title || 'unnamed'}
    isPlain={Boolean(item.title)}
    intlType="myitems"
    numberOfLines={2}
    textStyle={[Typography.style.header2(), styles.title]}
  />
);

const styles = StyleSheet.create({ title: { textAlign: 'center', marginBottom: 15 } });
