import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { HeartGreySVGIcon, HeartRedSVGIcon } from '#/components/heart-icons';
import { useTranslation } from '#/i18n/use-translation';

interface HeartSwitchProps {
  isOn: boolean;
  /** The heart that is off. */
  OffIcon?: typeof HeartGreySVGIcon;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A heart to mark something with, as large as a fingertip. */
export function HeartSwitch({ isOn, OffIcon = HeartGreySVGIcon, style, onPress }: HeartSwitchProps) {
  const t = useTranslation();
  const Heart = isOn ? HeartRedSVGIcon : OffIcon;
  return (
    <Pressable
      role="switch"
      aria-checked={isOn}
      aria-label={t('favourite')}
      style={[styles.target, style]}
      onPress={onPress}
    >
      <Heart />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
