import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Loader, ScrolledContainer, VarkooDivider } from '#/components/basic';
import { FailureNote, ProductWithTitleAndPrice, SliceMessage } from '#/components/composite';
import { SellerFeedbackRatingSection } from '#/components/feature';
import { adjustEvent } from '#/core/base/constants';
import { goBackLater } from '#/core/navigation/go-back-later';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust } from '#/device/hooks';
import { UnknownOrder } from '#/features/purchases/components/unknown-order';
import {
  sellerFeedbackRootSelector,
  sellerFeedbackStateSelector,
} from '#/features/purchases/state/seller-feedback-selectors';
import {
  SellerFeedbackActions,
  sellerFeedbackReducer,
} from '#/features/purchases/state/seller-feedback-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

/** The buyer rates the seller of an order, which the screen before hands over and a link only names. */
export default function SellerFeedbackScreen() {
  useSlice('sellerFeedback', sellerFeedbackReducer);
  const dispatch = useDispatch();
  const { data: given, orderId } = useRoute<RouteProp<MainRoutes, 'SellerFeedback'>>().params;
  // A link to the open page only names its order again. Without the order, what the user has written would go, too.
  const [kept, setKept] = useState(given);
  if (given && given !== kept) setKept(given);
  // A list can hold an order without its item, which the order by itself has.
  const data = kept?.id === orderId && kept?.productDetails ? kept : undefined;
  const { isLoading, rating, orderData, hasFailed, isUnknown } = useSelector(sellerFeedbackStateSelector);
  const load = () => {
    if (!data && orderId) dispatch(SellerFeedbackActions.orderDetailSellerFeedbackRequest(orderId));
  };
  const open = useEffectEvent(load);
  // Each order starts with five stars and no words, and a link can bring another one to the open screen.
  useLayoutEffect(() => {
    open();
    return () => void dispatch(SellerFeedbackActions.resetRating());
  }, [dispatch, orderId]);

  const order = data ?? orderData;
  const product = order?.productDetails;
  const onSubmitPress = () => {
    if (!order || rating === 0) return;
    useAdjust.trackEvent(adjustEvent.submit_rating);
    dispatch(SellerFeedbackActions.orderFeedbackRequest(order.id));
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {product && (
        <KeyboardAwareScrollView bottomOffset={20} keyboardShouldPersistTaps="handled">
          <ProductWithTitleAndPrice data={product} />
          <VarkooDivider noMargin />
          <SellerFeedbackRatingSection data={product} />
          <View style={styles.foot}>
            <Button title="submit_rating" onPress={onSubmitPress} />
          </View>
        </KeyboardAwareScrollView>
      )}
      {!product && (hasFailed || (order && !isLoading)) && <FailureNote onRetry={load} />}
      {!product && isUnknown && <UnknownOrder />}
      <SliceMessage
        slice={sellerFeedbackRootSelector}
        reset={SellerFeedbackActions.resetMessage}
        onSuccess={goBackLater}
      />
      <Loader isVisible={isLoading} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  foot: { paddingHorizontal: 20, paddingBottom: 20 },
});
