import { StyleSheet } from 'react-native';
import { UImage } from './image';
import { MediaTile, type MediaTileProps } from './media-tile';

/** A picked photo or video that can be pressed and removed. */
export function ImageButton({ source, ...rest }: MediaTileProps) {
  return (
    <MediaTile {...rest}>
      <UImage source={source} style={styles.picture} />
    </MediaTile>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
