import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { SellItemNameForm } from '#/components/feature';
import { itemsOf } from '#/core/base/items-of';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { StepPage } from '#/features/sell/components/step-page';
import { ItemNameActions, itemNameReducer, type ItemFormValues } from '#/features/sell/state/item-name-slice';

/** Changes what a stored item is called, what there is to tell of it, and on which terms it is sold. */
export default function EditItemInfoScreen() {
  useSlice('itemName', itemNameReducer);
  const dispatch = useDispatch();
  const { itemNameAndDescriptionSchema } = useYup();
  const { item, isDraft } = useOwnItem();
  const [initialValues] = useState<ItemFormValues>({
    itemName: item?.title ?? '',
    description: item?.description ?? '',
  });
  useEffect(() => {
    // The failure of an earlier edit says nothing about this one.
    dispatch(ItemNameActions.clearItemName());
  }, [dispatch]);

  const save = (values: ItemFormValues) => {
    Keyboard.dismiss();
    dispatch(isDraft ? ItemNameActions.editItemDrafted(values) : ItemNameActions.editItemListed(values));
  };
  return (
    <StepPage contentStyle={styles.content}>
      <Form initialValues={initialValues} schema={itemNameAndDescriptionSchema} onSubmit={save}>
        <SellItemNameForm
          editForm
          hideAuthentic={itemsOf(item?.authenticBadgeRequest).some(({ verified }) => verified)}
        />
      </Form>
    </StepPage>
  );
}

const styles = StyleSheet.create({ content: { gap: 4 } });
