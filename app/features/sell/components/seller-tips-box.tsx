import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import { PressReach } from '#/components/press-reach';
import type { ItemCondition } from '#/core/records';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { arabicLift } from '#/theme/faces';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';
import { LightBulb, SellArrow } from './sell-drawings';

interface SellerTipsBoxProps {
  /** What the seller has chosen; without an id, nothing yet. */
  condition: Partial<ItemCondition>;
  /** Gets what turns the flag of the box round. */
  toggleFun: (flip: (isShown: boolean) => boolean) => void;
}

/** The keys of each condition's name and of the share of the buying price that items in it fetch. */
const tips = new Map(
  Object.entries({
    'new---boxed': 'condition_new_boxed',
    'new---unboxed': 'condition_new_unboxed',
    'like-new': 'condition_like_new',
    'lightly-used': 'condition_light_used',
    good: 'condition_good',
    poor: 'condition_poor',
  }),
);

/** Helps the seller to a fair price. It points at the price field above it. */
export function SellerTipsBox({ condition, toggleFun }: SellerTipsBoxProps) {
  const t = useTranslation();
  const isArabic = useLanguage() === 'ar';
  const tip = tips.get(condition.slug ?? '');
  return (
    <View style={styles.box}>
      <View style={styles.arrow}>
        <SellArrow width={40} height={30} />
      </View>
      <View style={styles.header}>
        <LightBulb width={moderateScale(20)} height={moderateScale(20)} />
        <T
          title="selling_tips"
          intlType="sell"
          size={16}
          color={Colors.white}
          textStyle={[styles.title, isArabic && { top: -arabicLift }]}
        />
        <Pressable
          role="button"
          aria-label={t('close')}
          style={Mixins.circle(24, Colors.white)}
          onPress={() => toggleFun((isShown) => !isShown)}
        >
          <Ionicons name="close" size={20} color={Colors.primaryColor} />
          <PressReach by={10} />
        </Pressable>
      </View>
      {tip && (
        <View style={styles.body}>
          <View style={styles.line}>
            <T
              title="condition"
              intlType="sell"
              size={16}
              textStyle={[Typography.weights.boldU(), styles.name]}
            />
            <T title={tip} intlType="sell" size={16} textStyle={[Typography.weights.boldU(), styles.name]} />
          </View>
          <View style={styles.line}>
            <T title={`${tip}_percentage`} intlType="sell" size={16} textStyle={Typography.weights.boldU()} />
            <T title="of_the_original_price" intlType="sell" size={16} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    marginTop: moderateScale(16),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.primaryColor,
  },
  arrow: {
    position: 'absolute',
    top: -moderateScale(13),
    start: moderateScale(25),
    transform: [{ rotate: '180deg' }],
  },
  header: {
    ...Mixins.rowBetween,
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: Colors.primaryColor,
  },
  title: { flex: 1, textTransform: 'capitalize' },
  body: { gap: 6, padding: 14 },
  line: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  name: { textTransform: 'capitalize' },
});
