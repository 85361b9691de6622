import { StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** Congratulates on a badge that was earned (`complete`), or invites to earn some. */
export const BadgesHeaderSection = ({ complete = false }: { complete?: boolean }) => (
  <View style={styles.section}>
    <View aria-hidden>
      <Ionicons
        name={complete ? 'lock-open-outline' : 'lock-closed-outline'}
        size={40}
        color={complete ? Colors.linkColor : Colors.textColor}
      />
    </View>
    <T
      role="heading"
      title={complete ? 'badge_earned' : 'take_level'}
      intlType="badges"
      textStyle={[Typography.style.header1(), styles.text]}
    />
    <T
      title={complete ? 'badge_earned_message' : 'unlock_badge_criteria'}
      intlType="badges"
      color={quietTextColor}
      textStyle={styles.text}
    />
  </View>
);

const styles = StyleSheet.create({
  section: { ...Mixins.columnCenter, gap: 8, paddingHorizontal: 24 },
  text: { textAlign: 'center' },
});
