import { useSelector } from 'react-redux';
import { ProductRecommended } from '#/components/composite';
import { adjustEvent } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useAdjust } from '#/device/attribution';
import { selectRecommendedData } from '#/features/browse/state/home-selectors';
import { RecommendedContentLoader } from './content-loaders';
import { ProductStrip, smallTile } from './product-strip';

const recommended = selectRecommendedData();

function openRecommended() {
  useAdjust.trackEvent(adjustEvent.view_all_recommended);
  navigate('ViewAllScreen', { type: 'recommended' });
}

/** Products picked for the signed-in user. The feed doesn't list it. */
export function RecommendedProductList() {
  const viewerId = useViewerId();
  const products = useSelector(recommended);
  if (!viewerId) return null;
  if (!products) return <RecommendedContentLoader />;
  if (products.length === 0) return null;
  return (
    <ProductStrip
      title="recommended_for_you"
      intlType="product"
      products={products}
      renderTile={(product) => <ProductRecommended key={product.id} data={product} mainStyle={smallTile} />}
      onViewAll={openRecommended}
    />
  );
}
