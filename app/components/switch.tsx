import { useState } from 'react';
import { Platform, Pressable, StyleSheet, Switch, View } from 'react-native';
import { Colors } from '#/theme/colors';

interface SwitchProps {
  /** Whether it is on. Without this, the switch starts off and keeps its state itself. */
  value?: boolean;
  onValueChange?: (on: boolean) => void;
  /** What it switches, for screen readers. */
  'aria-label': string;
}

const isIPhone = Platform.OS === 'ios';
/** Since iOS 26, the system may draw a thumb white whatever its colour, and a white track would hide it. */
const systemLook = { trackColor: { true: Colors.primaryColor } };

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
      <View style={!isIPhone && [styles.outline, { borderColor: color }]}>
        <Switch
          // React Native gives "aria-label" to its switch as it stands, and no phone knows that name.
          accessibilityLabel={label}
          value={on}
          onValueChange={setOn}
          {...(isIPhone ? systemLook : { ...ownLook, thumbColor: color })}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  target: { minWidth: 52, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  outline: { borderWidth: 2, borderRadius: 20, pointerEvents: 'box-none' },
  platformSwitch: { transform: [{ scale: 0.8 }] },
});

const ownLook = {
  trackColor: { true: Colors.white, false: Colors.white },
  // react-native-web has a property of its own for the thumb's colour while it is on.
  activeThumbColor: Colors.primaryColor,
  style: styles.platformSwitch,
};
