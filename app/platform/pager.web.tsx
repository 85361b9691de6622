import {
  Children,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  type CSSProperties,
} from 'react';
import { View } from 'react-native';
import { isRTL } from './direction';
import type { PagerProps } from './pager-props';

/** Scrolling to the left has negative positions where the first page lies on the right. */
const sign = () => (isRTL() ? -1 : 1);
const pageAt = (scroller: HTMLElement) =>
  Math.round((scroller.scrollLeft * sign()) / Math.max(scroller.clientWidth, 1));

/** A drag that goes this far turns the page; a shorter one may still be a press. */
const turns = 40;
const shakiness = 8;

const snapping = 'x mandatory';

/** Browsers let fingers and trackpads scroll, but no mouse. */
function dragWithMouse(scroller: HTMLElement) {
  const listening = new AbortController();
  const { signal } = listening;
  let start: { x: number; left: number; page: number } | undefined;
  let wasDragged = false;
  const snap = () => void (scroller.style.scrollSnapType = snapping);
  scroller.addEventListener(
    'mousedown',
    (event) => {
      wasDragged = false;
      if (event.button === 0) start = { x: event.clientX, left: scroller.scrollLeft, page: pageAt(scroller) };
    },
    { signal },
  );
  window.addEventListener(
    'mousemove',
    ({ clientX }) => {
      if (!start || (!wasDragged && Math.abs(clientX - start.x) < shakiness)) return;
      wasDragged = true;
      scroller.style.scrollSnapType = 'none';
      scroller.scrollLeft = start.left - (clientX - start.x);
    },
    { signal },
  );
  window.addEventListener(
    'mouseup',
    ({ clientX }) => {
      if (start && wasDragged) {
        const way = (start.x - clientX) * sign();
        const page = start.page + (Math.abs(way) > turns ? Math.sign(way) : 0);
        const left = page * scroller.clientWidth * sign();
        scroller.scrollTo({ left, behavior: 'smooth' });
        if (Math.abs(scroller.scrollLeft - left) < 1) snap();
      }
      start = undefined;
    },
    { signal },
  );
  // Before the page lies still, snapping would make it jump.
  scroller.addEventListener('scrollend', () => !start && snap(), { signal });
  // The end of a drag is no press on what lies under the mouse.
  scroller.addEventListener('click', (event) => wasDragged && event.stopPropagation(), {
    signal,
    capture: true,
  });
  return () => listening.abort();
}

export function Pager({ ref, children, initialPage = 0, onPageSelected, style }: PagerProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const current = useRef(initialPage);
  const select = useEffectEvent((page: number) => onPageSelected?.(page));
  const turnTo = (page: number) => {
    const element = scroller.current;
    element?.scrollTo({ left: page * element.clientWidth * sign(), behavior: 'smooth' });
  };
  useImperativeHandle(ref, () => ({ turnTo }), []);
  useLayoutEffect(() => {
    // Reading a width makes the browser lay the whole page out at once.
    if (initialPage === 0) return;
    const element = scroller.current!;
    element.scrollLeft = initialPage * element.clientWidth * sign();
    // The first page alone: later ones are the user's.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  useEffect(() => {
    const element = scroller.current!;
    const follow = () => {
      const page = pageAt(element);
      if (page === current.current) return;
      current.current = page;
      select(page);
    };
    element.addEventListener('scroll', follow, { passive: true });
    const stopDragging = dragWithMouse(element);
    return () => {
      element.removeEventListener('scroll', follow);
      stopDragging();
    };
  }, []);
  return (
    <View style={style}>
      <div ref={scroller} style={row}>
        {Children.toArray(children).map((page, index) => (
          <div key={index} style={pageStyle}>
            {page}
          </div>
        ))}
      </div>
    </View>
  );
}

const row: CSSProperties = {
  display: 'flex',
  flex: 1,
  minHeight: 0,
  overflowX: 'auto',
  overflowY: 'hidden',
  overscrollBehaviorX: 'contain',
  scrollSnapType: snapping,
  scrollbarWidth: 'none',
};
const pageStyle: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flex: '0 0 100%',
  minWidth: 0,
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
};
