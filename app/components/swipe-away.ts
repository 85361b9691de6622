import { Animated, PanResponder, Platform } from 'react-native';

export type SwipeDirection = 'up' | 'down' | 'left' | 'right';

const ways = { up: [0, -1], down: [0, 1], left: [-1, 0], right: [1, 0] } as const;

/** A drag of this length closes the overlay. A quick one needs only a part of it. */
const closingDistance = 64;
const quickClosing = { distance: 24, speed: 0.5 };

/** A finger that moves less than this is still pressing a button, not swiping. */
const pressDistance = 8;
/**
 * For so many milliseconds a scroll view can take over a drag that began in it. One that can't scroll that way doesn't.
 */
const scrollViewFirst = 80;

interface Rules {
  directions: readonly SwipeDirection[];
  /** Leaves a drag to the scroll view in which it began. */
  propagate: boolean;
  onSwipe?: () => void;
}

const directionOf = (dx: number, dy: number): SwipeDirection =>
  Math.abs(dx) > Math.abs(dy) ? (dx > 0 ? 'right' : 'left') : dy > 0 ? 'down' : 'up';

/**
 * Moves the overlay, by `offset`, along with a finger that drags it in an allowed direction, and back again if the
 * overlay then stays open.
 */
export function createSwipeAway(offset: Animated.ValueXY) {
  let rules: Rules = { directions: [], propagate: false };
  let way: readonly [number, number] = ways.down;
  let wasSwiped = false;
  let movingSince: number | undefined;

  const distance = (dx: number, dy: number) => Math.max(0, dx * way[0] + dy * way[1]);
  const fallBack = () =>
    Animated.spring(offset, {
      toValue: { x: 0, y: 0 },
      bounciness: 0,
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => {
      if (finished) wasSwiped = false;
    });

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => {
      movingSince = undefined;
      return false;
    },
    onMoveShouldSetPanResponder: (_, { dx, dy }) => {
      if (Math.hypot(dx, dy) < pressDistance) return false;
      movingSince ??= Date.now();
      if (rules.propagate && Date.now() - movingSince < scrollViewFirst) return false;
      const direction = directionOf(dx, dy);
      if (!rules.directions.includes(direction)) return false;
      way = ways[direction];
      return true;
    },
    onPanResponderMove: (_, { dx, dy }) => {
      const gone = distance(dx, dy);
      offset.setValue({ x: way[0] * gone, y: way[1] * gone });
    },
    onPanResponderRelease: (_, { dx, dy, vx, vy }) => {
      const gone = distance(dx, dy);
      const speed = vx * way[0] + vy * way[1];
      if (gone > closingDistance || (gone > quickClosing.distance && speed > quickClosing.speed)) {
        wasSwiped = true;
        rules.onSwipe?.();
      }
      fallBack();
    },
    onPanResponderTerminate: fallBack,
  });

  return {
    panHandlers,
    setRules(next: Rules) {
      rules = next;
    },
    /** The direction in which the last swipe has closed the overlay, if one has. */
    wayOut: () => (wasSwiped ? way : undefined),
  };
}
