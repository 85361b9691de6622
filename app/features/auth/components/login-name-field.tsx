import { useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { FormInput } from '#/components/composite';
import { dialledCountrySelector } from '#/features/auth/state/dial-code-selectors';

/** Takes an e-mail address, or a mobile number beside the dial code that goes out with it. */
export function LoginNameField({ onSubmitEditing }: { onSubmitEditing?: () => void }) {
  const { alpha2Code, dialCode } = useSelector(dialledCountrySelector);
  return (
    <FormInput
      fieldName="loginField"
      placeholder="mobile_number_email"
      keyboardType="email-address"
      countryCodeIcon={dialCode && <T title={`${alpha2Code} +${dialCode}`} isPlain />}
      onSubmitEditing={onSubmitEditing}
    />
  );
}
