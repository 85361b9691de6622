import { StyleSheet } from 'react-native';
import { PinchView } from '#/platform/pinch-view';
import { UImage } from './image';

/** A picture that can be zoomed with two fingers. */
export function SingleImageViewer({ singleImage }: { singleImage?: string }) {
  return (
    <PinchView>
      <UImage source={singleImage} resizeMode="contain" style={styles.picture} />
    </PinchView>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
