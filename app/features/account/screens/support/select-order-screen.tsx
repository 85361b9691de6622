import { FlatList } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import { ContactUsProductListItem } from '#/features/account/components/support/contact-us-product-list-item';
import { contactUsStateSelector } from '#/features/account/state/contact-us-selectors';
import { ContactUsRequestActions } from '#/features/account/state/new-contact-us-ticket-slice';

/** Lets the user say which order a new ticket is about. */
export default function ContactUsSelectOrder() {
  const dispatch = useDispatch();
  const { orders } = useSelector(contactUsStateSelector);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <FlatList
        data={orders}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <ContactUsProductListItem
            order={item}
            selectOrderHandler={() => {
              dispatch(ContactUsRequestActions.setSelectedOrder(item));
              navigate('NewContactUsRequest');
            }}
          />
        )}
      />
    </ScrolledContainer>
  );
}
