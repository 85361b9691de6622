import { useState } from 'react';
import { Pressable, StyleSheet, Switch, View } from 'react-native';
import { Colors } from '#/theme/colors';

interface SwitchProps {
  /** Whether it is on. Without this, the switch starts off and keeps its state itself. */
  value?: boolean;
  onValueChange?: (on: boolean) => void;
  /** What it switches, for screen readers. */
  'aria-label'?: string;
}

export function SwitchUI({ value, onValueChange, 'aria-label': label }: SwitchProps) {
  const [own, setOwn] = useState(false);
  const on = value ?? own;
  const setOn = (next: boolean) => {
    setOwn(next);
    onValueChange?.(next);
  };
  const color = on ? Colors.primaryColor : Colors.disabledGrey;
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={styles.target}
      // A press on the switch inside is handled by that switch.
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

/** react-native-web has a property of its own for the thumb's colour while it is on. */
const browserColors = { activeThumbColor: Colors.primaryColor };

const styles = StyleSheet.create({
  target: { minWidth: 52, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  outline: { borderWidth: 2, borderRadius: 20, pointerEvents: 'box-none' },
  platformSwitch: { transform: [{ scale: 0.8 }] },
});
