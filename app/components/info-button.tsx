import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch } from 'react-redux';
import { RootScreenActions } from '#/core/session/root-slice';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { infoTexts } from './info-texts';
import { PressReach } from './press-reach';

interface InfoButtonProps {
  /** The key of the help text. */
  info: string;
  size?: number;
  /** How far beside the icon it can be pressed. */
  reach?: number;
  style?: StyleProp<ViewStyle>;
}

/** Opens the information sheet with one of the app's help texts. There is no button where there is no text. */
export function InfoButton({ info, size = 20, reach = 12, style }: InfoButtonProps) {
  const dispatch = useDispatch();
  const t = useTranslation();
  // Some keys are names that the marketplace gives.
  if (!Object.hasOwn(infoTexts, info)) return null;
  return (
    <Pressable
      role="button"
      aria-label={t('learn_more')}
      style={style}
      onPress={() => dispatch(RootScreenActions.infoModalOpen(info))}
    >
      <Ionicons name="information-circle-outline" size={size} color={Colors.textColor} />
      <PressReach by={reach} />
    </Pressable>
  );
}
