import { useEffect, useRef, useState, type ComponentType } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { Loader, T } from '#/components/basic';
import {
  BackArrowSVGIcon,
  FullScreenPlayerSVGIcon,
  PauseVideoSVGIcon,
  PlayVideoSVGIcon,
} from '#/components/player-icons';
import { PressReach } from '#/components/press-reach';
import { LightStatusBar } from '#/components/status-bar';
import { useTranslation } from '#/i18n/use-translation';
import { showAlert } from '#/platform/alert';
import { isRTL } from '#/platform/direction';
import { lockOrientation } from '#/platform/orientation';
import { Video } from '#/platform/video';
import type { VideoHandle } from '#/platform/video-props';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { PositionSlider } from './position-slider';
import { secondsToHms } from './seconds-to-hms';

interface ChatVideoPlayerProps {
  source: { uri: string };
  /** Leaves the player. */
  onBack: () => void;
  onEnd?: () => void;
  onProgress?: (moment: number) => void;
  /** Called when the device's back button closes the player. */
  stopVideo: () => void;
}

const hideAfter = 6000;
/** The video stops before the player goes away. */
const leaveAfter = 500;

/** Shows the controls for a while, and for as long as the user holds the slider. */
function useControls() {
  const [isShown, setIsShown] = useState(false);
  const isSliding = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hide = () => {
    clearTimeout(timer.current);
    setIsShown(false);
  };
  const show = () => {
    clearTimeout(timer.current);
    setIsShown(true);
    timer.current = setTimeout(() => {
      if (!isSliding.current) setIsShown(false);
    }, hideAfter);
  };
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    isShown,
    hide,
    show,
    isSliding: () => isSliding.current,
    slide(isHeld: boolean) {
      isSliding.current = isHeld;
    },
  };
}

/** Plays a video of a conversation on the whole screen. A tap on the picture shows the controls. */
export function ChatVideoPlayer({ source, onBack, onEnd, onProgress, stopVideo }: ChatVideoPlayerProps) {
  const t = useTranslation('chats');
  const video = useRef<VideoHandle>(null);
  const [isLoading, setIsLoading] = useState(true);
  const [position, setPosition] = useState(0);
  const [duration, setDuration] = useState(0);
  const [isPaused, setIsPaused] = useState(false);
  const [isFullScreen, setIsFullScreen] = useState(false);
  const controls = useControls();
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(
    () => () => {
      clearTimeout(leaving.current);
      lockOrientation('portrait');
    },
    [],
  );

  const leave = () => {
    setIsPaused(true);
    leaving.current = setTimeout(onBack, leaveAfter);
  };
  const toggleFullScreen = () => {
    lockOrientation(isFullScreen ? 'portrait' : 'landscape');
    setIsFullScreen(!isFullScreen);
  };
  const fail = () => {
    setIsLoading(false);
    showAlert('Error', 'Unable to load video.', [{ text: 'Dismiss', onPress: onBack }], {
      cancelable: false,
    });
  };

  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={controls.isShown ? controls.hide : stopVideo}
    >
      <SafeAreaProvider>
        <SafeAreaView style={styles.screen}>
          <LightStatusBar />
          <Pressable
            role="button"
            style={styles.screen}
            aria-label={t('show_controls')}
            onPress={controls.show}
          >
            <Video
              ref={video}
              once
              source={source}
              paused={isPaused}
              fit={isFullScreen ? 'cover' : 'contain'}
              style={styles.video}
              onLoad={(length) => {
                setDuration(Math.round(length));
                setIsLoading(false);
              }}
              onProgress={(moment) => {
                if (!controls.isSliding()) setPosition(moment);
                onProgress?.(moment);
              }}
              onEnd={() => {
                setPosition(0);
                setIsPaused(true);
                onEnd?.();
              }}
              onError={fail}
            />
          </Pressable>
          <Loader isVisible={isLoading} />
          {controls.isShown && (
            <View style={styles.controls}>
              <View style={styles.bar}>
                <IconButton label="back" icon={BackArrowSVGIcon} size={16} mirrored onPress={leave} />
              </View>
              <Pressable accessible={false} tabIndex={-1} style={styles.middle} onPress={controls.hide} />
              {duration > 0 && (
                <View style={styles.panel}>
                  <PositionSlider
                    length={duration}
                    position={Math.round(position)}
                    onStart={() => controls.slide(true)}
                    onMove={setPosition}
                    onRelease={(moment) => {
                      controls.slide(false);
                      setPosition(moment);
                      video.current?.seek(moment);
                    }}
                  />
                  <View style={[styles.row, leftToRight]}>
                    <IconButton
                      label={isPaused ? 'play_video' : 'pause_video'}
                      icon={isPaused ? PlayVideoSVGIcon : PauseVideoSVGIcon}
                      onPress={() => setIsPaused(!isPaused)}
                    />
                    <Time seconds={position} textAlign="right" />
                    <T isPlain title="/" color={Colors.white} size={13} />
                    <Time seconds={duration} textAlign="left" />
                    <View style={styles.gap} />
                    <IconButton
                      label="full_screen"
                      icon={FullScreenPlayerSVGIcon}
                      onPress={toggleFullScreen}
                    />
                  </View>
                </View>
              )}
            </View>
          )}
        </SafeAreaView>
      </SafeAreaProvider>
    </Modal>
  );
}

interface IconButtonProps {
  label: string;
  icon: ComponentType<{ width: number; height: number }>;
  size?: number;
  /** Points the other way in Arabic. */
  mirrored?: boolean;
  onPress: () => void;
}

function IconButton({ label, icon: Icon, size = 18, mirrored = false, onPress }: IconButtonProps) {
  const t = useTranslation(label === 'full_screen' ? 'chats' : undefined);
  return (
    <Pressable
      role="button"
      aria-label={t(label)}
      style={mirrored && isRTL() && styles.turned}
      onPress={onPress}
    >
      <Icon width={size} height={size} />
      <PressReach by={14} />
    </Pressable>
  );
}

const Time = ({ seconds, textAlign }: { seconds: number; textAlign: 'left' | 'right' }) => (
  <T
    isTime
    title={secondsToHms(seconds)}
    color={Colors.white}
    size={13}
    textStyle={[styles.time, { textAlign }]}
  />
);

/** Times and buttons of a player stand from left to right in every language. A style sheet takes no `direction`. */
const leftToRight = { direction: 'ltr' } as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.black },
  video: { width: '100%', height: '100%' },
  controls: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0 },
  bar: {
    ...Mixins.rowStart,
    height: 52,
    paddingHorizontal: 18,
    backgroundColor: Colors.videoPlayerbackground,
  },
  middle: { flex: 1, cursor: 'auto' },
  panel: { gap: 6, padding: 14, backgroundColor: Colors.videoPlayerbackground },
  row: { ...Mixins.rowStart, gap: 6, minHeight: 32 },
  time: { width: 55 },
  gap: { flex: 1 },
  turned: { transform: [{ scaleX: -1 }] },
});
