import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { Image, T } from '#/components/basic';
import { ImagePickerModal } from '#/components/feature';
import type { PickedMedia } from '#/core/records';
import { useImagePicker, usePermissions } from '#/device/hooks';
import { kycStateSelector } from '#/features/wallet/state/kyc-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface TileProps {
  /** A key of the namespace "wallet". */
  title: string;
  photo: PickedMedia | null;
  onPress: () => void;
}

function Tile({ title, photo, onPress }: TileProps) {
  const t = useTranslation('wallet');
  return (
    <Pressable
      role="button"
      aria-label={t(title)}
      style={({ pressed }) => [styles.tile, !photo && styles.frame, pressed && styles.pressed]}
      onPress={onPress}
    >
      {photo ? (
        <Image source={photo.uri} style={styles.photo} />
      ) : (
        <>
          <Ionicons aria-hidden name="camera-outline" size={36} color={Colors.primaryColor} />
          <T title={title} intlType="wallet" />
        </>
      )}
    </Pressable>
  );
}

/** Both sides of the document, as photos. */
export function KYCDocumentVerification() {
  const { frontDocImage, backDocImage } = useSelector(kycStateSelector);
  const { checkForMediaPermission } = usePermissions();
  /** The side whose photo is being picked. */
  const [side, setSide] = useState<'front' | 'back'>('front');
  const [isPicking, setIsPicking] = useState(false);
  const close = () => setIsPicking(false);
  const { KYCCamera, openKYCGallery } = useImagePicker(undefined, close);
  const pick = (picked: typeof side) => {
    setSide(picked);
    setIsPicking(true);
  };
  const takePhoto = async () => {
    if (await checkForMediaPermission(true)) await KYCCamera(side);
  };
  return (
    <View style={styles.section}>
      <T title="upload_front_and_back_photo" intlType="wallet" textStyle={Typography.style.standardBold()} />
      <Tile title="upload_front_image" photo={frontDocImage} onPress={() => pick('front')} />
      <Tile title="upload_back_image" photo={backDocImage} onPress={() => pick('back')} />
      <View style={styles.note}>
        <Ionicons aria-hidden name="information-circle-outline" size={20} color={Colors.primaryColor} />
        <T
          title="upload_note"
          intlType="wallet"
          size={12}
          color={quietTextColor}
          textStyle={styles.noteText}
        />
      </View>
      <ImagePickerModal
        visible={isPicking}
        visibleFun={close}
        openCamera={() => void takePhoto()}
        openGallery={() => void openKYCGallery(side)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16 },
  tile: {
    ...Mixins.columnCenter,
    alignSelf: 'center',
    gap: 8,
    width: 300,
    height: 165,
    borderRadius: 12,
    overflow: 'hidden',
  },
  frame: { borderWidth: 1, borderStyle: 'dashed', borderColor: Colors.visibleColor },
  pressed: { opacity: 0.7 },
  photo: { width: '100%', height: '100%' },
  note: { ...Mixins.rowStart, gap: 8 },
  noteText: { flex: 1 },
});
