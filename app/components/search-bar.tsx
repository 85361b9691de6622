import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { useLanguage } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { UInput, type InputProps } from './input';

interface SearchBarProps extends InputProps {
  /**
   * Shows no microphone. The one shown is only a drawing: a screen that listens passes its own button as `rightIcon`.
   */
  textOnly?: boolean;
  searchBarStyle?: StyleProp<ViewStyle>;
}

export function SearchBar({
  textOnly = false,
  placeholder = 'tell_us_what',
  searchBarStyle,
  ...rest
}: SearchBarProps) {
  const isArabic = useLanguage() === 'ar';
  return (
    <View style={[styles.bar, searchBarStyle]}>
      <UInput
        role="searchbox"
        returnKeyType="search"
        autoComplete="off"
        autoCorrect={false}
        placeholder={placeholder}
        placeholderTextColor={Colors.textColor}
        inputStyle={Typography.style.subTextU()}
        leftIcon={
          <SimpleLineIcons
            aria-hidden
            name="magnifier"
            size={20}
            color={Colors.textColor}
            style={isArabic && styles.turned}
          />
        }
        rightIcon={
          !textOnly && <SimpleLineIcons aria-hidden name="microphone" size={23} color={Colors.textColor} />
        }
        {...rest}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: Colors.background },
  turned: { transform: [{ rotate: '90deg' }] },
});
