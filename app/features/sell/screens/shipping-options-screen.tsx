import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { T, VarkooDivider } from '#/components/basic';
import { FooterButton, SellerTipBox } from '#/components/composite';
import { PressReach } from '#/components/press-reach';
import {
  BoxSizeModal,
  SellPickUpAddressSection,
  SellPriceBreakupSection,
  SellSelectBoxSizeSection,
} from '#/components/feature';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import preferenceStateSelector from '#/core/preference/preference-selectors';
import { rootStateSelector } from '#/core/session/root-selectors';
import { useAdjust, useFireAnalytics } from '#/device/hooks';
import { webEngageLogEvent } from '#/device/marketing';
import { DeliveryNote } from '#/features/sell/components/delivery-note';
import { LeavePrompt } from '#/features/sell/components/leave-prompt';
import {
  isOutOfRange,
  isPrice,
  PriceField,
  PriceRangeMessage,
  readPrice,
} from '#/features/sell/components/price-field';
import { StepPage } from '#/features/sell/components/step-page';
import { ShippingMethodList } from '#/features/sell/components/shipping-method-list';
import { useSettled } from '#/features/sell/components/use-settled';
import conditionStateSelector from '#/features/sell/state/condition-selectors';
import itemNameStateSelector from '#/features/sell/state/item-name-selectors';
import { ItemNameActions } from '#/features/sell/state/item-name-slice';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { Colors } from '#/theme/colors';

/** Nobody haggles over less. */
const lowestNegotiable = 0.5;

/** Asks the marketplace what a delivery costs and what the item must cost at least, as often as the parcel changes. */
function useParcelPrices() {
  const dispatch = useDispatch();
  const { pickupAddress, shipMethod, boxSize } = useSelector(shippingOptionsStateSelector);
  const { defaultAddress } = useSelector(rootStateSelector);

  const takeDefaultAddress = useEffectEvent(() => {
    if (defaultAddress) dispatch(ShippingOptionsActions.pickupAddress(defaultAddress));
  });
  useEffect(() => takeDefaultAddress(), []);

  const askDelivery = useEffectEvent(() => {
    dispatch(ShippingOptionsActions.fetchDeliveryCharges(pickupAddress, shipMethod, boxSize));
  });
  useEffect(() => askDelivery(), [pickupAddress?.areaId, shipMethod?.id, boxSize?.id]);

  useEffect(() => {
    if (boxSize && pickupAddress) dispatch(ShippingOptionsActions.fetchMinimumPrice());
  }, [dispatch, boxSize, pickupAddress]);
}

/** The last step: how the item ships and what it costs. From here the listing goes out. */
export default function ShippingOptionsScreen() {
  const dispatch = useDispatch();
  const { fireEvent } = useFireAnalytics();
  const { userProfile, defaultAddress } = useSelector(rootStateSelector);
  const { selectedCountry } = useSelector(preferenceStateSelector);
  const { selectedCondition } = useSelector(conditionStateSelector);
  const { acceptOffer } = useSelector(itemNameStateSelector);
  const {
    boxSize,
    deliveryCharges,
    errorMessage,
    hasDeliveryFailed,
    hasNoMethods,
    isLoading,
    isPatchCalling,
    minimumListingPrice,
    patchPrice,
    patchPriceData,
    pickupAddress,
    pricingLoader,
    shipMethod,
    shippingByVarkoo,
    shippingMethods,
    successModalBool,
  } = useSelector(shippingOptionsStateSelector);
  const [priceText, setPriceText] = useState('');
  const [isTipShown, setIsTipShown] = useState(true);
  const [isBoxSheetOpen, setIsBoxSheetOpen] = useState(false);
  const toggleBoxSheet = () => setIsBoxSheetOpen((isOpen) => !isOpen);

  const price = readPrice(priceText);
  const hasPrice = isPrice(price);
  const hasAddress = Boolean(pickupAddress?.id ?? defaultAddress);
  const isOut = isOutOfRange(price, minimumListingPrice);
  const isDelivered = shippingByVarkoo && deliveryCharges > 0;
  // The press itself clears the box: a second tap, before the sheet covers the button, must not start a second listing.
  const isParcelKnown = hasAddress && Boolean(shipMethod?.id && boxSize?.id);
  const canSubmit = hasPrice && !isOut && isParcelKnown && isDelivered && !isPatchCalling;
  const currency = selectedCountry.currency?.[0]?.symbol;

  useParcelPrices();
  const settled = useSettled(hasPrice && boxSize ? { price, boxSizeId: boxSize.id, pickupAddress } : null);
  useEffect(() => {
    if (settled) dispatch(ShippingOptionsActions.pricePatchCall(settled.price));
  }, [dispatch, settled]);
  useEffect(() => {
    // Nothing has been typed yet, whatever price was typed for an earlier listing.
    dispatch(ShippingOptionsActions.setOriginalPrice(''));
    dispatch(ShippingOptionsActions.salePrice(''));
    dispatch(ShippingOptionsActions.fetchRate());
    webEngageLogEvent('Shipping Options Sell Screen');
  }, [dispatch]);

  const handleSubmitButton = () => {
    useAdjust.trackEvent(adjustEvent.sell_submit_product);
    fireEvent('sell_submit_product', { userProfile: userProfile?.id });
    const isNegotiable = price > lowestNegotiable && price > deliveryCharges;
    if (!isNegotiable) dispatch(ItemNameActions.acceptOfferSelected(false));
    dispatch(ShippingOptionsActions.setOriginalPrice(''));
    dispatch(ShippingOptionsActions.salePrice(price));
    dispatch(ShippingOptionsActions.submitSellingForm());
    // The submission has read every answer. A second try at a higher price may go out with offers again.
    if (!isNegotiable) dispatch(ItemNameActions.acceptOfferSelected(acceptOffer));
    dispatch(ShippingOptionsActions.resetAddressAndBoxSize());
  };
  const saveDraft = () => {
    fireEvent('sell_save_draft_shipping', { userProfile: userProfile?.id });
    dispatch(ShippingOptionsActions.exitShippingOptions(hasPrice ? price : 0));
  };
  return (
    <StepPage contentStyle={styles.content}>
      <ShippingMethodList
        methods={shippingMethods}
        isLoading={isLoading}
        hasFailed={errorMessage !== null}
        chosen={shipMethod}
        onChoose={(method) => dispatch(ShippingOptionsActions.shippingType(method))}
        onRetry={() => dispatch(ShippingOptionsActions.fetchShippingMethods())}
      />
      {shippingByVarkoo && (
        <SellPickUpAddressSection
          address={pickupAddress?.id ? pickupAddress : defaultAddress}
          onPress={() => navigate('PickupAddressScreen')}
        />
      )}
      <VarkooDivider noMargin />
      {hasAddress && shippingByVarkoo && (
        <SellSelectBoxSizeSection boxSize={boxSize} toggleModal={toggleBoxSheet} />
      )}
      {isParcelKnown && (
        <View style={styles.price}>
          <PriceField currency={currency} value={priceText} onChangeText={setPriceText} />
          {isTipShown && <SellerTipBox condition={selectedCondition} toggleFun={setIsTipShown} />}
          {isOut && <PriceRangeMessage minimum={minimumListingPrice} currency={currency} />}
          {isDelivered && hasPrice && !isOut && (
            <SellPriceBreakupSection
              breakdown={patchPriceData}
              // Amounts of another price count as not there yet.
              isLoading={isPatchCalling || price !== patchPrice}
              onRetry={() => dispatch(ShippingOptionsActions.pricePatchCall(patchPrice))}
            />
          )}
        </View>
      )}
      <View style={styles.foot}>
        {hasPrice && (
          <View style={styles.terms}>
            <T title="terms_conditions" intlType="sell" />
            <Pressable role="link" onPress={() => navigate('TermsAndConditionScreen')}>
              <T title="terms_conditions_2" intlType="sell" color={Colors.linkColor} />
              <PressReach by={13} />
            </Pressable>
          </View>
        )}
        {/* Sending the listing clears the box. That is no mistake of the seller's while the sheet tells how it goes. */}
        {(hasPrice || hasNoMethods) && !isDelivered && !pricingLoader && !successModalBool && (
          <DeliveryNote
            hasBox={boxSize !== null}
            hasNoMethods={hasNoMethods}
            hasFailed={hasDeliveryFailed}
            onRetry={() =>
              dispatch(ShippingOptionsActions.fetchDeliveryCharges(pickupAddress, shipMethod, boxSize))
            }
          />
        )}
        <FooterButton title="submit" disabled={!canSubmit} onPress={handleSubmitButton} />
      </View>
      <BoxSizeModal
        chosen={boxSize}
        visible={isBoxSheetOpen}
        visibleFun={toggleBoxSheet}
        selectFunc={(size) => {
          dispatch(ShippingOptionsActions.chooseBoxSize(size));
          setIsBoxSheetOpen(false);
        }}
      />
      <LeavePrompt
        isSaving={isLoading}
        save={saveDraft}
        onDropped={() => dispatch(ShippingOptionsActions.clearSellingForm())}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0, paddingTop: 0 },
  price: { padding: 20 },
  foot: { flexGrow: 1, justifyContent: 'flex-end', gap: 12, padding: 20, paddingTop: 4, paddingBottom: 0 },
  terms: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
