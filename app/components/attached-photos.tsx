import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { PickedMedia } from '#/core/records';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { UImage } from './image';

interface AttachedPhotosProps {
  photos: readonly Pick<PickedMedia, 'uri'>[];
  onRemove: (uri: string) => void;
  /** A tap anywhere on a photo removes it, not only one on its cross. */
  removesByTap?: boolean;
  /** What stands behind the last photo. */
  children?: ReactNode;
}

/**
 * The photos that go with a form, in a strip that runs to the edges of the page. `useImagePicker([])` holds them:
 * `takePhoto` and `pickPhotos` add to them up to the limit of the form, and `removeOnePhoto` takes one out.
 */
export function AttachedPhotos({ photos, onRemove, removesByTap, children }: AttachedPhotosProps) {
  const t = useTranslation();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.photos}
    >
      {photos.map(({ uri }, index) => (
        <View key={uri}>
          <UImage source={uri} alt={`${index + 1} / ${photos.length}`} style={photoTile} />
          <Pressable
            role="button"
            aria-label={t('delete')}
            style={[styles.removal, removesByTap && styles.wholePhoto]}
            onPress={() => onRemove(uri)}
          >
            <View style={Mixins.circle(22, Colors.background)}>
              <Ionicons name="close-circle" size={22} color={Colors.textColor} />
            </View>
          </Pressable>
        </View>
      ))}
      {children}
    </ScrollView>
  );
}

export const photoTile = { width: 80, height: 80, borderRadius: 8 };
const styles = StyleSheet.create({
  strip: { marginHorizontal: -20 },
  photos: { gap: 12, paddingHorizontal: 20, paddingVertical: 12 },
  // With the cross in its middle it is as large as a fingertip.
  removal: { position: 'absolute', top: -8, end: -8, alignItems: 'flex-end', padding: 11 },
  wholePhoto: { start: 0, bottom: 0 },
});
