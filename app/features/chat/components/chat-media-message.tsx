import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import { useTranslation } from '#/i18n/use-translation';
import { Video } from '#/platform/video';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { ChatBubble } from './chat-bubble';
import { useSpeaker, useTalk } from './talk';

interface ChatMediaMessageProps {
  isRightMessage: boolean;
  media: string;
  isVideo: boolean;
}

/** A photo or a video. A press shows it on the whole screen. */
export function ChatMediaMessage({ isRightMessage, media, isVideo }: ChatMediaMessageProps) {
  const t = useTranslation();
  const { onVideoClick } = useTalk();
  const named = useSpeaker(isRightMessage);
  const open = () => (isVideo ? onVideoClick(media) : navigate('ImageViewerScreen', { singleImage: media }));
  return (
    <ChatBubble isRightMessage={isRightMessage}>
      <Pressable
        role="button"
        aria-label={named(t(isVideo ? 'play_video' : 'view'))}
        style={styles.frame}
        onPress={open}
      >
        {isVideo ? (
          <>
            <VideoThumbnail key={media} media={media} />
            <View style={styles.cover}>
              <View style={styles.badge}>
                <Ionicons name="play" size={22} color={Colors.white} style={styles.play} />
              </View>
            </View>
          </>
        ) : (
          <Image source={media} style={styles.fill} />
        )}
      </Pressable>
    </ChatBubble>
  );
}

/** How a video begins. The rest is loaded when it is played. */
export const VideoThumbnail = ({ media }: { media: string }) => (
  <Video isStill paused source={{ uri: media }} style={styles.video} />
);

const styles = StyleSheet.create({
  frame: {
    width: 185,
    height: 185,
    overflow: 'hidden',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.lightGrey,
    backgroundColor: Colors.lightGrey,
  },
  fill: { width: '100%', height: '100%' },
  video: { width: '100%', height: '100%', backgroundColor: Colors.videoPlayerbackground },
  cover: { ...Mixins.indicator, pointerEvents: 'none' },
  badge: { ...Mixins.circle(46, Colors.primaryColor) },
  // The triangle looks centred when it stands a little to the right.
  play: { marginLeft: 3 },
});
