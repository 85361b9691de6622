import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import supporter from '#/assets/images/chat/supporter.jpeg';
import { Image, T } from '#/components/basic';
import { useLocalDate } from '#/core/local-date';
import type { DateText, Id } from '#/core/records';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

export interface Message {
  id: Id;
  text: string;
  createdOn: DateText;
  /** From the support staff, or from the user with what has become of it. */
  state: 'received' | 'sent' | 'sending' | 'failed';
}

const marks: Record<Exclude<Message['state'], 'received'>, ComponentProps<typeof Ionicons>['name']> = {
  sent: 'checkmark',
  sending: 'time-outline',
  failed: 'alert-circle-outline',
};

/** One message of the talk about a ticket: the user's own at the end of the line, the staff's at its start. */
export const ThreadMessage = ({ message, onRetry }: { message: Message; onRetry: () => void }) =>
  message.state === 'received' ? <Received {...message} /> : <Own {...message} onRetry={onRetry} />;

const useTime = () => {
  const localDate = useLocalDate();
  return (date: DateText) => localDate(date).format('{date} {month-short}, {time}');
};

const Received = ({ text, createdOn }: Message) => (
  <View style={styles.received}>
    <Image source={supporter} style={styles.picture} />
    <View style={styles.side}>
      <T title="supporter" intlType="settings" size={12} color={quietTextColor} />
      <View style={[styles.bubble, styles.receivedBubble]}>
        <T isPlain title={text} size={15} />
        <T isTime title={useTime()(createdOn)} size={11} color={quietTextColor} />
      </View>
    </View>
  </View>
);

function Own({ text, createdOn, state, onRetry }: Message & { onRetry: () => void }) {
  const t = useTranslation('settings');
  const time = useTime()(createdOn);
  const hasFailed = state === 'failed';
  return (
    <Pressable
      role={hasFailed ? 'button' : undefined}
      disabled={!hasFailed}
      style={styles.own}
      onPress={onRetry}
    >
      <View style={[styles.bubble, styles.ownBubble]}>
        <T isPlain title={text} size={15} color={Colors.white} />
        <View style={styles.foot}>
          <T isTime title={time} size={11} color={Colors.white} />
          {state !== 'received' && (
            <Ionicons role="img" aria-label={t(state)} name={marks[state]} size={14} color={Colors.white} />
          )}
        </View>
      </View>
      {hasFailed && <T title="not_sent" intlType="settings" size={12} color={Colors.dangerRed} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  received: { flexDirection: 'row', gap: 8, paddingEnd: 48 },
  picture: { width: 32, height: 32, marginTop: 18, borderRadius: 16 },
  side: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
  own: { alignItems: 'flex-end', gap: 4, paddingStart: 56 },
  bubble: {
    // Long links break.
    maxWidth: '100%',
    gap: 4,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 16,
  },
  receivedBubble: { borderTopStartRadius: 4, backgroundColor: Colors.lightGrey },
  ownBubble: { borderBottomEndRadius: 4, backgroundColor: Colors.primaryColor },
  foot: { ...Mixins.rowStart, alignSelf: 'flex-end', gap: 4 },
});
