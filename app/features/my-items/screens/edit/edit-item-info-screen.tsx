import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { SellItemNameForm } from '#/components/feature';
import { itemsOf } from '#/core/base/items-of';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { useOwnItem } from '#/features/my-items/components/edit/use-own-item';
import { StepPage } from '#/features/sell/components/step-page';
import { useItemTerms } from '#/features/sell/components/use-item-terms';
import itemNameStateSelector from '#/features/sell/state/item-name-selectors';
import { ItemNameActions, itemNameReducer, type ItemFormValues } from '#/features/sell/state/item-name-slice';
import { isNewCondition } from '#/features/sell/state/new-condition';

/** Changes what a stored item is called, what there is to tell of it, and on which terms it is sold. */
export default function EditItemInfoScreen() {
  useSlice('itemName', itemNameReducer);
  const dispatch = useDispatch();
  const { itemNameAndDescriptionSchema } = useYup();
  const { item, isDraft } = useOwnItem();
  const { editLoading, editErrorMessage } = useSelector(itemNameStateSelector);
  const [initialValues] = useState<ItemFormValues>({
    itemName: item?.title ?? '',
    description: item?.description ?? '',
  });
  const answers = useItemTerms({
    isNew: isNewCondition(item?.itemCondition),
    quantity: item?.currentStock ?? 1,
    boxAvailable: item?.boxAvailability ?? false,
    warranty: item?.itemInWarranty ?? false,
    acceptReturns: item?.acceptReturns ?? false,
    acceptOffers: item?.acceptOffers ?? false,
    proofs: [],
  });
  // The loader and the message are for this visit.
  useLeaving(() => dispatch(ItemNameActions.editItemSuccess()));

  const save = (values: ItemFormValues) => {
    Keyboard.dismiss();
    const edit = isDraft ? ItemNameActions.editItemDrafted : ItemNameActions.editItemListed;
    dispatch(edit({ ...values, images: answers.images }, answers.terms));
  };
  return (
    <StepPage contentStyle={styles.content}>
      <Form initialValues={initialValues} schema={itemNameAndDescriptionSchema} onSubmit={save}>
        <SellItemNameForm
          answers={answers}
          submitTitle="submit"
          isSaving={editLoading}
          errorMessage={editErrorMessage}
          hideAuthentic={itemsOf(item?.authenticBadgeRequest).some(({ verified }) => verified)}
        />
      </Form>
    </StepPage>
  );
}

const styles = StyleSheet.create({ content: { gap: 4 } });
