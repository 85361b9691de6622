import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToldText } from '#/components/basic';
import { PagedList } from '#/components/paged-list';
import type { ProductRecord } from '#/core/records';
import type { ViewType } from '#/features/product/state/product-list-rules';
import { Colors } from '#/theme/colors';
import { Product } from './product';
import { ProductListCardLight } from './product-list-card-light';
import { ProductListSkeleton } from './product-list-skeleton';

interface ProductListProps extends Omit<
  ComponentProps<typeof PagedList<ProductRecord>>,
  'renderItem' | 'columns' | 'skeleton' | 'separator'
> {
  viewType?: ViewType;
  /** The card: the light one always stands in two columns, the full one has the width to itself in a "list". */
  card?: 'light' | 'full' | 'favourite';
}

/**
 * A list of products, as grid or list:
 *
 *   const list = useOpenList({ slice: brandProductsRootSelector, paging: brandList, owner, load, reset });
 *   <ProductList list={list} viewType={viewType} onNextPage={more} onRefresh={pull} empty={<NoProducts />} />
 *
 * `PagedList` says how slice, workflows and screen work together.
 */
export function ProductList({ viewType = 'grid', card = 'light', ...list }: ProductListProps) {
  const showFull = viewType === 'list';
  const isWide = showFull && card !== 'light';
  return (
    <PagedList
      {...list}
      columns={isWide ? 1 : 2}
      separator={isWide ? Separator : undefined}
      skeleton={<ProductListSkeleton />}
      renderItem={(product) =>
        card === 'light' ? (
          <ProductListCardLight data={product} showFull={showFull} mainStyle={styles.card} />
        ) : (
          <Product
            data={product}
            showFull={showFull}
            isWishlistProduct={card === 'favourite'}
            mainStyle={styles.card}
          />
        )
      }
    />
  );
}

const Separator = () => <View style={styles.separator} />;

/** What a product list says when nothing was found. */
export const NoProducts = () => (
  <ToldText role="status" title="sorry_no_products_found" size={16} textStyle={styles.empty} />
);

const styles = StyleSheet.create({
  card: { margin: 10 },
  separator: { height: 10, backgroundColor: Colors.lightGrey },
  empty: { padding: 24, textAlign: 'center' },
});
