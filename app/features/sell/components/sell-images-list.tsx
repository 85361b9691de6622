import { Pressable, StyleSheet, View } from 'react-native';
import { ImageButtonWithLoader } from '#/components/basic';
import { isVideo, type MediaEntry } from '#/device/picked-media';
import { useTranslation } from '#/i18n/use-translation';
import { phoneWidth, useWindowSize } from '#/platform/window-size';
import { scale } from '#/theme/scale';
import { AddPhotoDrawing } from './sell-drawings';

interface CommonProps<Entry> {
  imagesData: Entry[];
  /** Opens the sheet that asks for another photo. */
  modalToggler: () => void;
}

/** In the listing flow a tap crops a photo again. Stored items know no cropping, and remove the whole entry. */
type SellImagesListProps<Entry> = CommonProps<Entry> &
  (
    | {
        editScreens?: false;
        editImageButtonPress: (uri: string) => void;
        deleteImageButtonPress: (uri: string) => void;
      }
    | { editScreens: true; editImageButtonPress?: never; deleteImageButtonPress: (entry: Entry) => void }
  );

const mostCells = 10;
/** Of the page, at both sides of the photos. */
const margin = 20;

/** The photos and the video of an item, two in a row, and behind them room for another one. */
export function SellImagesList<Entry extends MediaEntry>({
  imagesData,
  modalToggler,
  ...edit
}: SellImagesListProps<Entry>) {
  const t = useTranslation('sell');
  const { width } = useWindowSize();
  // Two of them and a gap fill the page, also once the window has become smaller.
  const side = Math.min(scale(150), (width - 2 * margin - 14) / 2);
  const cell = { width: side, height: side, marginVertical: 0 };
  return (
    <View style={styles.grid}>
      {imagesData.slice(0, mostCells).map((entry) => (
        <ImageButtonWithLoader
          key={entry.uri}
          video={isVideo(entry)}
          source={isVideo(entry) ? entry.thumbnail : entry.uri}
          imageButtonStyle={cell}
          onImagePress={edit.editScreens ? undefined : () => edit.editImageButtonPress(entry.uri)}
          onCrossPress={() =>
            edit.editScreens ? edit.deleteImageButtonPress(entry) : edit.deleteImageButtonPress(entry.uri)
          }
        />
      ))}
      {imagesData.length < mostCells && (
        <Pressable
          role="button"
          aria-label={t('tap_to_upload')}
          style={({ pressed }) => [cell, pressed && styles.pressed]}
          onPress={modalToggler}
        >
          <AddPhotoDrawing width="100%" height="100%" />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 14,
    // A wide window shows two in a row as well.
    maxWidth: phoneWidth - 2 * margin,
  },
  pressed: { opacity: 0.7 },
});
