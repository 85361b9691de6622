import { ScrollView, StyleSheet, View } from 'react-native';
import { Image, T, VarkooDivider } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import type { SupportTicket } from '#/core/records';
import { Colors, quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { TicketTime } from './ticket-time';

/** What the user had written when the ticket was opened, and how it stands now. */
export const TicketHeader = ({
  ticket: { ticketNo, title, description, modifiedOn, attachments, status },
}: {
  ticket: SupportTicket;
}) => (
  <View style={styles.frame}>
    <ScrollView style={styles.scroller} contentContainerStyle={styles.texts}>
      <T isPlain title={`#${ticketNo ?? ''}`} size={12} color={Colors.primaryColor} />
      <T isPlain role="heading" title={title} textStyle={Typography.style.standardBold()} />
      <T isPlain title={description} color={quietTextColor} />
      <TicketTime date={modifiedOn} />
      {itemsOf(attachments).length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.pictures}
        >
          {itemsOf(attachments).map((picture) => (
            <Image key={picture} source={picture} style={styles.picture} />
          ))}
        </ScrollView>
      )}
      <View style={styles.status}>
        <T title="status" intlType="product" />
        <T isPlain title=" : " />
        <T title={status} intlType="statuses" textStyle={Typography.style.subTextBold()} />
      </View>
    </ScrollView>
    <VarkooDivider noMargin />
  </View>
);

const styles = StyleSheet.create({
  // A long text leaves room for the talk below it.
  frame: { maxHeight: '45%' },
  scroller: { flexGrow: 0 },
  texts: { gap: 6, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 14 },
  // The pictures run to the edges of the page.
  strip: { flexGrow: 0, marginHorizontal: -20 },
  pictures: { gap: 10, paddingHorizontal: 20, paddingVertical: 6 },
  picture: { width: 100, height: 100, borderRadius: 8 },
  status: { flexDirection: 'row' },
});
