import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { SliceMessage } from '#/components/composite';
import { goBackLater } from '#/core/navigation/go-back-later';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useCountryCode } from '#/core/preference/use-country-code';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { useYup } from '#/device/hooks';
import { AddBankAccountForm } from '#/features/wallet/components/add-bank-account-form';
import {
  walletAddBankAccountRootSelector,
  walletAddBankAccountStateSelector,
} from '#/features/wallet/state/add-bank-account-selectors';
import {
  WalletAddBankAccountActions,
  walletAddBankAccountReducer,
} from '#/features/wallet/state/add-bank-account-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

/** The fields that the marketplace knows. What else a country's list names is shown, and not sent. */
const sent = ['bankName', 'branch', 'accountNumber', 'ibanNumber', 'nameOnAccount', 'ifscCode'] as const;

/** Adds a bank account, which the marketplace then has to approve. */
export default function WalletAddBankAccount() {
  useSlice('walletAddBankAccount', walletAddBankAccountReducer);
  const dispatch = useDispatch();
  const { walletAccountValidationSchema } = useYup();
  const { bankAccountSchemaServer } = useSelector(walletAddBankAccountStateSelector);
  const countryCode = useCountryCode();
  const [initialValues] = useState<Record<string, string>>(() => ({
    ...Object.fromEntries(bankAccountSchemaServer?.map(({ fieldName }) => [fieldName, '']) ?? []),
    ifscCode: '',
    country: countryCode ?? '',
  }));
  useLeaving(() => dispatch(WalletAddBankAccountActions.walletAddAccountReset()));

  const handlerSubmitForm = (values: Record<string, string>) => {
    const filled = sent.flatMap((name) => (values[name] ? [[name, values[name]]] : []));
    const body = { country: values.country, ...Object.fromEntries(filled) };
    dispatch(WalletAddBankAccountActions.addAccountsRequest(body));
  };

  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Form
          initialValues={initialValues}
          schema={walletAccountValidationSchema}
          onSubmit={handlerSubmitForm}
        >
          <AddBankAccountForm />
        </Form>
      </KeyboardAwareScrollView>
      <SliceMessage
        slice={walletAddBankAccountRootSelector}
        reset={WalletAddBankAccountActions.resetMessage}
        onSuccess={goBackLater}
        intlType="wallet"
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ content: { padding: 20 } });
