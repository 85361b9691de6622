import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { Avatar } from '#/components/avatar';
import { T, VarkooDivider } from '#/components/basic';
import { Strip } from '#/components/strip';
import { navigate } from '#/core/navigation/navigation-service';
import type { TopSellerRecord } from '#/features/browse/state/home-slice';

interface HorizontalCategoryListTopSellerProps {
  data?: TopSellerRecord[];
  showHeader?: boolean;
  showCategoryName?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  itemInnerContainerStyle?: StyleProp<ViewStyle>;
}

/** Sellers side by side. */
export function HorizontalCategoryListTopSeller({
  data,
  showHeader = false,
  showCategoryName = false,
  containerStyle,
  itemInnerContainerStyle,
}: HorizontalCategoryListTopSellerProps) {
  if (!data?.length) return null;
  return (
    <Strip
      items={data}
      drawnAtOnce={5}
      title={showHeader ? 'top_seller' : undefined}
      intlType="product"
      style={containerStyle}
      contentStyle={{ gap: 20, paddingHorizontal: 20, paddingTop: 10 }}
      renderItem={({ userId, sellerId, displayName, profileImage }) => (
        <Pressable
          key={userId}
          role="link"
          aria-label={displayName}
          style={[{ alignItems: 'center', gap: 8, maxWidth: 80 }, itemInnerContainerStyle]}
          onPress={() => navigate('ProfileScreen', { userId, sellerId })}
        >
          <Avatar picture={profileImage} name={displayName} size={60} />
          {showCategoryName && <T title={displayName} isPlain size={12} numberOfLines={1} />}
        </Pressable>
      )}
    />
  );
}

/** The sellers with the best ratings. The feed doesn't list it. */
export const HomeTopSeller = ({ data }: { data?: TopSellerRecord[] }) =>
  data?.length ? (
    <>
      <HorizontalCategoryListTopSeller data={data} showHeader />
      <VarkooDivider noMargin />
    </>
  ) : null;
