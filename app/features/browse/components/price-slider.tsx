import { useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type ViewStyle } from 'react-native';
import { T } from '#/components/basic';
import { sliderProps } from '#/components/slider-props';
import { Config } from '#/core/base/config';
import type { PriceRange } from '#/features/browse/state/filter-slice';
import { useTranslation } from '#/i18n/use-translation';
import { isRTL } from '#/platform/direction';
import { useWindowSize } from '#/platform/window-size';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';

export const fullRange: PriceRange = [1, Config.MAX_PRICE];
const [lowest, highest] = fullRange;
const step = 10;

/** What stands at each end of the line: an amount, and the half of a thumb that reaches over the end. */
const endWidth = moderateScale(98);
const fingertip = 44;
const thumb = 26;
/** How many pixels a finger may slip before it counts as moving the thumb. */
const slip = 5;

/** Most things cost little, so the low prices get most of the line. */
const positionOf = (price: number) => Math.cbrt((price - lowest) / (highest - lowest));
const priceAt = (position: number) => lowest + (highest - lowest) * Math.max(0, position) ** 3;
const snap = (price: number, [low, high]: PriceRange) =>
  Math.min(high, Math.max(low, Math.round(price / step) * step));

interface PriceSliderProps {
  range: PriceRange;
  /** Follows the finger. */
  onMove: (range: PriceRange) => void;
  onRelease: (range: PriceRange) => void;
  /** A price as a text. */
  format: (price: number) => string;
}

/** Two thumbs on a line, for the lowest and the highest price. Neither passes the other. */
export function PriceSlider({ range: [low, high], onMove, onRelease, format }: PriceSliderProps) {
  const { width } = useWindowSize();
  // In a small window the line is shorter than designed, or the thumbs would cover the amounts.
  const length = Math.min(moderateScale(200), width - 2 * endWidth);
  const [start, end] = [positionOf(low), positionOf(high)];
  return (
    <View style={[styles.slider, { width: length }]}>
      <View style={styles.line} />
      <View style={[styles.line, styles.chosen, { start: start * length, width: (end - start) * length }]} />
      <Thumb
        label="lowest_price"
        length={length}
        price={low}
        limits={[lowest, Math.max(lowest, high - step)]}
        // When both thumbs stand at the far end, this one lies on top: the other has nowhere to go.
        style={start > 0.5 && styles.front}
        onMove={(price) => onMove([price, high])}
        onRelease={(price) => onRelease([price, high])}
        format={format}
      />
      <Thumb
        label="highest_price"
        length={length}
        price={high}
        limits={[snap(low + step, fullRange), highest]}
        onMove={(price) => onMove([low, price])}
        onRelease={(price) => onRelease([low, price])}
        format={format}
      />
    </View>
  );
}

interface ThumbProps {
  label: string;
  /** Of the line. */
  length: number;
  price: number;
  limits: PriceRange;
  style?: ViewStyle | false;
  onMove: (price: number) => void;
  onRelease: (price: number) => void;
  format: (price: number) => string;
}

function Thumb({ label, length, price, limits, style, onMove, onRelease, format }: ThumbProps) {
  const t = useTranslation('filter');
  const [isHeld, setIsHeld] = useState(false);
  const grip = useRef({ x: 0, y: 0, position: 0, isMoving: false });
  const text = format(price);

  const hold = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    grip.current = { x: pageX, y: pageY, position: positionOf(price), isMoving: false };
    setIsHeld(true);
    // `true` keeps Android's scroll view from taking the touch over as soon as the finger moves.
    return true;
  };
  const follow = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const { x, y, position, isMoving } = grip.current;
    // A finger that scrolls the page over the thumb leaves the price alone.
    if (!isMoving && Math.abs(pageX - x) < Math.max(slip, Math.abs(pageY - y))) return;
    if (!isMoving) Object.assign(grip.current, { x: pageX, isMoving: true });
    const way = (pageX - grip.current.x) * (isRTL() ? -1 : 1);
    onMove(snap(priceAt(position + way / length), limits));
  };
  const letGo = () => {
    setIsHeld(false);
    if (grip.current.isMoving) onRelease(price);
  };
  /** Twenty strides lead from one end to the other, as a finger would. Among the lowest prices, each is one step. */
  const stride = (way: 1 | -1) => {
    const far = snap(priceAt(positionOf(price) + way / 20), limits);
    const next = far === price ? snap(price + way * step, limits) : far;
    if (next !== price) onRelease(next);
  };

  return (
    <View
      {...sliderProps({
        label: t(label),
        limits,
        value: price,
        text,
        onStride: stride,
        isMirrored: isRTL(),
      })}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={hold}
      onResponderMove={follow}
      onResponderRelease={letGo}
      onResponderTerminate={letGo}
      style={[styles.target, { start: positionOf(price) * length - fingertip / 2 }, sideways, style]}
    >
      {isHeld && (
        <View style={styles.label}>
          <T title={text} isPlain size={12} color={Colors.white} numberOfLines={1} />
        </View>
      )}
      <View style={[styles.thumb, isHeld && styles.held]} />
    </View>
  );
}

/** In a browser the page still scrolls under a finger that goes up or down. */
const sideways = { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  // The area that takes the touch is larger than a thumb, and must lie above the amounts beside the line.
  slider: { zIndex: 1, height: fingertip, justifyContent: 'center' },
  line: {
    position: 'absolute',
    width: '100%',
    height: 4,
    borderRadius: 2,
    backgroundColor: Colors.mediumGrey,
  },
  chosen: { backgroundColor: Colors.primaryColor },
  target: { ...Mixins.columnCenter, position: 'absolute', width: fingertip, height: fingertip },
  front: { zIndex: 1 },
  thumb: {
    width: thumb,
    height: thumb,
    borderRadius: thumb / 2,
    borderWidth: 2,
    borderColor: Colors.primaryColor,
    backgroundColor: Colors.white,
  },
  held: { backgroundColor: Colors.primaryColor },
  label: {
    position: 'absolute',
    bottom: fingertip,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: Colors.darkBlue,
  },
});
