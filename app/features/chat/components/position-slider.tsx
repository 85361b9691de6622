import { useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type ViewStyle } from 'react-native';
import { sliderProps } from '#/components/slider-props';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { secondsToHms } from './seconds-to-hms';

interface PositionSliderProps {
  /** In seconds, as all that follows. */
  length: number;
  position: number;
  onStart: () => void;
  onMove: (moment: number) => void;
  onRelease: (moment: number) => void;
}

const thumb = 16;

/** Shows how far a video has come, and takes it to another moment. It runs from left to right in every language. */
export function PositionSlider({ length, position, onStart, onMove, onRelease }: PositionSliderProps) {
  const t = useTranslation('chats');
  const [width, setWidth] = useState(0);
  const hold = useRef({ pageX: 0, moment: 0 });
  const within = (moment: number) => Math.min(length, Math.max(0, Math.round(moment)));
  const grab = ({ nativeEvent: { pageX, locationX } }: GestureResponderEvent) => {
    const moment = within((locationX / Math.max(width, 1)) * length);
    hold.current = { pageX, moment };
    onStart();
    onMove(moment);
  };
  const momentAt = ({ nativeEvent: { pageX } }: GestureResponderEvent) =>
    within(hold.current.moment + ((pageX - hold.current.pageX) / Math.max(width, 1)) * length);
  const share = `${(Math.min(position, length) / length) * 100}%` as const;
  return (
    <View
      {...sliderProps({
        label: t('position'),
        limits: [0, length],
        value: position,
        text: secondsToHms(position),
        onStride: (way) => onRelease(within(position + way * 5)),
      })}
      style={[styles.slider, still]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={(event) => onMove(momentAt(event))}
      onResponderRelease={(event) => onRelease(momentAt(event))}
      onResponderTerminate={(event) => onRelease(momentAt(event))}
    >
      <View style={styles.track}>
        <View style={[styles.played, { width: share }]} />
      </View>
      <View style={[styles.thumb, { left: share }]} />
    </View>
  );
}

/** A browser must not scroll while the finger moves the thumb. */
const still = { direction: 'ltr', touchAction: 'none', userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  slider: { justifyContent: 'center', height: 44 },
  track: { height: 4, borderRadius: 2, backgroundColor: '#000000', pointerEvents: 'none' },
  played: { height: 4, borderRadius: 2, backgroundColor: '#FFFFFF' },
  thumb: {
    position: 'absolute',
    width: thumb,
    height: thumb,
    marginLeft: -thumb / 2,
    borderRadius: thumb / 2,
    backgroundColor: Colors.white,
    pointerEvents: 'none',
  },
});
