import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { T } from '#/components/basic';
import { ResultCountAndViewType } from '#/components/composite';
import type { ListView } from '#/core/base/paged-list';
import type { AppliedFilter, ProductRecord } from '#/core/records';
import { SearchResultActions } from '#/features/browse/state/search-result-slice';
import { ProductList } from '#/features/product/components/product-list';
import type { ViewType } from '#/features/product/state/product-list-rules';
import { Typography } from '#/theme/typography';
import { NoMatches } from './no-matches';
import { resultCount } from './result-count-and-view-type';

interface ProductResultsProps {
  list: ListView<ProductRecord>;
  /** What the list is filtered by. */
  filter: Partial<AppliedFilter> | null;
  viewType: ViewType;
  /** Shown as it is written. */
  title?: string;
  onNextPage: () => void;
}

/** What a product search found, as grid or list. A press on "grid" or "list" changes every product list of the app. */
export function ProductResults({ list, filter, viewType, title, onNextPage }: ProductResultsProps) {
  const dispatch = useDispatch();
  return (
    <ProductList
      card="full"
      list={list}
      viewType={viewType}
      endDistance={0.1}
      onNextPage={onNextPage}
      empty={<NoMatches filter={filter} />}
      header={
        <View>
          {title ? (
            <T role="heading" title={title} isPlain textStyle={[Typography.style.header1(), styles.title]} />
          ) : null}
          <ResultCountAndViewType
            count={resultCount(list)}
            viewType={viewType}
            onGridIconClick={() => dispatch(SearchResultActions.changeViewTypeToGrid())}
            onListIconClick={() => dispatch(SearchResultActions.changeViewTypeToList())}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ title: { marginHorizontal: 10, marginBottom: 10 } });
