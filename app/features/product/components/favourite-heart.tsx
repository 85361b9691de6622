import type { StyleProp, ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { showFlashMessage } from '#/core/flash-messages';
import type { Id, ProductRecord } from '#/core/records';
import { selectFavortiesList } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { useViewerId } from '#/core/session/use-viewer-id';
import { HeartSwitch } from './heart-switch';

const favouritesOf = selectFavortiesList();

const inviteToLogin = () =>
  showFlashMessage({
    type: 'warning',
    message: 'favorite_fallback',
    description: 'favorite_fallback_desc',
    ns: 'product',
  });

interface FavouriteHeartProps {
  product: ProductRecord;
  /** Tells the analytics of a change: they know the places of the hearts apart. */
  log: (wasFavourite: boolean) => void;
  /** Replaces the marking and unmarking. */
  onPress?: (viewerId: Id) => void;
  onGuestPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Whether the product is among the user's favourites, and the switch for it. It reads no more than its own mark, so
 * that a change of the favourites draws only the hearts of that product anew. Sellers see none on their own items.
 */
export function FavouriteHeart({
  product,
  log,
  onPress,
  onGuestPress = inviteToLogin,
  style = overlapping,
}: FavouriteHeartProps) {
  const dispatch = useDispatch();
  const viewerId = useViewerId();
  const isFavourite = useSelector((state: Parameters<typeof favouritesOf>[0]) =>
    favouritesOf(state).includes(product.id),
  );
  if (viewerId && viewerId === product.userId) return null;

  const toggle = () => {
    if (!viewerId) {
      onGuestPress();
    } else if (onPress) {
      onPress(viewerId);
    } else {
      dispatch(RootScreenActions.favoriteListToggler(viewerId, product.id, isFavourite));
      log(isFavourite);
    }
  };
  return <HeartSwitch isOn={isFavourite} style={style} onPress={toggle} />;
}

/** The press area is larger than the drawing, and lies over what stands around it on a card. */
const overlapping: ViewStyle = { margin: -12 };
