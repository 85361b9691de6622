import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { T } from '#/components/basic';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id } from '#/core/records';
import { useAdjust } from '#/device/hooks';
import { checkoutStateSelector } from '#/features/checkout/state/checkout-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { Section } from './section';
import { SectionButton } from './section-button';

interface CheckoutCouponSectionProps {
  /** The code of the chosen coupon. */
  data?: string;
  productId: Id;
  removeCouponCode: () => void;
}

export function CheckoutCouponSection({ data, productId, removeCouponCode }: CheckoutCouponSectionProps) {
  const t = useTranslation();
  const { isLocked } = useSelector(checkoutStateSelector);
  const openCoupons = () => {
    useAdjust.trackEvent(adjustEvent.use_promo_code);
    navigate('CouponCode', { productId });
  };
  if (!data) {
    return (
      <Section
        title="got_promo_coupon_code"
        action={<SectionButton title="use_it_here" disabled={isLocked} onPress={openCoupons} />}
      />
    );
  }
  return (
    <Section>
      <View style={styles.row}>
        <Ionicons aria-hidden name="checkmark-circle" size={28} color={Colors.primaryColor} />
        <View style={styles.texts}>
          <T
            title="coupon_applied"
            intlType="product"
            value={data}
            textStyle={Typography.style.standardBold()}
          />
          <T title="coupon_applied_successfully" intlType="product" color={quietTextColor} />
        </View>
        <Pressable
          role="button"
          aria-label={t('delete')}
          disabled={isLocked}
          style={styles.cross}
          onPress={removeCouponCode}
        >
          <Ionicons name="close-circle" size={24} color={Colors.visibleColor} />
        </Pressable>
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowStart, gap: 12 },
  texts: { flex: 1, gap: 2 },
  cross: { ...Mixins.columnCenter, width: 44, height: 44, marginEnd: -10 },
});
