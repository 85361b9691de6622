import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';

/** Says that something is on its way, to screen readers too. */
export function Spinner(props: ActivityIndicatorProps) {
  const t = useTranslation();
  // As for switches, React Native takes no "aria-label" here.
  return <ActivityIndicator accessibilityLabel={t('loading')} color={Colors.primaryColor} {...props} />;
}
