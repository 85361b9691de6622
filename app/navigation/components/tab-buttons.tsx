import { Pressable, StyleSheet, View } from 'react-native';
import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { T } from '#/components/basic';
import { CountBadge, useUnreadName } from '#/components/count-badge';
import { useLanguage } from '#/i18n/use-translation';
import { largestTightLetters } from '#/platform/letter-size';
import { Colors } from '#/theme/colors';
import { arabicLift } from '#/theme/faces';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { iconMiddle, iconSize, sellMiddle, sellSize, tabShare } from '#/navigation/tab-bar-layout';

interface TabButtonsProps {
  route: string;
  onPress: () => void;
  onLongPress: () => void;
  isFocused: boolean;
  options: BottomTabNavigationOptions;
  TabIcon?: BottomTabNavigationOptions['tabBarIcon'];
  /** The walkthrough is on screen: no tab stands out by itself. */
  walkthrough: boolean;
  unreadCount?: number;
}

/** One button of the tab bar; the one for selling stands out of the bar. */
export function TabButtons({
  route,
  onPress,
  onLongPress,
  isFocused,
  options,
  TabIcon,
  walkthrough,
  unreadCount,
}: TabButtonsProps) {
  const { tabBarAccessibilityLabel: ownName = '' } = options;
  const name = useUnreadName(ownName, route === 'Chat' ? unreadCount : 0);
  const color = walkthrough ? Colors.visibleColor : isFocused ? Colors.primaryColor : Colors.textColor;
  return (
    <Pressable
      role="button"
      aria-selected={isFocused}
      aria-label={name}
      testID={options.tabBarButtonTestID}
      style={[styles.button, route === 'Sell' && styles.above]}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      {route === 'Sell' ? (
        <SellButton />
      ) : (
        <View style={styles.icon}>
          {TabIcon?.({ focused: isFocused, color, size: iconSize })}
          {route === 'Chat' && (
            <CountBadge
              count={unreadCount}
              size={moderateScale(18)}
              color={Colors.dangerRed}
              style={styles.badge}
              textStyle={Typography.style.smallTextBold()}
            />
          )}
        </View>
      )}
    </Pressable>
  );
}

function SellButton() {
  const isArabic = useLanguage() === 'ar';
  return (
    <View style={styles.sell}>
      <T
        title="sell"
        color={Colors.white}
        numberOfLines={1}
        maxFontSizeMultiplier={largestTightLetters}
        textStyle={[Typography.style.subTextBold(), styles.sellText, isArabic && { top: -arabicLift }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', width: tabShare },
  above: { zIndex: 1 },
  icon: { marginTop: iconMiddle - iconSize / 2 },
  badge: { top: -moderateScale(7), start: iconSize - moderateScale(9) },
  sell: { ...Mixins.circle(sellSize, Colors.primaryColor), marginTop: sellMiddle - sellSize / 2 },
  sellText: { textAlign: 'center', textTransform: 'uppercase' },
});
