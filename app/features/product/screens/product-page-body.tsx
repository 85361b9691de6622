import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useDispatch, useSelector } from 'react-redux';
import { Spinner, VarkooDivider } from '#/components/basic';
import {
  AuthenticatedCard,
  HorizontalItemList,
  ImageViewPager,
  ProductAttribute,
  ProductDetailSellerSection,
  ProductDiscount,
  ProductInfo,
} from '#/components/composite';
import { itemsOf } from '#/core/base/items-of';
import { navigate } from '#/core/navigation/navigation-service';
import type { ProductRecord } from '#/core/records';
import { ProductInfoSection } from '#/features/product/components/detail/product-info-section';
import { productDetailStateSelector } from '#/features/product/state/product-detail-selectors';
import { ProductDetailActions } from '#/features/product/state/product-detail-slice';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

interface ProductPageBodyProps {
  product: ProductRecord;
  /** No other product page lies over this one. */
  isOnTop: boolean;
  openCondition: () => void;
  openDescription: () => void;
}

/** Everything about a product that scrolls. */
export const ProductPageBody = ({
  product,
  isOnTop,
  openCondition,
  openDescription,
}: ProductPageBodyProps) => (
  <ScrollView style={styles.page} showsVerticalScrollIndicator={false}>
    <Gallery product={product} />
    <ProductInfoSection productDetail={product} />
    <VarkooDivider noMargin />
    {product.authenticProduct && (
      <>
        <AuthenticatedCard />
        <VarkooDivider noMargin />
      </>
    )}
    <Attributes product={product} />
    <VarkooDivider noMargin />
    <ProductInfo data={product} onPressItemCond={openCondition} onPressItemDes={openDescription} />
    <VarkooDivider noMargin />
    <ProductDetailSellerSection data={product} productId={product.id} />
    <Strips product={product} isOnTop={isOnTop} />
  </ScrollView>
);

function Gallery({ product }: { product: ProductRecord }) {
  const dispatch = useDispatch();
  const { pausePlayerState } = useSelector(productDetailStateSelector);
  const images = itemsOf(product.images);
  if (images.length === 0) return null;
  return (
    <View>
      <ImageViewPager
        key={images.join()}
        images={images}
        pagerContainerStyle={styles.gallery}
        videoURL={product.video}
        videoState={pausePlayerState}
        playControl={(pause) => dispatch(ProductDetailActions.pausingVideo(pause))}
      />
      <ProductDiscount salePrice={product.salePrice} discountedPrice={product.discountedPrice} />
      {product.authenticProduct && (
        <View style={styles.diamond}>
          <FontAwesome aria-hidden name="diamond" size={14} color={Colors.white} />
        </View>
      )}
    </View>
  );
}

function Attributes({ product: { categoryTree, category, attribute } }: { product: ProductRecord }) {
  const categories = [...itemsOf(categoryTree), ...(category ? [category] : [])].map(({ name }) => name);
  const attributes = itemsOf(attribute);
  return (
    <View style={styles.attributes}>
      <ProductAttribute
        title="category"
        value={categories.join(' > ')}
        isLastItem={attributes.length === 0}
      />
      {attributes.map(({ name, value }, index) => (
        <ProductAttribute
          key={index}
          title={name}
          value={value}
          isLastItem={index === attributes.length - 1}
        />
      ))}
    </View>
  );
}

/**
 * The way on to other products. They load anew when the user comes back from one of them, and keep their room
 * meanwhile: the page would jump up from the place at which it was left.
 */
function Strips({ product: { id, sellerId }, isOnTop }: Pick<ProductPageBodyProps, 'product' | 'isOnTop'>) {
  const { sellerProductList, relatedProductList, isLoadingTwo } = useSelector(productDetailStateSelector);
  const [height, setHeight] = useState(0);
  const strips = [
    {
      heading: 'more_items_from_this_seller',
      data: sellerProductList,
      viewAll: () => navigate('ViewAllScreen', { type: 'sellerProduct', sellerId, categoryId: sellerId }),
    },
    {
      heading: 'similar_items_on_Varkoo',
      data: relatedProductList,
      viewAll: () => navigate('ViewAllScreen', { type: 'relatedProduct', productId: id, categoryId: id }),
    },
  ];
  return (
    <View
      style={{ minHeight: height }}
      onLayout={({ nativeEvent: { layout } }) => setHeight((known) => Math.max(known, layout.height))}
    >
      {isOnTop &&
        strips.map(
          ({ heading, data, viewAll }) =>
            data.length > 0 && (
              <View key={heading}>
                <VarkooDivider noMargin />
                <HorizontalItemList
                  heading={heading}
                  intlType="product"
                  data={data}
                  width={170}
                  height={200}
                  containerStyle={styles.strip}
                  viewAllOnPress={viewAll}
                />
              </View>
            ),
        )}
      {isOnTop && isLoadingTwo && <Spinner size="large" style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  gallery: { backgroundColor: Colors.background },
  diamond: {
    ...Mixins.circle(30, Colors.darkBlue),
    position: 'absolute',
    top: 12,
    end: 12,
  },
  attributes: { paddingHorizontal: 16 },
  strip: { marginTop: 10, paddingBottom: 20, backgroundColor: Colors.productDetailCardColor },
  spinner: { marginVertical: 24 },
});
