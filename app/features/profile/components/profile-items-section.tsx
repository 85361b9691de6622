import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { SearchBar } from '#/components/composite';
import { useOpenList } from '#/components/use-open-list';
import type { Id } from '#/core/records';
import { profileRootSelector } from '#/features/profile/state/profile-selectors';
import { itemsList, ProfileActions } from '#/features/profile/state/profile-slice';
import { TabNotice } from './tab-notice';

interface ProfileItemsSectionProps {
  /** None for a user who doesn't sell. */
  sellerId: Id | undefined;
  search: string;
  onSearch: (text: string) => void;
  /** How many of the items the search has left. Their cards are rows of the page's list. */
  shownCount: number;
}

/** The head of a seller's items: keeps them loaded, and searches them by brand. */
export function ProfileItemsSection({ sellerId, search, onSearch, shownCount }: ProfileItemsSectionProps) {
  const dispatch = useDispatch();
  const list = useOpenList({
    slice: profileRootSelector,
    paging: itemsList,
    owner: sellerId,
    load: () => sellerId && dispatch(ProfileActions.sellerItemsRequest(sellerId)),
    reset: () => dispatch(ProfileActions.clearProfileItems()),
  });
  return (
    <View>
      <SearchBar
        textOnly
        placeholder="search"
        value={search}
        searchBarStyle={styles.search}
        onChangeText={onSearch}
      />
      {shownCount === 0 && <TabNotice list={list} empty="empty_items_listed" />}
    </View>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: 16, marginTop: 8, marginBottom: 12 } });
