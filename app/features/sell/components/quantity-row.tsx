import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Input, T } from '#/components/basic';
import { ConvertNumbers } from '#/core/base/converters';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

const most = 99;

/** What a typed text stands for. Anything but a number from 1 to 99 means one piece. */
export function QuantityTransform(text: string) {
  const typed = Number.parseInt(ConvertNumbers(text) ?? '', 10);
  return typed >= 1 && typed <= most ? typed : 1;
}

/**
 * A quantity that is typed or counted up and down. Until the typing ends, its text stays as it is. It only holds for the
 * stock that the seller has seen: if a piece is sold meanwhile, the new stock shows, and they count again.
 */
export function useQuantity(stock: number) {
  const [entry, setEntry] = useState({ text: String(stock), stock });
  const text = entry.stock === stock ? entry.text : String(stock);
  // What is sold out stays so, unless its seller enters another number.
  const quantity = text === String(stock) ? stock : QuantityTransform(text);
  return { quantity, text, enter: (next: string | number) => setEntry({ text: String(next), stock }) };
}

/** Asks how many pieces are for sale. */
export function QuantityRow({ held: { quantity, text, enter } }: { held: ReturnType<typeof useQuantity> }) {
  const t = useTranslation('sell');
  const step = (by: 1 | -1) => {
    Keyboard.dismiss();
    const next = quantity + by;
    enter(next >= 1 && next <= most ? next : quantity);
  };
  const sign = (by: 1 | -1, icon: 'add' | 'remove') => (
    <Pressable
      role="button"
      aria-label={t(by > 0 ? 'more_pieces' : 'fewer_pieces')}
      style={({ pressed }) => [styles.sign, pressed && styles.pressed]}
      onPress={() => step(by)}
    >
      <Ionicons name={icon} size={22} color={Colors.primaryColor} />
    </Pressable>
  );
  return (
    <View style={styles.row}>
      <T title="select_quantity" intlType="sell" textStyle={[Typography.style.standardU(), styles.title]} />
      <View style={styles.counter}>
        {sign(-1, 'remove')}
        <Input
          aria-label={t('select_quantity')}
          keyboardType="number-pad"
          maxLength={2}
          selectTextOnFocus
          value={text}
          containerStyle={styles.field}
          inputStyle={styles.number}
          onChangeText={enter}
          onBlur={() => enter(quantity)}
        />
        {sign(1, 'add')}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowBetween, gap: 12, minHeight: 60 },
  title: { flexShrink: 1 },
  counter: { ...Mixins.rowCenter, gap: 8 },
  sign: { ...Mixins.circle(44, Colors.lightGrey) },
  pressed: { opacity: 0.6 },
  field: { width: 48 },
  number: { textAlign: 'center' },
});
