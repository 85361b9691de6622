import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';

/** Says that something is on its way, to screen readers too. */
export function Spinner(props: ActivityIndicatorProps) {
  const t = useTranslation();
  return <ActivityIndicator aria-label={t('loading')} color={Colors.primaryColor} {...props} />;
}
