import type { CSSProperties } from 'react';
import { isRTL } from '#/platform/direction';
import type { ShimmerProps } from './shimmer-props';

/** The browser animates the band outside the script, so it runs smoothly while the script is busy. */
function shimmer(band: HTMLElement | null, speed: number) {
  if (!band?.animate || matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  const [from, to] = isRTL() ? ['100%', '-100%'] : ['-100%', '100%'];
  const run = band.animate([{ transform: `translateX(${from})` }, { transform: `translateX(${to})` }], {
    duration: speed * 1000,
    iterations: Infinity,
  });
  // Started at the page's own start, all bands stand at the same place.
  run.startTime = 0;
  return () => run.cancel();
}

export function Shimmer({ color, edgeColor, speed }: ShimmerProps) {
  return (
    <div
      ref={(band) => shimmer(band, speed)}
      style={{ ...layer, background: `linear-gradient(90deg, ${edgeColor}, ${color}, ${edgeColor})` }}
    />
  );
}

const layer: CSSProperties = { position: 'absolute', inset: 0, transform: 'translateX(-100%)' };
