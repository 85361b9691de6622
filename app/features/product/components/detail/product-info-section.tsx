import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image, T } from '#/components/basic';
import { useLocalDate } from '#/core/local-date';
import { fireBuildLink } from '#/core/navigation/short-links';
import type { ProductRecord } from '#/core/records';
import { shareLink } from '#/core/share-link';
import { Prices } from '#/features/product/components/product-price';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

async function onSharePress({ id, title }: ProductRecord) {
  await shareLink({ title, message: 'Check this item on varko', link: await fireBuildLink('product', id) });
}

/** What the product is, what it costs and how it comes. */
export function ProductInfoSection({ productDetail }: { productDetail: ProductRecord }) {
  const { title, autoTitle, brand } = productDetail;
  const t = useTranslation('myitems');
  return (
    <View style={styles.section}>
      <View style={styles.titleRow}>
        <T title={title} isPlain role="heading" textStyle={[Typography.style.header1(), styles.title]} />
        <Pressable
          role="button"
          aria-label={t('share')}
          style={styles.share}
          onPress={() => void onSharePress(productDetail)}
        >
          <Ionicons name="share-social-outline" size={24} color={Colors.textColor} />
        </Pressable>
      </View>
      {autoTitle ? <T title={autoTitle} isPlain numberOfLines={1} color={Colors.black} /> : null}
      {brand?.name ? <T title={brand.name} isPlain numberOfLines={1} color={Colors.brandGreyColor} /> : null}
      <Prices product={productDetail} size={22} formerColor={Colors.linkColor} style={styles.prices} />
      <Delivery product={productDetail} />
    </View>
  );
}

function Delivery({ product: { shippingByVarkoo, modifiedOn } }: { product: ProductRecord }) {
  const isArabic = useLanguage() === 'ar';
  const localDate = useLocalDate();
  return (
    <View style={styles.delivery}>
      <Image
        source={isArabic ? Images.DeliveryTruckBlueAr : Images.DeliveryTruckBluePNG}
        style={styles.truck}
      />
      <T
        title={shippingByVarkoo ? 'free_delivery' : 'delivery_by_seller'}
        intlType="product"
        numberOfLines={1}
        textStyle={styles.deliveryText}
      />
      {modifiedOn ? (
        <T
          title="listed_on"
          intlType="product"
          value={localDate(modifiedOn).format('{date} {month-short} {year}')}
          size={12}
          color={quietTextColor}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 6, padding: 16, backgroundColor: Colors.productDetailCardColor },
  titleRow: { ...Mixins.rowBetweenAlignStart, gap: 12 },
  // Without a least width of its own, a long word breaks before it pushes the button out of the page.
  title: { flexShrink: 1, minWidth: 0 },
  share: { width: 44, height: 44, margin: -10, alignItems: 'center', justifyContent: 'center' },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10, marginTop: 4 },
  delivery: { ...Mixins.rowStart, gap: 8, marginTop: 4 },
  truck: { width: 24, height: 16 },
  deliveryText: { flex: 1 },
});
