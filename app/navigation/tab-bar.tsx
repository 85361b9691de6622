import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, Keyboard, Platform, StyleSheet, View } from 'react-native';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useDispatch, useSelector } from 'react-redux';
import {
  phaseSelector,
  walkthroughFinishedSelector,
  walkthroughShownSelector,
} from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { phaseFourSaved } from '#/core/session/walkthrough';
import type { ConversationCounts } from '#/features/chat/state/chat-records';
import { conversationCount } from '#/features/chat/state/socket-selectors';
import { isRTL } from '#/platform/direction';
import { useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { InfoBox } from './components/info-box';
import { TabButtons } from './components/tab-buttons';
import { TabContainer } from './components/tab-container';
import { barHeight, bubbleMargin, bubbleWidth, iconMiddle, tabBarSlack, tabShare } from './tab-bar-layout';
import { tabs } from './tabs';

const phaseOf = phaseSelector();
const isShown = walkthroughShownSelector();
const isFinished = walkthroughFinishedSelector();
const countsOf = conversationCount();
const noCounts: ConversationCounts = {};

const sell = tabs.findIndex(({ name }) => name === 'Sell');
const softly = { damping: 20, stiffness: 80 };
/** Layout units towards the end of the row, whichever side that is. */
const towardsEnd = isRTL() ? -1 : 1;

const useAnimated = () => useState(() => new Animated.Value(0))[0];
const spring = (value: Animated.Value, toValue: number, look?: typeof softly) =>
  Animated.spring(value, { toValue, ...look, useNativeDriver: Platform.OS !== 'web' }).start();
const moved = (value: Animated.Value, distance: number) => ({
  transform: [{ translateX: Animated.multiply(value, distance * towardsEnd) }],
});

/** The dot under the tab in focus. A press leads it by itself; other ways to a tab it follows. */
function useFocusDot(index: number) {
  const position = useAnimated();
  const heading = useRef(0);
  const lead = (to: number, look?: typeof softly) => {
    if (heading.current === to) return;
    heading.current = to;
    spring(position, to, look);
  };
  const follow = useEffectEvent(lead);
  useEffect(() => follow(index), [index]);
  return { position, lead };
}

const onKeyboard = (changed: () => void) => {
  const listeners = [
    Keyboard.addListener('keyboardDidShow', changed),
    Keyboard.addListener('keyboardDidHide', changed),
  ];
  return () => listeners.forEach((listener) => listener.remove());
};

export function TabBar({ state, descriptors, navigation, insets }: BottomTabBarProps) {
  const dispatch = useDispatch();
  const phase = useSelector(phaseOf);
  const shown = useSelector(isShown);
  const finished = useSelector(isFinished);
  const { buyingConversationCount, sellingConversationCount } = useSelector(countsOf) || noCounts;
  const hasKeyboard = useSyncExternalStore(onKeyboard, () => Keyboard.isVisible());
  const dot = useFocusDot(state.index);
  const tour = useAnimated();
  const bubble = useAnimated();
  const { width } = useWindowSize();
  const tabWidth = width / tabs.length;
  const farthestShift = width - bubbleWidth - 2 * bubbleMargin;
  useEffect(() => {
    spring(bubble, Math.min(tabs[phase].bubbleShift, farthestShift), softly);
    spring(tour, phase, softly);
  }, [bubble, farthestShift, phase, tour]);

  const press = (index: number) => {
    if (!finished) {
      phaseFourSaved(phase, () => dispatch(RootScreenActions.showWalkThrough()));
      return;
    }
    const { key, name } = state.routes[index];
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (state.index !== index && !event.defaultPrevented)
      navigation.navigate(name, undefined, { merge: true });
    if (index !== sell) dot.lead(index, softly);
  };

  const slack = Math.min(insets.bottom, tabBarSlack);
  const { options: focusedOptions } = descriptors[state.routes[state.index].key];
  if (hasKeyboard && focusedOptions.tabBarHideOnKeyboard) return null;
  return (
    <TabContainer walkthroughShown={shown}>
      <View role="navigation" style={[styles.row, { height: barHeight + slack }, shown && styles.dimmed]}>
        {state.routes.map(({ key, name }, index) => (
          <TabButtons
            key={key}
            route={name}
            options={descriptors[key].options}
            TabIcon={descriptors[key].options.tabBarIcon}
            isFocused={finished && state.index === index}
            walkthrough={shown}
            unreadCount={Number(buyingConversationCount) + Number(sellingConversationCount)}
            onPress={() => press(index)}
            onLongPress={() => finished && navigation.emit({ type: 'tabLongPress', target: key })}
          />
        ))}
      </View>
      {shown && (
        <InfoBox phase={phase} animatedStyles={moved(tour, tabWidth)} animatedInfoBox={moved(bubble, 1)} />
      )}
      {state.index !== sell && (
        <Animated.View style={[styles.dotTrack, moved(dot.position, tabWidth)]}>
          <View style={[styles.dot, shown && styles.hiddenDot]} />
        </Animated.View>
      )}
    </TabContainer>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  dimmed: { backgroundColor: 'rgba(52, 52, 52, 0.8)' },
  dotTrack: {
    position: 'absolute',
    top: iconMiddle + moderateScale(18),
    start: 0,
    alignItems: 'center',
    width: tabShare,
    pointerEvents: 'none',
  },
  dot: Mixins.circle(6, Colors.primaryColor),
  hiddenDot: { backgroundColor: 'transparent' },
});
