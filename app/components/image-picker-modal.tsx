import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { BottomSheet } from './bottom-sheet';
import { T } from './text';

interface ImagePickerModalProps {
  visible: boolean;
  visibleFun?: () => void;
  openCamera: () => void;
  openGallery: () => void;
}

function Row({ icon, title, onPress }: { icon: ReactNode; title: string; onPress: () => void }) {
  return (
    <Pressable role="button" style={styles.row} onPress={onPress}>
      {icon}
      <T title={title} size={16} textStyle={styles.title} />
    </Pressable>
  );
}

/** Asks where a picture comes from. It stays open until the caller hides it. */
export function ImagePickerModal({ visible, visibleFun, openCamera, openGallery }: ImagePickerModalProps) {
  const glyph = { 'aria-hidden': true, size: 21, color: Colors.textColor };
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun}>
      <Row icon={<FontAwesome name="camera" {...glyph} />} title="take_a_picture" onPress={openCamera} />
      <Row icon={<FontAwesome5 name="images" {...glyph} />} title="open_gallery" onPress={openGallery} />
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
  title: { textTransform: 'capitalize' },
});
