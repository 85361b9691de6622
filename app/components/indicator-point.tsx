import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useKuwaitTime } from '#/core/kuwait-time';
import type { LookupOptions } from '#/i18n/translate';
import { Colors, quietTextColor } from '#/theme/colors';
import { PressReach } from './press-reach';
import { T } from './text';

interface IndicatorPointProps {
  /** What happens in this step, a key of the dictionary. */
  indicatorText: string;
  intlType?: LookupOptions['ns'];
  /** When the step was done; nothing while it is still to come. */
  indicatorDate?: string | null;
  /** A link below the text, whose `text` is a key of "common". */
  button?: { show: boolean; text: string; onPress: () => void };
  /** The last step, which no line leaves. */
  final?: boolean;
}

/** One step on the way of an order. Buyers and sellers see their orders as a column of these. */
export function IndicatorPoint({
  indicatorText,
  intlType,
  indicatorDate,
  button,
  final = false,
}: IndicatorPointProps) {
  const kuwaitTime = useKuwaitTime();
  return (
    <View style={styles.row}>
      <View style={styles.date}>
        {indicatorDate && <T isDate title={kuwaitTime(indicatorDate)} size={12} color={quietTextColor} />}
      </View>
      <View style={styles.mark}>
        {indicatorDate ? (
          <Ionicons
            aria-hidden
            name="checkmark-circle"
            size={24}
            color={Colors.primaryColor}
            style={styles.check}
          />
        ) : (
          <View style={styles.disc} />
        )}
        {!final && <View style={styles.line} />}
      </View>
      <View style={styles.text}>
        <T
          title={indicatorText}
          intlType={intlType}
          color={indicatorDate ? Colors.textColor : quietTextColor}
        />
        {button?.show && (
          <Pressable role="link" style={styles.link} onPress={button.onPress}>
            <T title={button.text} color={Colors.linkColor} />
            <PressReach by={23} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

const size = 20;
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  date: { width: '27%' },
  mark: { alignItems: 'center', width: size },
  // The glyph leaves a margin around its disc, which would otherwise be smaller than the pending ones.
  check: { margin: -2 },
  disc: { width: size, height: size, borderRadius: size / 2, backgroundColor: Colors.borderListColor },
  line: { flexGrow: 1, width: 3, minHeight: 50, backgroundColor: Colors.verticalLineColor },
  text: { flex: 1, alignItems: 'flex-start', gap: 4, paddingBottom: 12 },
  link: { paddingVertical: 2 },
});
