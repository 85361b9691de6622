import { useDispatch, useSelector } from 'react-redux';
import { ProductRecommended } from '#/components/composite';
import { adjustEvent } from '#/core/base/constants';
import { localName } from '#/core/local-name';
import { navigate } from '#/core/navigation/navigation-service';
import type { ProductRecord } from '#/core/records';
import { useAdjust } from '#/device/attribution';
import {
  selectAuthenticProducts,
  selectDiscountedData,
  selectFeaturedCategoriesUnderProducts,
  selectFeaturedData,
  selectLatestData,
  selectPromotionalCatProducts,
} from '#/features/browse/state/home-selectors';
import { listParams } from '#/features/browse/state/selected-category';
import { ProductDetailActions } from '#/features/product/state/product-detail-slice';
import { useLanguage } from '#/i18n/use-translation';
import { LatestContentLoader } from './content-loaders';
import { ProductStrip, smallTile } from './product-strip';

/** The strips of the home feed. Each reads its own products, so that only the strip whose products come is redrawn. */

const featured = selectFeaturedData();
const discounted = selectDiscountedData();
const authentic = selectAuthenticProducts();
const latest = selectLatestData();
const categories = selectFeaturedCategoriesUnderProducts();
const promotions = selectPromotionalCatProducts();

export const HomeFeaturedProducts = () => (
  <ProductStrip
    title="featured_product"
    intlType="product"
    products={useSelector(featured)}
    onViewAll={() => navigate('ViewAllScreen', { type: 'featured', filter: true })}
  />
);

export function HomeDiscountedSection() {
  const products = useSelector(discounted);
  if (!products?.length) return null;
  return (
    <ProductStrip
      title="discounted"
      intlType="product"
      products={products}
      onViewAll={() => navigate('ViewAllScreen', { type: 'discounted', filter: true })}
    />
  );
}

export function HomeAuthenticList() {
  const products = useSelector(authentic);
  if (!products?.length) return null;
  return (
    <ProductStrip
      title="luxury"
      intlType="product"
      products={products}
      onViewAll={() => navigate('ViewAllScreen', { type: 'authentic' })}
    />
  );
}

function openLatest() {
  useAdjust.trackEvent(adjustEvent.view_all_latest);
  navigate('ViewAllScreen', { type: 'latest' });
}

export function LatestProductList() {
  const dispatch = useDispatch();
  const products = useSelector(latest);
  if (!products) return <LatestContentLoader />;
  const renderTile = (product: ProductRecord) => (
    <ProductRecommended
      key={product.id}
      data={product}
      mainStyle={smallTile}
      localPush={() => dispatch(ProductDetailActions.productDetailLocalPush(product))}
    />
  );
  return (
    <ProductStrip
      title="latest_on_varko"
      intlType="product"
      products={products}
      renderTile={renderTile}
      onViewAll={openLatest}
    />
  );
}

/** A strip for each category that the marketplace features. */
export function HomeCategoryProductList() {
  const language = useLanguage();
  return useSelector(categories)?.map((category) =>
    category.products?.length ? (
      <ProductStrip
        key={category.id}
        title={localName(category, language)}
        isPlain
        products={category.products}
        onViewAll={() =>
          navigate(
            'CategoryProducts',
            listParams({
              categoryId: category.id,
              categoryName: category.name,
              categoryHasChild: category.categoryHasChild,
              categoryNameI18n: category.nameI18n,
            }),
          )
        }
      />
    ) : null,
  );
}

/** A strip for each group of products that the marketplace promotes. */
export function HomePromotionalProductList() {
  const language = useLanguage();
  return useSelector(promotions).map(({ id, nameI18n, products }) => (
    <ProductStrip
      key={id}
      title={localName({ name: nameI18n?.en ?? '', nameI18n }, language)}
      isPlain
      products={products}
      onViewAll={() =>
        navigate('ViewAllScreen', { type: 'promotional', promotionalCategoryId: id, categoryId: id })
      }
    />
  ));
}
