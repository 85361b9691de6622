import { Pressable, StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/avatar';
import { T } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { UserSearchEntry } from '#/core/records';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { NotFound } from './not-found';

interface VerticalUserListProps {
  data: UserSearchEntry[];
  searchValue: string;
  /** The search still runs, so an empty list does not mean that there is nobody. */
  isLoading?: boolean;
}

const counts = ({ totalListings = 0, totalSales = 0 }: NonNullable<UserSearchEntry['seller']>) =>
  [totalListings > 0 && `${totalListings} Listed`, totalSales > 0 && `${totalSales} Sold`]
    .filter(Boolean)
    .join(' | ');

/** The sellers that a keyword finds. */
export const VerticalUserList = ({ data, searchValue, isLoading = false }: VerticalUserListProps) => (
  <View>
    <T title="by_users" textStyle={Typography.style.standardBold()} />
    {data.map((user, index) => (
      <UserRow key={user.id} user={user} isLast={index === data.length - 1} />
    ))}
    {data.length === 0 && !isLoading && <NotFound title="we_cant_find_seller" searchValue={searchValue} />}
  </View>
);

function UserRow({ user, isLast }: { user: UserSearchEntry; isLast: boolean }) {
  const { id, displayName, profileImage, seller } = user;
  return (
    <Pressable
      role="button"
      style={[styles.row, !isLast && styles.ruled]}
      onPress={() => navigate('ProfileScreen', { userId: id, sellerId: seller?.id })}
    >
      {/* The avatar shows the first letter of the name. A blank shows none. */}
      <Avatar picture={profileImage} name={displayName || ' '} size={48} />
      <View style={styles.texts}>
        <T title={displayName} isPlain numberOfLines={1} textStyle={Typography.style.standardU()} />
        {seller && <T title={counts(seller)} isPlain size={12} color={Colors.iconGrey} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowStart, gap: 12, paddingVertical: 12 },
  ruled: { borderBottomWidth: 1, borderColor: Colors.borderListColor },
  texts: { flex: 1, gap: 4 },
});
