import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { PressReach } from './press-reach';
import { T } from './text';

interface TabButtonProps {
  /** A key of the dictionary. */
  name: string;
  intlType?: LookupOptions['ns'];
  isActive?: boolean;
  click?: () => void;
  /** The colour of the line under the active tab. */
  activeColor?: ColorValue;
  containerStyle?: StyleProp<ViewStyle>;
  /** What stands over the tab, as a count. Screen readers say it together with the tab's name. */
  children?: ReactNode;
}

/** A tab that shows a text. The caller says which tab is active. */
export function TabButton({
  name,
  intlType,
  isActive = false,
  click,
  activeColor = Colors.linkColor,
  containerStyle,
  children,
}: TabButtonProps) {
  const { standardU, standardLight } = Typography.style;
  return (
    <Pressable role="tab" aria-selected={isActive} onPress={click}>
      <View style={containerStyle}>
        <T title={name} intlType={intlType} style={isActive ? standardU() : standardLight()} />
        <View style={[styles.bar, isActive && { backgroundColor: activeColor }]} />
      </View>
      {children}
      <PressReach by={8} aside={0} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', height: 2, marginTop: 10, backgroundColor: Colors.disabledGrey },
});
