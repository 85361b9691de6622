import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

export interface MediaTileProps {
  /** The address of a photo, or of a video's still picture. */
  source?: string;
  /** Marks the tile as a video. */
  video?: boolean;
  onImagePress?: () => void;
  onCrossPress?: () => void;
  imageButtonStyle?: StyleProp<ViewStyle>;
  crossButtonStyle?: StyleProp<ViewStyle>;
  crossSize?: number;
}

/** A tile around the picture of a photo or video, with a cross that removes it. */
export function MediaTile({
  children,
  video,
  onImagePress,
  onCrossPress,
  imageButtonStyle,
  crossButtonStyle,
  crossSize = 27,
}: Omit<MediaTileProps, 'source'> & { children: ReactNode }) {
  const t = useTranslation();
  return (
    <View style={[styles.tile, imageButtonStyle]}>
      <Pressable
        role="button"
        aria-label={t('view')}
        disabled={!onImagePress}
        style={styles.fill}
        onPress={onImagePress}
      >
        {children}
        {video && <MaterialIcons name="videocam" size={30} color={Colors.background} style={styles.video} />}
      </Pressable>
      <Pressable role="button" aria-label={t('delete')} style={styles.crossArea} onPress={onCrossPress}>
        <View style={[Mixins.circle(30, Colors.background), crossButtonStyle]}>
          <MaterialIcons name="cancel" size={crossSize} color={Colors.textColor} />
        </View>
      </Pressable>
    </View>
  );
}

/** How far beside the cross a finger may press. */
const reach = 21;
const styles = StyleSheet.create({
  tile: { width: 150, height: 150, marginVertical: 15, backgroundColor: Colors.lightGrey },
  fill: { width: '100%', height: '100%' },
  video: {
    position: 'absolute',
    top: '40%',
    start: '40%',
    // The shadow keeps the mark visible on a bright picture.
    textShadowColor: Colors.textColor,
    textShadowRadius: 6,
  },
  // Browsers ignore `hitSlop`, so the area that takes the press is larger than the cross.
  crossArea: { position: 'absolute', top: 3 - reach, end: 3 - reach, padding: reach },
});
