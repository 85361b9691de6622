import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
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
  const [place] = useState(() => (productId === undefined && stack.length > 0 ? stack.length - 1 : stack.length));
  const [product, setProduct] = useState<ProductRecord>();
  // Only the page in front asks for a product: what comes while another one is there belongs to that one.
  if (!product && isInFront && stack.length > place) setProduct(stack[place]);
  return { product, isOnTop: product !== undefined && stack.length === place + 1 };
}

/** Loads and shows one product for as long as its page is open. */
export function useProductPage(productId: Id | undefined) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isInFront = useIsFocused();
  const { product, isOnTop } = useOwnProduct(productId, isInFront);
  const { itemProductViewEvent } = useEvents(product);

  const load = () => {
    if (productId !== undefined) dispatch(Actions.productDetailListRequest(productId));
  };
  // Before the first frame, which would say that there is no product. A page that comes back without one tries again.
  const lacksProduct = isInFront && !product;
  useLayoutEffect(() => {
    if (lacksProduct && productId !== undefined) dispatch(Actions.productDetailListRequest(productId));
  }, [dispatch, lacksProduct, productId]);

  // A return from a page that is about something else leaves the strips as they are.
  const wasAnnounced = useRef(false);
  useLayoutEffect(() => {
    if (!isOnTop) wasAnnounced.current = false;
    else if (product && isInFront && !wasAnnounced.current) {
      wasAnnounced.current = true;
      if (product.sellerId) dispatch(Actions.productBySellerRequest(product.sellerId));
      dispatch(Actions.relatedProductRequest(product.id));
      itemProductViewEvent();
    }
  });

  // The address of the page names its product, so that it can be opened anew.
  const ownId = product?.id;
  useEffect(() => {
    if (productId === undefined && ownId !== undefined) navigation.setParams({ productId: ownId } as never);
  }, [navigation, productId, ownId]);

  // Nothing plays on behind another screen.
  useFocusEffect(() => () => void dispatch(Actions.pausingVideo(true)));
  useLeaving(() => dispatch(product ? Actions.productDetailsPop() : Actions.productDetailListCancel()));

  return { product, isInFront, isOnTop, load };
}
