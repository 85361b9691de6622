import { StyleSheet } from 'react-native';
import { ImageWithLoader } from './image-with-loader';
import { MediaTile, type MediaTileProps } from './media-tile';

/** The tile of a photo or video that may be stored already: it loads the thumbnail, under a spinner. */
export function ImageButtonWithLoader({ source, ...rest }: MediaTileProps) {
  return (
    <MediaTile {...rest}>
      <ImageWithLoader url={source} style={styles.picture} />
    </MediaTile>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
