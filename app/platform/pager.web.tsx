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

/** In a right-to-left layout, browsers count scroll positions down from 0. */
const sign = () => (isRTL() ? -1 : 1);
const pageAt = (scroller: HTMLElement) =>
  Math.round((scroller.scrollLeft * sign()) / Math.max(scroller.clientWidth, 1));

/** A drag that goes this far turns the page; a shorter one may still be a press. */
const turnDistance = 40;
const pressDistance = 8;

const snapping = 'x mandatory';

/** Lets a mouse drag the pages. By themselves, browsers let only fingers and trackpads do that. */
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
      if (!start || (!wasDragged && Math.abs(clientX - start.x) < pressDistance)) return;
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
        const page = start.page + (Math.abs(way) > turnDistance ? Math.sign(way) : 0);
        const left = page * scroller.clientWidth * sign();
        scroller.scrollTo({ left, behavior: 'smooth' });
        if (Math.abs(scroller.scrollLeft - left) < 1) snap();
      }
      start = undefined;
    },
    { signal },
  );
  // Snapping comes back when the page lies still. Any earlier it would make the page jump.
  scroller.addEventListener('scrollend', () => !start && snap(), { signal });
  // Letting go of the mouse after a drag presses nothing.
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
    // The first page needs no scrolling, and reading a width would make the browser lay out the whole page at once.
    if (initialPage === 0) return;
    const element = scroller.current!;
    element.scrollLeft = initialPage * element.clientWidth * sign();
    // Only once: after that, the user turns the pages.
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
