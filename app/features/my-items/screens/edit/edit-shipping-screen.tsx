import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useCurrency } from '#/components/amount';
import { T, VarkooDivider } from '#/components/basic';
import { FooterButton, FormErrorMessage } from '#/components/composite';
import {
  BoxSizeModal,
  SellPickUpAddressSection,
  SellPriceBreakupSection,
  SellSelectBoxSizeSection,
} from '#/components/feature';
import { useLeaving } from '#/core/navigation/use-leaving';
import type { SellerItemRecord } from '#/core/records';
import { rootStateSelector } from '#/core/session/root-selectors';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { isPromoted } from '#/features/my-items/state/listing-rules';
import { DeliveryNote } from '#/features/sell/components/delivery-note';
import {
  isOutOfRange,
  isPrice,
  PriceField,
  PriceRangeMessage,
  readPrice,
} from '#/features/sell/components/price-field';
import { ShippingMethodList } from '#/features/sell/components/shipping-method-list';
import { StepPage } from '#/features/sell/components/step-page';
import { usePriceCalculation } from '#/features/sell/components/use-price-calculation';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { Colors } from '#/theme/colors';

/** Starts the step from what the item has, and asks what a delivery costs as often as the parcel changes. */
function useParcel(item: SellerItemRecord | null) {
  const dispatch = useDispatch();
  const { defaultAddress } = useSelector(rootStateSelector);
  const { shippingMethods, hasNoMethods, shipMethod, boxSize, pickupAddress } = useSelector(
    shippingOptionsStateSelector,
  );

  const start = useEffectEvent(() => {
    dispatch(
      item?.boxSize
        ? ShippingOptionsActions.chooseBoxSize(item.boxSize)
        : ShippingOptionsActions.resetAddressAndBoxSize(),
    );
    if (!item?.pickupAddress?.id && !pickupAddress && defaultAddress) {
      dispatch(ShippingOptionsActions.pickupAddress(defaultAddress));
    }
  });
  const takeOwnMethod = useEffectEvent(() => {
    const own = shippingMethods.find(({ id }) => id === item?.shippingMethod?.id);
    dispatch(ShippingOptionsActions.shippingType(own ?? shippingMethods.at(0) ?? null));
    // They may have failed to load for the page of the item.
    if (shippingMethods.length === 0 && !hasNoMethods) {
      dispatch(ShippingOptionsActions.fetchShippingMethods());
    }
  });
  // Both before the first frame, which would otherwise show the parcel of another item. The list can also come later.
  useLayoutEffect(() => start(), []);
  useLayoutEffect(() => takeOwnMethod(), [shippingMethods]);

  const address = pickupAddress ?? item?.pickupAddress;
  useEffect(() => {
    if (boxSize && address) dispatch(ShippingOptionsActions.fetchMinimumPrice());
  }, [dispatch, boxSize, address, shipMethod]);
  const askDelivery = useEffectEvent(() => {
    if (address?.areaId && shipMethod && boxSize) {
      dispatch(ShippingOptionsActions.fetchDeliveryCharges(address, shipMethod, boxSize));
    }
  });
  useLayoutEffect(() => askDelivery(), [address?.areaId, shipMethod?.id, boxSize?.id]);
  return address;
}

/** Changes how a stored item ships and what it costs. */
export default function EditShippingScreen() {
  const dispatch = useDispatch();
  const { item, isDraft } = useOwnItem();
  const {
    boxSize,
    deliveryCharges,
    editErrorMessage,
    editLoading,
    freeShipping,
    hasNoMethods,
    isPatchCalling,
    minimumListingPrice,
    pricingLoader,
    shipMethod,
    shippingByVarkoo,
  } = useSelector(shippingOptionsStateSelector);
  const currency = useCurrency(item?.currency);
  /** Until the seller types, the item's own price holds. */
  const [priceText, setPriceText] = useState<string>();
  const [isBoxSheetOpen, setIsBoxSheetOpen] = useState(false);
  const [hasDiscount] = useState(() => item !== null && isPromoted(item));
  const address = useParcel(item);
  useLeaving(() => dispatch(ShippingOptionsActions.clearEditForm()));

  const storedPrice = Number(item?.salePrice ?? 0);
  const price = priceText === undefined ? storedPrice : readPrice(priceText);
  const isOut = isOutOfRange(price, minimumListingPrice);
  const isDelivered = freeShipping || (shippingByVarkoo && deliveryCharges > 0);
  usePriceCalculation({
    price: isPrice(price) && !isOut && boxSize ? price : undefined,
    boxSizeId: boxSize?.id,
    shippingMethodId: shipMethod?.id,
    pickupAddress: address,
  });
  return (
    <StepPage
      contentStyle={styles.content}
      foot={
        <>
          {editErrorMessage && (
            <FormErrorMessage errorMessage={editErrorMessage} size={14} errorStyle={styles.error} />
          )}
          {address && (shipMethod || hasNoMethods) && !isDelivered && !pricingLoader && (
            <DeliveryNote address={address} errorStyle={styles.error} />
          )}
          <FooterButton
            title="save"
            loading={pricingLoader || editLoading || isPatchCalling}
            disabled={!(price > 0) || isOut || !address?.id || !isDelivered}
            onPress={() =>
              dispatch(
                isDraft
                  ? ShippingOptionsActions.editDraftedPrice(price)
                  : ShippingOptionsActions.editListedPrice(price),
              )
            }
          />
        </>
      }
    >
      <ShippingMethodList />
      <SellPickUpAddressSection edit editSelectedAddress={address} />
      <VarkooDivider noMargin />
      <SellSelectBoxSizeSection toggleModal={() => setIsBoxSheetOpen(true)} />
      <View style={styles.price}>
        <PriceField
          placeholder={item?.price ? 'New_earning' : 'enter_new_price'}
          intlValue={storedPrice.toFixed(currency?.digitsAfterDecimal)}
          currency={item?.currency ?? currency?.code}
          disabled={hasDiscount || !shipMethod || !boxSize || !address}
          value={priceText}
          onChangeText={setPriceText}
        />
        {hasDiscount && (
          <T title="promotion_alert" intlType="sell" color={Colors.dangerRed} textStyle={styles.promotion} />
        )}
        {isOut && <PriceRangeMessage minimum={minimumListingPrice} currency={currency?.symbol} />}
        {isDelivered && isPrice(price) && !isOut && (
          <SellPriceBreakupSection currencyCode={item?.currency} typedPrice={price} />
        )}
      </View>
      <BoxSizeModal
        visible={isBoxSheetOpen}
        visibleFun={() => setIsBoxSheetOpen(false)}
        selectFunc={(size) => {
          dispatch(ShippingOptionsActions.chooseBoxSize(size));
          setIsBoxSheetOpen(false);
        }}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0, paddingTop: 0 },
  price: { padding: 20 },
  promotion: { marginTop: 12, textAlign: 'center' },
  error: { marginBottom: 12 },
});
