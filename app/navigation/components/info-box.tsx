import type { ComponentProps } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Image, ToldText } from '#/components/basic';
import { useLanguage } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { arabicLift } from '#/theme/faces';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import {
  bubbleMargin,
  bubbleWidth,
  iconMiddle,
  iconSize,
  sellMiddle,
  tabShare,
} from '#/navigation/tab-bar-layout';
import { tabs } from '#/navigation/tabs';

type Motion = ComponentProps<typeof Animated.View>['style'];

interface InfoBoxProps {
  phase: number;
  /** Moves the arrow and the highlight from tab to tab. */
  animatedStyles: Motion;
  /** Moves the bubble, which stays within the window. */
  animatedInfoBox: Motion;
}

/** What the walkthrough tells about a tab, with an arrow to it. Presses go through to what lies under it. */
export function InfoBox({ phase, animatedStyles, animatedInfoBox }: InfoBoxProps) {
  const isArabic = useLanguage() === 'ar';
  const { content, icon } = tabs[phase];
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.pointer, animatedStyles]}>
        <View style={styles.arrow} />
        {icon === undefined ? (
          <View style={styles.ring} />
        ) : (
          <View style={styles.highlight}>
            <Image source={icon} tintColor={Colors.primaryColor} style={styles.icon} />
          </View>
        )}
      </Animated.View>
      <Animated.View role="status" style={[styles.bubble, animatedInfoBox]}>
        <ToldText
          title={content}
          size={15}
          color={Colors.white}
          textStyle={[styles.text, icon === undefined && styles.centred, isArabic && { top: -arabicLift }]}
        />
      </Animated.View>
    </View>
  );
}

const highlightSize = moderateScale(50);
const ringSize = moderateScale(55);
const arrowSize = moderateScale(10);
/** The arrow hangs from the bubble, clear of the ring around the sell button. */
const bubbleBottom = ringSize / 2 - sellMiddle + arrowSize + moderateScale(6);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2, pointerEvents: 'none' },
  pointer: { position: 'absolute', top: 0, start: 0, alignItems: 'center', width: tabShare },
  arrow: {
    position: 'absolute',
    top: -bubbleBottom,
    borderTopWidth: arrowSize,
    borderStartWidth: arrowSize,
    borderEndWidth: arrowSize,
    borderColor: 'transparent',
    borderTopColor: Colors.primaryColor,
  },
  highlight: {
    ...Mixins.columnCenter,
    position: 'absolute',
    top: iconMiddle - highlightSize / 2,
    width: highlightSize,
    height: highlightSize,
    borderRadius: 12,
    backgroundColor: Colors.background,
  },
  icon: { width: iconSize, height: iconSize },
  ring: {
    position: 'absolute',
    top: sellMiddle - ringSize / 2,
    width: ringSize,
    height: ringSize,
    borderWidth: 3,
    borderColor: Colors.white,
    borderRadius: ringSize / 2,
  },
  bubble: {
    position: 'absolute',
    bottom: '100%',
    start: bubbleMargin,
    width: bubbleWidth,
    marginBottom: bubbleBottom - 1,
    paddingHorizontal: 18,
    paddingVertical: 16,
    borderRadius: 12,
    backgroundColor: Colors.primaryColor,
  },
  text: { lineHeight: moderateScale(22) },
  centred: { textAlign: 'center' },
});
