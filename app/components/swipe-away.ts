import { Animated, PanResponder, Platform } from 'react-native';

export type SwipeDirection = 'up' | 'down' | 'left' | 'right';

const ways = { up: [0, -1], down: [0, 1], left: [-1, 0], right: [1, 0] } as const;

/** A drag that goes this far closes, and so does a quick one that goes a part of it. */
const farEnough = 64;
const quickEnough = { distance: 24, speed: 0.5 };

/** A press whose finger moves less than this still presses its button. */
const shakiness = 8;
/** Milliseconds in which a scroll view can claim a drag for itself. One that can't move that way doesn't. */
const scrollHeadStart = 80;

interface Rules {
  directions: readonly SwipeDirection[];
  /** Leaves a drag to the scroll view that it began in. */
  propagate: boolean;
  onSwipe?: () => void;
}

const directionOf = (dx: number, dy: number): SwipeDirection =>
  Math.abs(dx) > Math.abs(dy) ? (dx > 0 ? 'right' : 'left') : dy > 0 ? 'down' : 'up';

/** Lets `offset` follow a drag in an allowed direction, and fall back unless the overlay then goes away. */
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
      if (Math.hypot(dx, dy) < shakiness) return false;
      movingSince ??= Date.now();
      if (rules.propagate && Date.now() - movingSince < scrollHeadStart) return false;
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
      if (gone > farEnough || (gone > quickEnough.distance && speed > quickEnough.speed)) {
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
    /** The way on which a swipe sent the overlay off, if one did. */
    wayOut: () => (wasSwiped ? way : undefined),
  };
}
