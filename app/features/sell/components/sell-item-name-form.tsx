import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormContext } from 'react-hook-form';
import { useDispatch, useSelector } from 'react-redux';
import { VarkooDivider } from '#/components/basic';
import {
  FooterButton,
  FormErrorMessage,
  FormInput,
  FormTextArea,
  SellCheckBoxesItem,
} from '#/components/composite';
import { productListingSelector } from '#/core/session/root-selectors';
import { useSubmit } from '#/core/validation/form';
import { selectedListing } from '#/features/my-items/state/my-items-selectors';
import conditionStateSelector from '#/features/sell/state/condition-selectors';
import itemNameStateSelector from '#/features/sell/state/item-name-selectors';
import { ItemNameActions, type ItemFormValues } from '#/features/sell/state/item-name-slice';
import { isNewCondition } from '#/features/sell/state/new-condition';
import { AuthenticitySection } from './authenticity-section';
import { QuantityRow, useQuantity } from './quantity-row';
import { useMediaSheet } from './use-media-sheet';

/** What a step needs of the form inside it when the seller leaves by another way than the form's button. */
export interface ItemFormHandle {
  /** Stores everything as it stands, also what the rules would refuse. */
  store: () => void;
}

interface SellItemNameFormProps {
  /** Changes the current item of My Items, in place of a new listing. */
  editForm?: boolean;
  /** The item is proven authentic already. */
  hideAuthentic?: boolean;
  ref?: Ref<ItemFormHandle>;
}

const listingSettings = productListingSelector();
const terms = [
  { name: 'boxAvailable', title: 'box_available' },
  { name: 'warranty', title: 'in_warranty' },
  { name: 'acceptReturns', title: 'accept_returns', isForNew: true },
  { name: 'acceptOffers', title: 'accept_offers' },
] as const;

/** What the form starts from: the stored item, or what the seller has answered for the new one so far. */
function useStartingAnswers(editForm: boolean) {
  const item = useSelector(selectedListing);
  const answers = useSelector(itemNameStateSelector);
  const { selectedCondition } = useSelector(conditionStateSelector);
  if (!editForm) {
    const isNew = isNewCondition(selectedCondition);
    return {
      isNew,
      // These two can have been answered for another condition, and can't be seen now.
      quantity: isNew ? answers.quantity : 1,
      warrantyNote: answers.warrantyNote,
      proofs: answers.authFiles,
      terms: {
        boxAvailable: answers.boxAvailability,
        warranty: answers.itemInWarranty,
        acceptReturns: !isNew || answers.acceptReturns,
        acceptOffers: answers.acceptOffer,
      },
    };
  }
  return {
    isNew: isNewCondition(item?.itemCondition),
    quantity: item?.currentStock ?? 1,
    warrantyNote: item?.warrantyNote ?? null,
    proofs: [],
    terms: {
      boxAvailable: item?.boxAvailability ?? false,
      warranty: item?.itemInWarranty ?? false,
      acceptReturns: item?.acceptReturns ?? false,
      acceptOffers: item?.acceptOffers ?? false,
    },
  };
}

/** Name, description, quantity and terms of an item. It stands inside the form of its screen. */
export function SellItemNameForm({ editForm = false, hideAuthentic = false, ref }: SellItemNameFormProps) {
  const dispatch = useDispatch();
  const { titleMaxLength, descriptionMaxLength } = useSelector(listingSettings) ?? {};
  const { editLoading, editErrorMessage, isLoading } = useSelector(itemNameStateSelector);
  const { submit, isValid } = useSubmit();
  const { getValues, setValue } = useFormContext<ItemFormValues>();
  const start = useStartingAnswers(editForm);
  const held = useQuantity(start.quantity);
  const [agreed, setAgreed] = useState(start.terms);
  const proofs = useMediaSheet(start.proofs);

  const storeAnswers = () => {
    // The slice adds photos to those that it holds, and every answer is stored again here. The sheet of a running save
    // stands by the slice.
    if (!isLoading) dispatch(ItemNameActions.clearItemName());
    setValue('images', proofs.picker.imageSource);
    dispatch(ItemNameActions.quantity(held.quantity));
    dispatch(ItemNameActions.boxAvailableSelected(agreed.boxAvailable));
    dispatch(ItemNameActions.inWarrentySelected(agreed.warranty, start.warrantyNote));
    dispatch(ItemNameActions.acceptReturnSelected(agreed.acceptReturns));
    dispatch(ItemNameActions.acceptOfferSelected(agreed.acceptOffers));
  };
  useImperativeHandle(ref, () => ({
    store: () => {
      storeAnswers();
      dispatch(ItemNameActions.addItemInfo(getValues()));
    },
  }));
  const handleFooterButton = () => {
    storeAnswers();
    submit();
  };
  return (
    <>
      <FormInput
        fieldName="itemName"
        label="item_name"
        placeholder="enter_item_name"
        intlType="sell"
        maxLength={titleMaxLength}
      />
      <FormTextArea
        fieldName="description"
        label="description"
        placeholder="write_description"
        intlType="sell"
        multiline
        numberOfLines={4}
        maxLength={descriptionMaxLength}
      />
      {start.isNew && (
        <QuantityRow held={held} onTyped={(quantity) => dispatch(ItemNameActions.quantity(quantity))} />
      )}
      {terms.map(
        ({ name, title, ...term }) =>
          (start.isNew || !('isForNew' in term)) && (
            <SellCheckBoxesItem
              key={name}
              checkboxTitle={title}
              modalInfo={title}
              checkState={agreed[name]}
              checkFun={() => setAgreed({ ...agreed, [name]: !agreed[name] })}
            />
          ),
      )}
      {!hideAuthentic && (
        <View>
          <VarkooDivider small marginStyle={styles.divider} />
          <AuthenticitySection proofs={proofs} />
        </View>
      )}
      {editForm && editErrorMessage && <FormErrorMessage errorMessage={editErrorMessage} size={14} />}
      <FooterButton
        title={editForm ? 'submit' : 'next'}
        disabled={!isValid || editLoading}
        loading={editForm && editLoading}
        footerButtonStyle={styles.foot}
        onPress={handleFooterButton}
      />
    </>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: 8 },
  foot: { paddingTop: 24 },
});
