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
import type { ItemFormHandle } from '#/features/sell/components/sell-item-name-form';
import { StepPage } from '#/features/sell/components/step-page';
import itemNameStateSelector from '#/features/sell/state/item-name-selectors';
import { ItemNameActions, itemNameReducer, type ItemFormValues } from '#/features/sell/state/item-name-slice';
import { ShippingOptionsActions } from '#/features/sell/state/shipping-options-slice';

/** Asks what the item is called, what there is to tell of it, and on which terms it is sold. */
export default function ItemNameScreen() {
  useSlice('itemName', itemNameReducer);
  const dispatch = useDispatch();
  const { fireEvent } = useFireAnalytics();
  const { itemNameAndDescriptionSchema } = useYup();
  const { itemInfo, isLoading } = useSelector(itemNameStateSelector);
  const form = useRef<ItemFormHandle>(null);
  // Empty for a new listing. Whoever went back to an earlier step finds again what they had written.
  const [initialValues] = useState<ItemFormValues>({
    itemName: itemInfo.title.en ?? '',
    description: itemInfo.description.en ?? '',
  });
  useLeaving(() => form.current?.store());
  useEffect(() => {
    dispatch(ShippingOptionsActions.fetchShippingMethods());
    webEngageLogEvent('Item Info Sell Screen');
  }, [dispatch]);

  const goOn = (values: ItemFormValues) => {
    useAdjust.trackEvent(adjustEvent.sell_item_detail);
    fireEvent('sell_item_detail_name_description', { values });
    Keyboard.dismiss();
    dispatch(ItemNameActions.addItemInfo(values));
    navigate('ShippingOptionsScreen');
  };
  return (
    <StepPage contentStyle={styles.content}>
      <Form initialValues={initialValues} schema={itemNameAndDescriptionSchema} onSubmit={goOn}>
        <SellItemNameForm ref={form} />
      </Form>
      <LeavePrompt
        isSaving={isLoading}
        save={() => {
          form.current?.store();
          fireEvent('sell_save_draft_item_name');
          dispatch(ItemNameActions.exitItemInfo());
        }}
        onDropped={() => dispatch(ItemNameActions.clearItemName())}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({ content: { gap: 4 } });
