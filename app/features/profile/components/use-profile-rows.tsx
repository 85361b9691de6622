import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '#/components/basic';
import { ProductListCardLight } from '#/components/composite';
import type { ListView } from '#/core/base/paged-list';
import { nameContains } from '#/core/local-name';
import { navigate } from '#/core/navigation/navigation-service';
import type { Id, ProductRecord } from '#/core/records';
import { profileRootSelector } from '#/features/profile/state/profile-selectors';
import { itemsList, ProfileActions, reviewsList } from '#/features/profile/state/profile-slice';
import { useWindowSize } from '#/platform/window-size';
import type { ProfileTab } from './profile-tabs-section';
import { ReviewCard } from './review-card';

export interface ProfileRow {
  id: Id;
  content: ReactElement;
}

/** From this many items on there is a way to a page of their own. */
const manyItems = 7;

/** About as high as the notice in place of rows, and as what else is in view beside them. */
const noticeHeight = 180;
const otherHeight = 300;

const byBrand =
  (search: string) =>
  ({ brand }: ProductRecord) =>
    !search || nameContains(brand?.name, search);

/** Two cards side by side. */
const pairs = (items: readonly ProductRecord[]) =>
  items.flatMap((item, index) => (index % 2 === 0 ? [items.slice(index, index + 2)] : []));

const itemRows = (items: readonly ProductRecord[]): ProfileRow[] =>
  pairs(items).map((pair) => ({
    id: pair[0].id,
    content: (
      <View style={styles.pair}>
        {[0, 1].map((place) => (
          <View key={place} style={styles.place}>
            {pair[place] && <ProductListCardLight key={pair[place].id} data={pair[place]} />}
          </View>
        ))}
      </View>
    ),
  }));

/**
 * What the open tab of a profile lists, as rows of the page's one list: the tabs can change without moving the page, and
 * rows out of sight are not drawn.
 */
export function useProfileRows(tab: ProfileTab, sellerId: Id | undefined, search: string) {
  const dispatch = useDispatch();
  const { width, height } = useWindowSize();
  const state = useSelector(profileRootSelector);
  const reviews = reviewsList.view(state, sellerId ?? null);
  const items = itemsList.view(state, sellerId ?? null).items.filter(byBrand(search));

  const rowsOf: Record<ProfileTab, () => ProfileRow[]> = {
    items: () => itemRows(items),
    reviews: () =>
      reviews.items.map((review, index) => ({
        id: `review ${index}`,
        content: <ReviewCard review={review} />,
      })),
    about: () => [],
  };
  const rows = rowsOf[tab]();
  const hasMany = tab === 'items' && items.length >= manyItems;
  // The page ends with its tabs at the top of the window, so a short one doesn't take them from under the finger.
  const rowHeights: Record<ProfileTab, number> = { items: width * 0.7, reviews: 100, about: 0 };
  const listed = rows.length > 0 ? rows.length * rowHeights[tab] : noticeHeight;
  const room = Math.max(0, height - otherHeight - listed);
  const foot = (
    <View style={[styles.foot, { minHeight: room }]}>
      {hasMany && sellerId && (
        <Button
          outline
          title="view_all"
          onPress={() => navigate('ViewAllScreen', { type: 'sellerProduct', sellerId })}
        />
      )}
    </View>
  );
  const isReviews = tab === 'reviews';
  const list: ListView<ProfileRow> = {
    items: [...rows, { id: 'foot', content: foot }],
    isLoading: false,
    isRefreshing: false,
    hasFailed: isReviews && reviews.hasFailed,
    isPaging: isReviews && reviews.isPaging,
    isLast: !isReviews || reviews.isLast || reviews.items.length === 0,
  };
  return {
    list,
    shownCount: items.length,
    handleCallingMoreData: () => sellerId && dispatch(ProfileActions.sellerReviewMoreRequest(sellerId)),
  };
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  place: { flex: 1 },
  foot: { padding: 16 },
});
