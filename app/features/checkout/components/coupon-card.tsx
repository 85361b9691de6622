import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import type { Coupon } from '#/core/records';
import { useLocalDate } from '#/core/local-date';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { SectionButton } from './section-button';

interface CouponCardProps {
  data: Coupon;
  showApplyButton?: boolean;
  onPressApply?: () => void;
}

/** A coupon with its code, and how long it is good for. */
export function CouponCardWeb({ data, showApplyButton = false, onPressApply }: CouponCardProps) {
  const { name, description, couponCode, validTill } = data;
  const t = useTranslation('product');
  const localDate = useLocalDate();
  return (
    <View style={styles.card}>
      <T title={name} isPlain textStyle={Typography.style.standardBold()} />
      {description ? <T title={description} intlType="product" color={quietTextColor} /> : null}
      <View style={styles.foot}>
        <View style={styles.texts}>
          <View style={styles.pair}>
            <T title="code" />
            <T
              title={couponCode}
              isPlain
              selectable
              color={Colors.primaryColor}
              textStyle={[Typography.style.subTextBold(), styles.code]}
            />
          </View>
          {validTill ? (
            <View style={styles.pair}>
              <T title="validity" size={12} />
              <T title={localDate(validTill).format('{date} {month-short} {year}')} isDate size={12} />
            </View>
          ) : null}
        </View>
        {showApplyButton && (
          <SectionButton title="apply" label={`${t('apply')}: ${couponCode}`} onPress={onPressApply} />
        )}
      </View>
    </View>
  );
}

/** The same card without the date. */
export const CouponCard = ({ data, ...card }: CouponCardProps) => (
  <CouponCardWeb {...card} data={{ ...data, validTill: undefined }} />
);

const styles = StyleSheet.create({
  card: { gap: 6, padding: 16, borderWidth: 1, borderRadius: 10, borderColor: Colors.verticalLineColor },
  foot: { ...Mixins.rowBetween, gap: 12, minHeight: 44 },
  texts: { flexShrink: 1, gap: 4 },
  pair: { flexDirection: 'row', flexWrap: 'wrap' },
  code: { flexShrink: 1 },
});
