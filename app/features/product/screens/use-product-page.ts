import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { shortAbsence, useRenewal } from '#/components/use-renewal';
import { useLeaving } from '#/core/navigation/use-leaving';
import type { Id, ProductRecord } from '#/core/records';
import { selectProductDetailStack } from '#/features/product/state/product-detail-selectors';
import { ProductDetailActions as Actions } from '#/features/product/state/product-detail-slice';
import { useEvents } from '#/features/product/state/product-events';

const stackOf = selectProductDetailStack();

/**
 * The record of this page. The stack holds those of all open product pages, and each page takes off what it has
 * brought, so a page finds its own at the height that the stack had when it opened. A page without an id was opened
 * for the record that its caller has just pushed.
 */
function useOwnProduct(productId: Id | undefined, isInFront: boolean) {
  const stack = useSelector(stackOf);
  const [place] = useState(() => Math.max(0, stack.length - (productId === undefined ? 1 : 0)));
  const [product, setProduct] = useState<ProductRecord>();
  // Only the page in front asks for a product: what comes while another one is there belongs to that one.
  const latest = stack.at(place);
  const isOwn = latest && (!product || latest.id === product.id);
  if (isInFront && isOwn && latest !== product) setProduct(latest);
  return { product, isOnTop: product !== undefined && stack.length === place + 1 };
}

/** Loads and shows one product for as long as its page is open. */
export function useProductPage(productId: Id | undefined) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isInFront = useIsFocused();
  const { product, isOnTop } = useOwnProduct(productId, isInFront);
  const { itemProductViewEvent } = useEvents(product);

  // Before the first frame, which would say that there is no product. A page that comes back without one tries again.
  const isWaiting = isInFront && !product;
  useLayoutEffect(() => {
    if (isWaiting && productId !== undefined) dispatch(Actions.productDetailListRequest(productId));
  }, [dispatch, isWaiting, productId]);

  const announce = useEffectEvent(() => {
    if (!product) return;
    if (product.sellerId) dispatch(Actions.productBySellerRequest(product.sellerId));
    dispatch(Actions.relatedProductRequest(product.id));
    itemProductViewEvent();
  });
  const isAnnounced = useRef(false);
  useLayoutEffect(() => {
    // After a page that was about something else the strips are still there.
    if (isOnTop && isInFront && !isAnnounced.current) announce();
    isAnnounced.current = isOnTop && (isInFront || isAnnounced.current);
  }, [isOnTop, isInFront]);

  // The address of the page names its product, so that it can be opened anew.
  const ownId = product?.id;
  useEffect(() => {
    if (productId === undefined && ownId !== undefined) navigation.setParams({ productId: ownId } as never);
  }, [navigation, productId, ownId]);

  // Whoever comes back may have bought the product, or taken their time while somebody else did. A page that was opened
  // with its record shows what its caller has loaded, perhaps hours ago.
  const refresh = () => {
    if (product && isInFront) dispatch(Actions.productDetailRefresh(product.id));
  };
  const returnTo = useEffectEvent(refresh);
  const isOld = useRef(productId === undefined);
  useEffect(() => {
    if (isOld.current) returnTo();
    isOld.current = !isInFront;
  }, [isInFront]);
  useRenewal(shortAbsence, refresh);

  // No video plays on behind another screen.
  useEffect(
    () => (isInFront ? () => void dispatch(Actions.pausingVideo(true)) : undefined),
    [dispatch, isInFront],
  );
  useLeaving(() => dispatch(product ? Actions.productDetailsPop() : Actions.productDetailListCancel()));

  return { product, isInFront, isOnTop };
}
