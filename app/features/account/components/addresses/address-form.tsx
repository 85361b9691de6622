import { StyleSheet, View } from 'react-native';
import { useFormState, useWatch } from 'react-hook-form';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Spinner, Switch, T } from '#/components/basic';
import { FormErrorMessage } from '#/components/composite';
import { yupRules } from '#/core/base/constants';
import { asciiDigits } from '#/core/base/converters';
import type { AddressCaller } from '#/core/navigation/route-params';
import { marketSelector } from '#/core/preference/preference-selectors';
import type { AddressRecord, Area } from '#/core/records';
import { useSubmit } from '#/core/validation/form';
import { useField } from '#/core/validation/use-form';
import { addAddressStateSelector } from '#/features/account/state/add-address-selectors';
import { AddAddressActions } from '#/features/account/state/add-address-slice';
import { myAddressesStateSelector } from '#/features/account/state/my-addresses-selectors';
import { MyAddressActions } from '#/features/account/state/my-addresses-slice';
import { useTranslation } from '#/i18n/use-translation';
import { Mixins } from '#/theme/mixins';
import { AddressInput } from './address-input';
import { AreaField } from './area-field';
import { MapPin } from './map-pin';
import { useFoundAddress } from './use-found-address';

interface AddressFormProps {
  /** Changes a saved address, which is `addressData`. */
  editAddress?: boolean;
  addressData?: Partial<AddressRecord>;
  /** Who asked for the new address. */
  from?: AddressCaller;
}

/** The form asks for these in places of their own, whether the country's list has them or not. */
const askedElsewhere = ['label', 'firstName', 'lastName', 'mobileNumber'];

/** The lines of an address, as the selected country asks for them. They stand inside the form of their screen. */
export function AddressForm({ editAddress = false, addressData, from }: AddressFormProps) {
  const dispatch = useDispatch();
  const { addAddressLoading, addErrorMessage, addressFormSchemaServer } =
    useSelector(addAddressStateSelector);
  const { isLoading, errorMessage } = useSelector(myAddressesStateSelector);
  const country = useSelector(marketSelector);
  const isSending = editAddress ? isLoading : addAddressLoading;
  const { submit, isValid } = useSubmit();
  const { isSubmitted } = useFormState();
  const [fullName, mobileNumber] = useWatch({ name: ['fullName', 'mobileNumber'] });

  const selectArea = (area: Area | null) =>
    dispatch(editAddress ? MyAddressActions.selectAreaEditAddress(area) : AddAddressActions.selectArea(area));
  useFoundAddress(selectArea);

  // Before it was sent, this form has no failure of its own.
  const failure = isSubmitted && (editAddress ? errorMessage : addErrorMessage);
  return (
    <View>
      <AddressInput
        fieldName="label"
        placeholder="address_name"
        maxLength={30}
        rightIcon={<MapPin disabled={isSending} params={{ editAddress, from, id: addressData?.id }} />}
      />
      <DefaultSwitch />
      {addressFormSchemaServer?.map(({ fieldName, placeholder }) => {
        if (askedElsewhere.includes(fieldName)) return null;
        if (fieldName === 'area') return <AreaField key={fieldName} selectArea={selectArea} />;
        if (fieldName === 'paci') return <CivilNumberField key={fieldName} />;
        return <AddressInput key={fieldName} fieldName={fieldName} placeholder={placeholder} />;
      })}
      <T role="heading" title="contact_info" intlType="address" size={16} textStyle={styles.heading} />
      <AddressInput fieldName="fullName" placeholder="full_name" autoComplete="name" />
      <AddressInput
        fieldName="mobileNumber"
        placeholder="mobile_number"
        // Numbers are longer in the other countries.
        maxLength={country === 'KW' ? yupRules.mobileNumberLength : undefined}
      />
      {failure ? <FormErrorMessage errorMessage={failure} size={14} /> : null}
      <Button
        title="save"
        loading={isSending}
        disabled={!isValid || addAddressLoading || isLoading || !fullName?.trim() || !mobileNumber}
        buttonStyle={styles.save}
        onPress={submit}
      />
    </View>
  );
}

function DefaultSwitch() {
  const t = useTranslation('address');
  const { value, onChange } = useField<boolean | undefined>('default');
  return (
    <View style={styles.switchRow}>
      <T title="mark_address_default" intlType="address" textStyle={styles.switchLabel} />
      <Switch aria-label={t('mark_address_default')} value={value ?? false} onValueChange={onChange} />
    </View>
  );
}

/** Shorter numbers are still being typed. */
const shortestCivilNumber = 4;

/** The number on a building's plate, from which the address can be filled in. */
function CivilNumberField() {
  const dispatch = useDispatch();
  const { paciLoader } = useSelector(addAddressStateSelector);
  const { value, onBlur } = useField<string | null | undefined>('paci');
  const lookUp = () => {
    onBlur();
    if (value && value.length >= shortestCivilNumber)
      dispatch(AddAddressActions.paciRequest(asciiDigits(value)));
  };
  return <AddressInput fieldName="paci" rightIcon={paciLoader && <Spinner />} onBlur={lookUp} />;
}

const styles = StyleSheet.create({
  switchRow: { ...Mixins.rowBetween, gap: 12, minHeight: 44, marginBottom: 16 },
  switchLabel: { flexShrink: 1 },
  heading: { marginTop: 16, marginBottom: 24 },
  save: { marginTop: 16 },
});
