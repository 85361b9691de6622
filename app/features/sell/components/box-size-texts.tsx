import { View, type StyleProp, type ViewStyle } from 'react-native';
import { T } from '#/components/basic';
import { localName } from '#/core/local-name';
import type { BoxSize } from '#/core/records';
import { useLanguage } from '#/i18n/use-translation';
import { quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

interface BoxSizeTextsProps {
  boxSize: BoxSize;
  style?: StyleProp<ViewStyle>;
}

/** Name and description of a box size. Those of earlier days have only plain ones. */
export function BoxSizeTexts({ boxSize, style }: BoxSizeTextsProps) {
  const language = useLanguage();
  const { description, descriptionI18n } = boxSize;
  return (
    <View style={[{ gap: 2 }, style]}>
      <T title={localName(boxSize, language)} isPlain textStyle={Typography.style.standardU()} />
      <T title={descriptionI18n?.[language] || description} isPlain color={quietTextColor} />
    </View>
  );
}
