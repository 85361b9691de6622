import { useState } from 'react';
import { Pressable, StyleSheet, Switch, View } from 'react-native';
import { Colors } from '#/theme/colors';

interface SwitchProps {
  /** What it switches, for screen readers. */
  'aria-label'?: string;
}

/** Switches on and off by itself, starting off, and tells nobody. */
export function SwitchUI({ 'aria-label': label }: SwitchProps) {
  const [on, setOn] = useState(false);
  const color = on ? Colors.primaryColor : Colors.disabledGrey;
  return (
    <Pressable
      accessible={false}
      focusable={false}
      style={styles.target}
      // A press on the switch itself is the switch's own.
      onPress={({ target, currentTarget }) => target === currentTarget && setOn(!on)}
    >
      <View style={[styles.outline, { borderColor: color }]}>
        <Switch
          aria-label={label}
          value={on}
          onValueChange={setOn}
          trackColor={{ true: Colors.white, false: Colors.white }}
          thumbColor={color}
          ios_backgroundColor={Colors.white}
          style={styles.platformSwitch}
          {...browserColors}
        />
      </View>
    </Pressable>
  );
}

/** Browsers take the colour of a switched-on thumb apart. */
const browserColors = { activeThumbColor: Colors.primaryColor };

const styles = StyleSheet.create({
  target: { minWidth: 52, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  outline: { borderWidth: 2, borderRadius: 20, pointerEvents: 'box-none' },
  platformSwitch: { transform: [{ scale: 0.8 }] },
});
