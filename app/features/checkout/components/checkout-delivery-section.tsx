import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, T } from '#/components/basic';
import { AddressCard } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import type { AddressRecord } from '#/core/records';
import { useNewAddress } from '#/features/account/components/addresses/use-new-address';
import { addressMapStateSelector } from '#/features/account/state/address-map-selectors';
import { checkoutStateSelector } from '#/features/checkout/state/checkout-selectors';
import { Section } from './section';
import { SectionButton } from './section-button';

/** Where the parcel goes: one of the saved addresses, or a new one. */
export function CheckoutDeliverySection({ data }: { data: AddressRecord | null }) {
  const { isLoadingCurrentPosition } = useSelector(addressMapStateSelector);
  const { isLocked } = useSelector(checkoutStateSelector);
  const addAddress = useNewAddress({ from: 'Checkout', looksAhead: !data });
  const change = () => navigate('MyAddressScreen', { type: 'SelectAddress', from: 'Checkout' });
  return (
    <Section
      title="delivery"
      action={data && <SectionButton title="change" disabled={isLocked} onPress={change} />}
    >
      {data ? (
        <AddressCard readOnly hideTick data={data} />
      ) : (
        <>
          <T title="no_address_available" intlType="product" />
          <Button
            outline
            title="add_address"
            loading={isLoadingCurrentPosition}
            buttonStyle={styles.button}
            onPress={() => void addAddress()}
          />
        </>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 16 } });
