import { StyleSheet } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, T } from '#/components/basic';
import { ResultCountAndViewType } from '#/components/composite';
import { useOpenList } from '#/components/use-open-list';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { resultCount } from '#/features/browse/components/result-count-and-view-type';
import { useFilterButton } from '#/features/browse/components/use-filter-button';
import { useOwnFilter } from '#/features/browse/components/use-own-filter';
import { brandProductsRootSelector, selectViewType } from '#/features/browse/state/brand-products-selectors';
import {
  brandList,
  brandOwner,
  BrandProductsActions as Actions,
  brandProductsReducer,
  tagOwner,
} from '#/features/browse/state/brand-products-slice';
import { ProductList } from '#/features/product/components/product-list';
import { Typography } from '#/theme/typography';

const viewTypeOf = selectViewType();

/** The products of a brand, or of a tag. */
export default function BrandProducts() {
  useSlice('brandProducts', brandProductsReducer);
  const dispatch = useDispatch();
  const { params } = useRoute<RouteProp<MainRoutes, 'BrandProducts'>>();
  const { brandId, brandName, tagId = '', tagName, filter = false } = params;
  const viewType = useSelector(viewTypeOf);
  const appliedSince = useOwnFilter();
  const ownFilter = filter ? appliedSince : null;
  useFilterButton({ isShown: filter, filter: ownFilter, listName: 'brands', brandId, hideBrands: true });

  const load = () => {
    if (!brandId) dispatch(Actions.tagProductRequest(tagId));
    else if (ownFilter) dispatch(Actions.brandProductFilterRequest(brandId, ownFilter));
    else dispatch(Actions.brandProductRequest(brandId));
  };
  const list = useOpenList({
    slice: brandProductsRootSelector,
    paging: brandList,
    owner: brandId ? brandOwner(brandId, ownFilter) : tagOwner(tagId),
    load,
    reset: () => dispatch(Actions.brandMenuReset()),
  });
  // A link names the brand by its id alone.
  const title = brandName ?? tagName ?? (brandId && list.items[0]?.brand?.name);
  return (
    <ScrolledContainer containerStyle={styles.page}>
      {title ? (
        <T role="heading" title={title} isPlain textStyle={[Typography.style.header1(), styles.title]} />
      ) : null}
      <ProductList
        list={list}
        viewType={viewType}
        header={<ResultCountAndViewType count={resultCount(list)} hideButtons />}
        onNextPage={() => dispatch(Actions.paginatedBrandProductRequest(brandId))}
        onRefresh={() =>
          brandId && !ownFilter ? dispatch(Actions.brandProductRequestRefresh(brandId)) : load()
        }
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  title: { marginHorizontal: 10, marginBottom: 10 },
});
