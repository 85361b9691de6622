import { useState } from 'react';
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
import { navigate } from '#/core/navigation/navigation-service';
import { useLeaving } from '#/core/navigation/use-leaving';
import { marketSelector } from '#/core/preference/preference-selectors';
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
import { useMarketplaceAnswer } from '#/features/sell/components/use-marketplace-answer';
import { useSettled } from '#/features/sell/components/use-settled';
import shippingOptionsStateSelector from '#/features/sell/state/shipping-options-selectors';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';
import { Colors } from '#/theme/colors';

/**
 * Changes how a stored item ships and what it costs. The step begins with what the item has, and asks for prices as often
 * as the parcel changes.
 */
export default function EditShippingScreen() {
  const dispatch = useDispatch();
  const { item, isDraft } = useOwnItem();
  const { editAddress, editErrorMessage, editLoading } = useSelector(shippingOptionsStateSelector);
  const { defaultAddress } = useSelector(rootStateSelector);
  const market = useSelector(marketSelector);
  const currency = useCurrency(item?.currency);
  const [picked, setPicked] = useState(item?.shippingMethod);
  const [boxSize, setBoxSize] = useState(item?.boxSize);
  /** Until the seller types, the item's own price holds. */
  const [priceText, setPriceText] = useState<string>();
  const [isBoxSheetOpen, setIsBoxSheetOpen] = useState(false);
  const [hasDiscount] = useState(() => item !== null && isPromoted(item));
  useLeaving(() => dispatch(ShippingOptionsActions.clearEditForm()));

  const address = editAddress ?? (item?.pickupAddress?.id ? item.pickupAddress : defaultAddress);
  // The country of the parcel. The seller may be looking at the offers of another one.
  const methods = useMarketplaceAnswer('shippingMethods', address?.country ?? market ?? '');
  const offered = methods.data ?? [];
  const method = offered.find(({ id }) => id === picked?.id) ?? offered.at(0);
  const hasNoMethods = methods.data?.length === 0;
  const parcel = {
    shippingMethodId: method?.id,
    boxSizeId: boxSize?.id,
    currency: item?.currency ?? currency?.code,
  };
  const terms = { ...parcel, areaId: address?.area?.id ?? address?.areaId };
  const isParcelKnown = Boolean(method && boxSize && terms.areaId);
  const delivery = useMarketplaceAnswer('deliveryCharge', isParcelKnown ? terms : null);
  const lowest = useMarketplaceAnswer('minimumPrice', isParcelKnown ? terms : null);
  const minimum = lowest.data ?? 0;

  const storedPrice = Number(item?.salePrice ?? 0);
  const price = priceText === undefined ? storedPrice : readPrice(priceText);
  const isOut = isOutOfRange(price, minimum);
  const isDelivered = Boolean(delivery.data);
  const settled = useSettled(
    isPrice(price) && !isOut && isParcelKnown ? { ...terms, salePrice: price } : null,
  );
  const breakdown = useMarketplaceAnswer('breakdown', settled);

  const save = () => {
    const edit = isDraft ? ShippingOptionsActions.editDraftedPrice : ShippingOptionsActions.editListedPrice;
    dispatch(edit(price, { ...parcel, pickupAddress: address }));
  };
  return (
    <StepPage
      contentStyle={styles.content}
      foot={
        <>
          {editErrorMessage && (
            <FormErrorMessage errorMessage={editErrorMessage} size={14} errorStyle={styles.error} />
          )}
          {address && (method || hasNoMethods) && !isDelivered && !delivery.isLoading && (
            <DeliveryNote
              hasBox={Boolean(boxSize)}
              hasNoMethods={hasNoMethods}
              hasFailed={delivery.hasFailed}
              onRetry={delivery.retry}
              errorStyle={styles.error}
            />
          )}
          <FooterButton
            title="save"
            loading={delivery.isLoading || lowest.isLoading || breakdown.isLoading || editLoading}
            disabled={!(price > 0) || isOut || !address?.id || !isDelivered}
            onPress={save}
          />
        </>
      }
    >
      <ShippingMethodList
        methods={offered}
        isLoading={methods.isLoading}
        hasFailed={methods.hasFailed}
        chosen={method}
        onChoose={setPicked}
        onRetry={methods.retry}
      />
      <SellPickUpAddressSection address={address} onPress={() => navigate('EditPickupAddressScreen')} />
      <VarkooDivider noMargin />
      <SellSelectBoxSizeSection boxSize={boxSize} toggleModal={() => setIsBoxSheetOpen(true)} />
      <View style={styles.price}>
        <PriceField
          placeholder={item?.price ? 'New_earning' : 'enter_new_price'}
          intlValue={storedPrice.toFixed(currency?.digitsAfterDecimal)}
          currency={item?.currency ?? currency?.code}
          disabled={hasDiscount || !method || !boxSize || !address}
          value={priceText}
          onChangeText={setPriceText}
        />
        {hasDiscount && (
          <T title="promotion_alert" intlType="sell" color={Colors.dangerRed} textStyle={styles.promotion} />
        )}
        {isOut && <PriceRangeMessage minimum={minimum} currency={currency?.symbol} />}
        {isDelivered && isPrice(price) && !isOut && (
          <SellPriceBreakupSection
            currencyCode={item?.currency}
            breakdown={breakdown.data ?? { salePrice: settled?.salePrice }}
            isLoading={breakdown.isLoading || settled?.salePrice !== price}
            onRetry={breakdown.retry}
          />
        )}
      </View>
      <BoxSizeModal
        chosen={boxSize}
        visible={isBoxSheetOpen}
        visibleFun={() => setIsBoxSheetOpen(false)}
        selectFunc={(size) => {
          setBoxSize(size);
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
