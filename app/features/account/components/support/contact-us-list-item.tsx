import { Pressable, StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import type { SupportTicket } from '#/core/records';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { TicketTime } from './ticket-time';

interface ContactUsListItemProps {
  ticket: SupportTicket;
  onPress: () => void;
}

/** One ticket of the user's list. */
export const ContactUsListItem = ({
  ticket: { ticketNo, title, description, modifiedOn },
  onPress,
}: ContactUsListItemProps) => (
  <Pressable
    role="button"
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    onPress={onPress}
  >
    <View style={styles.top}>
      <T isPlain title={`#${ticketNo ?? ''}`} size={12} color={Colors.primaryColor} />
      <TicketTime date={modifiedOn} zone="Asia/Kuwait" />
    </View>
    <T isPlain title={title} textStyle={Typography.style.standardBold()} />
    <T isPlain title={description} color={quietTextColor} />
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    gap: 6,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.mediumGrey,
  },
  pressed: { backgroundColor: Colors.dropOptionGrey },
  top: { ...Mixins.rowBetween, gap: 12 },
});
