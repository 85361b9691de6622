import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormContext } from 'react-hook-form';
import { useSelector } from 'react-redux';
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
import type { ItemFormValues } from '#/features/sell/state/item-name-slice';
import { AuthenticitySection } from './authenticity-section';
import { QuantityRow } from './quantity-row';
import type { useItemTerms } from './use-item-terms';

interface SellItemNameFormProps {
  answers: ReturnType<typeof useItemTerms>;
  /** The button's: a key of the namespace "common". */
  submitTitle: string;
  isSaving?: boolean;
  errorMessage?: string | null;
  /** The item is proven authentic already. */
  hideAuthentic?: boolean;
  /** Gives the texts as they stand, to a step that the seller leaves by another way than the form's button. */
  ref?: Ref<() => ItemFormValues>;
}

const listingSettings = productListingSelector();
const terms = [
  { name: 'boxAvailable', title: 'box_available' },
  { name: 'warranty', title: 'in_warranty' },
  { name: 'acceptReturns', title: 'accept_returns', isForNew: true },
  { name: 'acceptOffers', title: 'accept_offers' },
] as const;

/** Name, description, quantity and terms of an item. It stands inside the form of its screen. */
export function SellItemNameForm({
  answers: { isNew, held, agreed, setAgreed, proofs },
  submitTitle,
  isSaving = false,
  errorMessage,
  hideAuthentic = false,
  ref,
}: SellItemNameFormProps) {
  const { titleMaxLength, descriptionMaxLength } = useSelector(listingSettings) ?? {};
  const { submit, isValid } = useSubmit();
  const { getValues } = useFormContext<ItemFormValues>();
  useImperativeHandle(ref, () => getValues, [getValues]);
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
      {isNew && <QuantityRow held={held} />}
      {terms.map(
        ({ name, title, ...term }) =>
          (isNew || !('isForNew' in term)) && (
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
      {errorMessage && <FormErrorMessage errorMessage={errorMessage} size={14} errorStyle={styles.error} />}
      <FooterButton
        title={submitTitle}
        disabled={!isValid || isSaving}
        loading={isSaving}
        footerButtonStyle={styles.foot}
        onPress={submit}
      />
    </>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: 8 },
  error: { marginTop: 12 },
  foot: { paddingTop: 24 },
});
