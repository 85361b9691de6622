import { useLayoutEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, T, TabButton } from '#/components/basic';
import { FailureNote, FooterButton } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { ContactUsListItem } from '#/features/account/components/support/contact-us-list-item';
import { TicketsSkeleton } from '#/features/account/components/support/tickets-skeleton';
import { contactUsStateSelector } from '#/features/account/state/contact-us-selectors';
import { ContactUsActions, contactUsReducer } from '#/features/account/state/contact-us-slice';
import { Mixins } from '#/theme/mixins';

/** The tabs by the status of their tickets. */
const tabs = { open: 'open', closed: 'resolved' } as const;
type Tab = keyof typeof tabs;

/** What the user has asked the support staff, and the way to ask something new. */
export default function ContactUs() {
  const { params } = useRoute<RouteProp<MainRoutes, 'ContactUs'>>();
  // A new ticket stands first under "Open". The list begins there anew, wherever the user had left it.
  return <Tickets key={params?.newTicket} />;
}

function Tickets() {
  useSlice('contactUs', contactUsReducer);
  const dispatch = useDispatch();
  const { tickets, loading, hasFailed } = useSelector(contactUsStateSelector);
  const [status, setStatus] = useState<Tab>('open');
  // Before the first frame, which would say that there are none.
  useLayoutEffect(() => void dispatch(ContactUsActions.contactUsStartup()), [dispatch]);

  const none = loading ? (
    <TicketsSkeleton />
  ) : hasFailed ? (
    <FailureNote onRetry={() => dispatch(ContactUsActions.contactUsStartup())} />
  ) : (
    <View style={styles.none}>
      <T title="empty_tickets" intlType="settings" size={16} />
    </View>
  );
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <View role="tablist" style={styles.tabs}>
        {Object.entries(tabs).map(([value, name]) => (
          <View key={value} style={styles.tab}>
            <TabButton
              name={name}
              intlType="settings"
              isActive={value === status}
              containerStyle={styles.tabLabel}
              click={() => setStatus(value as Tab)}
            />
          </View>
        ))}
      </View>
      <FlatList
        data={tickets.filter((ticket) => ticket.status === status)}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <ContactUsListItem
            ticket={item}
            onPress={() => navigate('ContactUsDetail', { ticketId: item.id })}
          />
        )}
        ListEmptyComponent={tickets.length === 0 ? none : undefined}
        contentContainerStyle={styles.list}
      />
      <FooterButton
        title="new_request"
        loading={loading}
        footerButtonStyle={styles.foot}
        onPress={() => navigate('NewContactUsRequest')}
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 8 },
  tabs: { flexDirection: 'row' },
  tab: { flex: 1 },
  tabLabel: { alignItems: 'center' },
  list: { flexGrow: 1, gap: 12, padding: 20 },
  none: { ...Mixins.columnCenter, flex: 1 },
  foot: { flexGrow: 0, paddingHorizontal: 20, paddingVertical: 12 },
});
