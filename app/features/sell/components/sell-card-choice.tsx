import {
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { T } from '#/components/basic';
import { InfoButton } from '#/components/info-button';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { ChosenTick } from './chosen-tick';

interface SellCardChoiceProps extends Omit<PressableProps, 'children' | 'style'> {
  /** Keys of the namespace "sell", or texts of the marketplace. */
  title: string;
  desc?: string;
  /** The marketplace wrote both texts: they are never looked up. */
  isPlain?: boolean;
  selected: boolean;
  /** There is nothing to choose from. */
  hideTick?: boolean;
  /** The help text that the icon behind the title opens. */
  info?: string;
  cardStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  descStyle?: StyleProp<TextStyle>;
}

/** One of several choices, with what it means and a tick once it is chosen. */
export function SellCardChoice({
  title,
  desc,
  isPlain,
  selected,
  hideTick,
  info,
  cardStyle,
  textStyle,
  descStyle,
  ...rest
}: SellCardChoiceProps) {
  const t = useTranslation('sell');
  return (
    <View style={[styles.card, cardStyle]}>
      {/* Lies under the texts, so that the information button is no part of it. */}
      <Pressable
        role="radio"
        aria-label={isPlain ? title : t(title)}
        aria-checked={selected}
        {...rest}
        style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
      />
      <View pointerEvents="box-none" style={styles.texts}>
        <View pointerEvents="box-none" style={styles.heading}>
          <View pointerEvents="none" style={styles.name}>
            <T
              title={title}
              intlType="sell"
              isPlain={isPlain}
              textStyle={[Typography.style.header3(), styles.title, textStyle]}
            />
          </View>
          {info !== undefined && <InfoButton info={info} />}
        </View>
        {desc ? (
          <View pointerEvents="none">
            <T
              title={desc}
              intlType="sell"
              isPlain={isPlain}
              color={quietTextColor}
              textStyle={[Typography.style.subTextU(), descStyle]}
            />
          </View>
        ) : null}
      </View>
      {!hideTick && (
        <View pointerEvents="none">
          <ChosenTick isChosen={selected} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...Mixins.rowBetween, gap: 16, minHeight: 60, paddingVertical: 16, paddingHorizontal: 20 },
  pressed: { backgroundColor: Colors.lightGrey },
  texts: { flex: 1, gap: 4 },
  heading: { ...Mixins.rowStart, gap: 8 },
  name: { flexShrink: 1 },
  title: { textTransform: 'capitalize' },
});
