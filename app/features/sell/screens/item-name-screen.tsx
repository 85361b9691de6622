import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { SellItemNameForm } from '#/components/feature';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useAdjust, useFireAnalytics, useYup } from '#/device/hooks';
import { webEngageLogEvent } from '#/device/marketing';
import { LeavePrompt } from '#/features/sell/components/leave-prompt';
import { StepPage } from '#/features/sell/components/step-page';
import { useItemTerms } from '#/features/sell/components/use-item-terms';
import conditionStateSelector from '#/features/sell/state/condition-selectors';
import itemNameStateSelector from '#/features/sell/state/item-name-selectors';
import { ItemNameActions, itemNameReducer, type ItemFormValues } from '#/features/sell/state/item-name-slice';
import { isNewCondition } from '#/features/sell/state/new-condition';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';

/** Asks what the item is called, what there is to tell of it, and on which terms it is sold. */
export default function ItemNameScreen() {
  useSlice('itemName', itemNameReducer);
  const dispatch = useDispatch();
  const { fireEvent } = useFireAnalytics();
  const { itemNameAndDescriptionSchema } = useYup();
  const item = useSelector(itemNameStateSelector);
  const { selectedCondition } = useSelector(conditionStateSelector);
  const form = useRef<() => ItemFormValues>(null);
  // Empty for a new listing. Whoever went back to an earlier step finds again what they had written.
  const [initialValues] = useState<ItemFormValues>({
    itemName: item.itemInfo.title.en ?? '',
    description: item.itemInfo.description.en ?? '',
  });
  const isNew = isNewCondition(selectedCondition);
  const answers = useItemTerms({
    isNew,
    // These two can have been answered for another condition, and can't be seen now.
    quantity: isNew ? item.quantity : 1,
    acceptReturns: !isNew || item.acceptReturns,
    boxAvailable: item.boxAvailability,
    warranty: item.itemInWarranty,
    acceptOffers: item.acceptOffer,
    proofs: item.authFiles,
  });
  useEffect(() => {
    dispatch(ShippingOptionsActions.fetchShippingMethods());
    webEngageLogEvent('Item Info Sell Screen');
  }, [dispatch]);

  const store = (values: ItemFormValues) => {
    const { terms, images } = answers;
    // The slice adds photos to those that it holds, and every answer is stored again here. The sheet of a running save
    // stands by the slice.
    if (!item.isLoading) dispatch(ItemNameActions.clearItemName());
    dispatch(ItemNameActions.quantity(terms.quantity));
    dispatch(ItemNameActions.boxAvailableSelected(terms.boxAvailable));
    dispatch(ItemNameActions.inWarrentySelected(terms.warranty, item.warrantyNote));
    dispatch(ItemNameActions.acceptReturnSelected(terms.acceptReturns));
    dispatch(ItemNameActions.acceptOfferSelected(terms.acceptOffers));
    dispatch(ItemNameActions.addItemInfo({ ...values, images }));
  };
  /** Everything as it stands, also what the rules would refuse. */
  const storeAsTyped = () => form.current && store(form.current());
  useLeaving(storeAsTyped);

  const goOn = (values: ItemFormValues) => {
    useAdjust.trackEvent(adjustEvent.sell_item_detail);
    fireEvent('sell_item_detail_name_description', { values: { ...values, images: answers.images } });
    Keyboard.dismiss();
    store(values);
    navigate('ShippingOptionsScreen');
  };
  return (
    <StepPage contentStyle={styles.content}>
      <Form initialValues={initialValues} schema={itemNameAndDescriptionSchema} onSubmit={goOn}>
        <SellItemNameForm ref={form} answers={answers} submitTitle="next" />
      </Form>
      <LeavePrompt
        isSaving={item.isLoading}
        save={() => {
          storeAsTyped();
          fireEvent('sell_save_draft_item_name');
          dispatch(ItemNameActions.exitItemInfo());
        }}
        onDropped={() => dispatch(ItemNameActions.clearItemName())}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({ content: { gap: 4 } });
