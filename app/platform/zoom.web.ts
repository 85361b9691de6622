/** How a picture lies in its frame: grown about the frame's centre, then shifted. */
interface Place {
  scale: number;
  x: number;
  y: number;
}
interface Finger {
  clientX: number;
  clientY: number;
}

const atRest: Place = { scale: 1, x: 0, y: 0 };
const largest = 5;
const doubleTapped = 2.5;

interface ZoomOptions {
  /** The picture stays as large as the fingers have made it, and one finger or the mouse moves it. */
  stays?: boolean;
  /** The picture stays as it is when the browser breaks a pinch off, which is no letting go. */
  keepsBrokenPinch?: boolean;
}

/**
 * Lets two fingers zoom what `frame` holds. It goes back when they let go, unless it `stays`. Only the element's style
 * changes, so nothing is drawn anew while fingers move.
 */
export function startZoom(frame: HTMLElement, { stays = false, keepsBrokenPinch = false }: ZoomOptions = {}) {
  const picture = frame.firstElementChild as HTMLElement;
  let place = atRest;
  let start: (Place & { fingers: number; middle: Place }) | undefined;

  function put(next: Place, isAnimated = false) {
    place = next;
    picture.style.transition = isAnimated ? 'transform 250ms ease-out' : 'none';
    picture.style.transform = `translate(${next.x}px, ${next.y}px) scale(${next.scale})`;
  }
  /** The point between the fingers, from the frame's centre; `scale` is their distance. */
  function middleOf([first, second = first]: Finger[]): Place {
    const { left, top, width, height } = frame.getBoundingClientRect();
    return {
      scale: Math.hypot(first.clientX - second.clientX, first.clientY - second.clientY),
      x: (first.clientX + second.clientX) / 2 - left - width / 2,
      y: (first.clientY + second.clientY) / 2 - top - height / 2,
    };
  }
  /** Grows `from` so that what lay at one point comes to lie at the other. */
  const grown = (from: Place, ratio: number, point: Place, to = point): Place => ({
    scale: from.scale * ratio,
    x: to.x - (point.x - from.x) * ratio,
    y: to.y - (point.y - from.y) * ratio,
  });
  /** Neither too small nor too large, and never with an edge inside the frame. */
  function kept({ scale, x, y }: Place): Place {
    const size = Math.min(Math.max(scale, 1), largest);
    const spare = (length: number) => ((size - 1) * length) / 2;
    const within = (shift: number, most: number) => Math.min(Math.max(shift * (size / scale), -most), most);
    return { scale: size, x: within(x, spare(frame.clientWidth)), y: within(y, spare(frame.clientHeight)) };
  }

  function begin(fingers: Finger[]) {
    const moves = fingers.length === 2 || (stays && fingers.length === 1 && place.scale > 1);
    start = moves
      ? { ...(stays ? place : atRest), fingers: fingers.length, middle: middleOf(fingers) }
      : undefined;
    return moves;
  }
  function move(fingers: Finger[]) {
    if (!start || fingers.length !== start.fingers) return false;
    const middle = middleOf(fingers);
    const ratio = fingers.length === 2 ? middle.scale / Math.max(start.middle.scale, 1) : 1;
    put(grown(start, ratio, start.middle, stays ? middle : start.middle));
    return true;
  }
  function end(left: Finger[]) {
    if (!start) return;
    if (!begin(left)) put(stays ? kept(place) : atRest, true);
  }

  const listening = new AbortController();
  const { signal } = listening;
  const options = { signal, passive: false };
  frame.addEventListener('touchstart', ({ touches }) => void begin([...touches]), options);
  frame.addEventListener(
    'touchmove',
    (event) => {
      // Or the page would scroll along.
      if (move([...event.touches]) && event.cancelable) event.preventDefault();
    },
    options,
  );
  frame.addEventListener('touchend', ({ touches }) => end([...touches]), options);
  frame.addEventListener(
    'touchcancel',
    () => {
      if (keepsBrokenPinch) start = undefined;
      else end([]);
    },
    options,
  );
  if (stays) {
    frame.addEventListener(
      'mousedown',
      (event) => {
        // A grown picture moves in its frame; one at rest leaves the drag to the pager.
        if (begin([event])) event.stopPropagation();
      },
      options,
    );
    window.addEventListener('mousemove', (event) => void move([event]), options);
    window.addEventListener('mouseup', () => end([]), options);
  }

  return {
    stop: () => listening.abort(),
    rest: () => put(atRest, true),
    /** Grows the picture where it was tapped, or sends it back. */
    toggle(tap: Finger) {
      put(place.scale > 1 ? atRest : kept(grown(place, doubleTapped, middleOf([tap]))), true);
    },
  };
}
export type Zoom = ReturnType<typeof startZoom>;
