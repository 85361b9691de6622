import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { fromHeaderEdge } from '#/components/header-margin';
import { navigate } from '#/core/navigation/navigation-service';
import type { ProductRecord } from '#/core/records';
import { useViewerId } from '#/core/session/use-viewer-id';
import { FavouriteHeart } from '#/features/product/components/favourite-heart';
import { useEvents } from '#/features/product/state/product-events';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';

interface ProductHeaderButtonsProps {
  product: ProductRecord;
  openOptions: () => void;
}

/** The end of the page's header: heart and further options, but neither for the product's owner. */
export function ProductHeaderButtons({ product, openOptions }: ProductHeaderButtonsProps) {
  const t = useTranslation();
  const viewerId = useViewerId();
  const { addToFavoriteEvent, removeFromFavoriteEvent } = useEvents(product);
  return (
    <View style={styles.row}>
      <FavouriteHeart
        product={product}
        style={styles.button}
        log={(wasFavourite) => (wasFavourite ? removeFromFavoriteEvent() : addToFavoriteEvent())}
        onGuestPress={() => navigate('MyAccount')}
      />
      {viewerId && viewerId !== product.userId ? (
        <Pressable role="button" aria-label={t('more_options')} style={styles.button} onPress={openOptions}>
          <Ionicons name="ellipsis-horizontal" size={30} color={Colors.textColor} />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginEnd: fromHeaderEdge(8) },
  button: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
});
