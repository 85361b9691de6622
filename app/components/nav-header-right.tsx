import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '#/i18n/use-translation';
import { largestTightLetters } from '#/platform/letter-size';
import { Colors } from '#/theme/colors';
import { fromHeaderEdge } from './header-margin';
import { T } from './text';

interface NavHeaderRightProps {
  children?: ReactNode;
  /** A key of the dictionary, for a text button. */
  title?: string;
  icon?: ComponentProps<typeof Ionicons>['name'];
  size?: number;
  color?: ComponentProps<typeof Ionicons>['color'];
  titleStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  /** The button goes back where this is left out. */
  onPress?: () => void;
  /** A key of the dictionary that names the button for screen readers, where it shows no text. */
  label?: string;
  /** Whether what the button opens is in use. */
  'aria-selected'?: boolean;
  /** What phones say after the label. */
  'aria-valuetext'?: string;
}

/** The button at the end of a screen's header. */
export function NavHeaderRight({
  children,
  title,
  icon,
  size,
  color = Colors.textColor,
  titleStyle,
  buttonStyle,
  onPress,
  label = onPress ? icon : 'close',
  'aria-selected': isSelected,
  'aria-valuetext': value,
}: NavHeaderRightProps) {
  const navigation = useNavigation();
  const t = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t(title ?? label)}
      aria-selected={isSelected}
      aria-valuetext={value}
      hitSlop={8}
      style={[styles.button, buttonStyle]}
      onPress={onPress ?? (() => navigation.goBack())}
    >
      {children ??
        (title ? (
          <T
            title={title}
            size={16}
            maxFontSizeMultiplier={largestTightLetters}
            textStyle={[styles.title, titleStyle]}
          />
        ) : (
          icon && <Ionicons name={icon} size={size} color={color} />
        ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 44,
    height: 44,
    marginEnd: fromHeaderEdge(16),
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  title: { textTransform: 'capitalize' },
});
