import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { Form } from '#/core/validation/form';
import type { AddressFormValues } from '#/features/account/state/my-addresses-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';
import { AddressForm } from './address-form';

type AddressFormPageProps = Omit<ComponentProps<typeof Form<AddressFormValues>>, 'children'> &
  ComponentProps<typeof AddressForm>;

/** The body of both screens that have the address form. */
export const AddressFormPage = ({ initialValues, schema, onSubmit, ...form }: AddressFormPageProps) => (
  <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
    <KeyboardAwareScrollView
      bottomOffset={24}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <Form initialValues={initialValues} schema={schema} onSubmit={onSubmit}>
        <AddressForm {...form} />
      </Form>
    </KeyboardAwareScrollView>
  </ScrolledContainer>
);

const styles = StyleSheet.create({ content: { padding: 20, paddingTop: 28 } });
