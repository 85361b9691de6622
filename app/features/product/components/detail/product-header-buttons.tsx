import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useDispatch, useSelector } from 'react-redux';
import { HeartGreySVGIcon, HeartRedSVGIcon } from '#/components/heart-icons';
import { navigate } from '#/core/navigation/navigation-service';
import type { ProductRecord } from '#/core/records';
import { rootStateSelector } from '#/core/session/root-selectors';
import { RootScreenActions } from '#/core/session/root-slice';
import { useEvents } from '#/features/product/state/product-events';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';

interface ProductHeaderButtonsProps {
  product: ProductRecord;
  openOptions: () => void;
}

/** The end of the page's header: heart and further options, but neither for the product's owner. */
export function ProductHeaderButtons({ product, openOptions }: ProductHeaderButtonsProps) {
  const dispatch = useDispatch();
  const t = useTranslation();
  const { userProfile, favoritesList } = useSelector(rootStateSelector);
  const { addToFavoriteEvent, removeFromFavoriteEvent } = useEvents(product);
  const viewerId = userProfile?.id;
  if (viewerId && viewerId === product.userId) return null;

  const isFavourite = favoritesList.includes(product.id);
  const onFavPress = () => {
    if (!viewerId) {
      navigate('MyAccount');
      return;
    }
    dispatch(RootScreenActions.favoriteListToggler(viewerId, product.id, isFavourite));
    if (isFavourite) removeFromFavoriteEvent();
    else addToFavoriteEvent();
  };
  const Heart = isFavourite ? HeartRedSVGIcon : HeartGreySVGIcon;
  return (
    <View style={styles.row}>
      <Pressable
        role="switch"
        aria-checked={isFavourite}
        aria-label={t('favourite')}
        style={styles.button}
        onPress={onFavPress}
      >
        <Heart />
      </Pressable>
      {viewerId ? (
        <Pressable role="button" aria-label={t('more_options')} style={styles.button} onPress={openOptions}>
          <Ionicons name="ellipsis-horizontal" size={30} color={Colors.textColor} />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginEnd: 8 },
  button: { width: 50, height: 44, alignItems: 'center', justifyContent: 'center' },
});
