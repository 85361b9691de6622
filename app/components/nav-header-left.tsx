import { Pressable, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { useNavigation } from '@react-navigation/native';
import type { LookupOptions } from '#/i18n/translate';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { largestTightLetters } from '#/platform/letter-size';
import { useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { arabicLift } from '#/theme/faces';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { fromHeaderEdge, widthBeside } from './header-margin';
import { InfoButton } from './info-button';
import { NavHeaderBack } from './nav-header-back';
import { PressReach } from './press-reach';
import { T } from './text';

interface NavHeaderLeftProps {
  canGoBack?: boolean;
  /** A key of the dictionary. */
  title?: string;
  intlType?: LookupOptions['ns'];
  titleStyle?: StyleProp<TextStyle>;
  /** Called instead of going back. */
  onBackPress?: () => void;
  /** Opens the information sheet with the text of this key. */
  infoButton?: string;
  questionMark?: boolean;
  closeButton?: boolean;
  /** What a text button at the other end of the header takes. Other titles are short enough, or stand alone. */
  roomAtEnd?: number;
}

/** The first part of a screen's header: back button, title and help. The navigator's own title stays empty. */
export function NavHeaderLeft({
  canGoBack,
  title,
  intlType,
  titleStyle,
  onBackPress,
  infoButton,
  questionMark,
  closeButton,
  roomAtEnd = 0,
}: NavHeaderLeftProps) {
  const navigation = useNavigation();
  const { width } = useWindowSize();
  const t = useTranslation();
  const isArabic = useLanguage() === 'ar';
  const goBack = () => navigation.goBack();
  return (
    <View
      style={[styles.row, { minWidth: width * moderateScale(0.5), maxWidth: widthBeside(roomAtEnd, width) }]}
    >
      <View style={styles.start}>
        {canGoBack && <NavHeaderBack onPress={onBackPress ?? goBack} />}
        {title ? (
          <T
            role="heading"
            title={title}
            intlType={intlType}
            // A small phone has no room for a long title in one line.
            numberOfLines={width < 350 ? 2 : 1}
            maxFontSizeMultiplier={largestTightLetters}
            textStyle={[
              Typography.style.header1(),
              styles.title,
              !canGoBack && styles.titleAtEdge,
              isArabic && { top: -arabicLift },
              titleStyle,
            ]}
          />
        ) : null}
        {questionMark && (
          <SimpleLineIcons
            aria-hidden
            name="question"
            size={18}
            color={Colors.textColor}
            style={styles.help}
          />
        )}
        {infoButton ? <InfoButton info={infoButton} size={23} reach={25} style={styles.help} /> : null}
      </View>
      {closeButton && (
        <Pressable role="button" aria-label={t('close')} style={styles.button} onPress={goBack}>
          <Ionicons name="close-outline" size={35} color={Colors.textColor} />
          <PressReach by={8} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: Mixins.rowBetween,
  start: { ...Mixins.rowStart, flexShrink: 1 },
  button: { height: 44, justifyContent: 'center' },
  title: { flexShrink: 1, textTransform: 'capitalize' },
  help: { marginStart: 6 },
  titleAtEdge: { marginStart: fromHeaderEdge(14) },
});
