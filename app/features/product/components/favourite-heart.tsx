import { Pressable, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { HeartGreySVGIcon, HeartRedSVGIcon } from '#/components/heart-icons';
import { showFlashMessage } from '#/core/flash-messages';
import type { Id, ProductRecord } from '#/core/records';
import { selectFavortiesList } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { useViewerId } from '#/core/session/use-viewer-id';
import { logFavouriteToggle } from '#/features/product/state/product-events';
import { useTranslation } from '#/i18n/use-translation';

const favouritesOf = selectFavortiesList();

interface FavouriteHeartProps {
  product: ProductRecord;
  /** The analytics know the two kinds of cards apart. */
  isOnLightCard?: boolean;
  /** Replaces the marking and unmarking. */
  onPress?: (viewerId: Id) => void;
}

/**
 * Whether the product is among the user's favourites, and the switch for it. It reads no more than its own mark, so
 * that a change of the favourites draws only the hearts of that product anew. Sellers see none on their own items.
 */
export function FavouriteHeart({ product, isOnLightCard = false, onPress }: FavouriteHeartProps) {
  const dispatch = useDispatch();
  const t = useTranslation();
  const viewerId = useViewerId();
  const isFavourite = useSelector((state: Parameters<typeof favouritesOf>[0]) =>
    favouritesOf(state).includes(product.id),
  );
  if (viewerId && viewerId === product.userId) return null;

  const toggle = () => {
    if (!viewerId) {
      showFlashMessage({
        type: 'warning',
        message: 'favorite_fallback',
        description: 'favorite_fallback_desc',
        ns: 'product',
      });
    } else if (onPress) {
      onPress(viewerId);
    } else {
      dispatch(RootScreenActions.favoriteListToggler(viewerId, product.id, isFavourite));
      logFavouriteToggle(product, isFavourite, isOnLightCard);
    }
  };
  const Heart = isFavourite ? HeartRedSVGIcon : HeartGreySVGIcon;
  return (
    <Pressable
      role="switch"
      aria-checked={isFavourite}
      aria-label={t('favourite')}
      style={styles.target}
      onPress={toggle}
    >
      <Heart />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // As large as a fingertip, on the place of its drawing.
  target: { width: 44, height: 44, margin: -12, alignItems: 'center', justifyContent: 'center' },
});
