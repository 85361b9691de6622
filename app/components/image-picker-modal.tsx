import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import type { LookupOptions } from '#/i18n/translate';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { BottomSheet } from './bottom-sheet';
import { T } from './text';

export interface ImagePickerModalProps {
  visible: boolean;
  visibleFun?: () => void;
  openCamera: () => void;
  /** Adds a row that records a video. Its text only exists in the namespace "sell". */
  openVideoCamera?: () => void;
  openGallery: () => void;
  intlType?: LookupOptions['ns'];
  /** The texts of the rows, where they differ. */
  cameraTitle?: string;
  galleryTitle?: string;
}

interface RowProps extends Pick<ImagePickerModalProps, 'intlType'> {
  icon: ReactNode;
  title: string;
  onPress: () => void;
}

function Row({ icon, title, intlType, onPress }: RowProps) {
  return (
    <Pressable role="button" style={styles.row} onPress={onPress}>
      <View style={styles.icon}>{icon}</View>
      <T title={title} intlType={intlType} size={16} textStyle={styles.title} />
    </Pressable>
  );
}

/** Asks whether a picture comes from the camera or the gallery. It stays open until the caller hides it. */
export function ImagePickerModal({
  visible,
  visibleFun,
  openCamera,
  openVideoCamera,
  openGallery,
  intlType,
  cameraTitle = 'take_a_picture',
  galleryTitle = 'open_gallery',
}: ImagePickerModalProps) {
  const isArabic = useLanguage() === 'ar';
  const t = useTranslation();
  const glyph = { 'aria-hidden': true, size: 21, color: Colors.textColor };
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} aria-label={t('add_picture')}>
      <Row
        icon={<FontAwesome name="camera" {...glyph} />}
        title={cameraTitle}
        intlType={intlType}
        onPress={openCamera}
      />
      {openVideoCamera && (
        <Row
          icon={<FontAwesome name="video-camera" {...glyph} style={isArabic && styles.turned} />}
          title="take_a_video"
          intlType={intlType}
          onPress={openVideoCamera}
        />
      )}
      <Row
        icon={<FontAwesome5 name="images" {...glyph} />}
        title={galleryTitle}
        intlType={intlType}
        onPress={openGallery}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowStart,
    gap: 16,
    height: moderateScale(60),
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  // All icons are equally wide, so that the texts start below each other.
  icon: { width: 26, alignItems: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
  title: { textTransform: 'capitalize' },
});
