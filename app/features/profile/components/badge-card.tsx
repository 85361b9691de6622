import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { badgeIconRenderer } from './badge-icon';

interface BadgeCardProps {
  type: string;
  /** The year of "member_since". */
  date?: string;
  isEarned: boolean;
  onPress: () => void;
}

/** One of the user's own badges: whether they have it, and the way to how it is earned. */
export const BadgeCard = ({ type, date, isEarned, onPress }: BadgeCardProps) => (
  <Pressable
    role="button"
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    onPress={onPress}
  >
    {badgeIconRenderer(type, Colors.textColor, 30)}
    <View style={styles.texts}>
      <T title={type} intlType="badges" value={date} textStyle={Typography.style.standardBold()} />
      <T title={isEarned ? 'badge_earned' : 'unlock_badge'} intlType="badges" color={quietTextColor} />
    </View>
    <View aria-hidden>
      <Ionicons
        aria-hidden
        name={isEarned ? 'lock-open-outline' : 'lock-closed-outline'}
        size={24}
        color={isEarned ? Colors.linkColor : Colors.iconGrey}
      />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    ...Mixins.rowStart,
    gap: 18,
    minHeight: 92,
    marginHorizontal: 20,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  pressed: { backgroundColor: Colors.dropOptionGrey },
  texts: { flex: 1, gap: 4 },
});
