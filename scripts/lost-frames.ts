import type { Page } from '@playwright/test';

/** The share of frames that are lost while what stands at a height of the page flies by, fling after fling. */
export async function lostFrames(page: Page, y: number, distances: number[]) {
  const devtools = await page.context().newCDPSession(page);
  const counter = await page.evaluateHandle(() => {
    const frames = {
      drawn: 0,
      lost: 0,
      last: performance.now(),
      count(now: number) {
        frames.drawn += 1;
        frames.lost += Math.max(0, Math.round((now - frames.last) / (1000 / 60)) - 1);
        frames.last = now;
        requestAnimationFrame(frames.count);
      },
    };
    requestAnimationFrame(frames.count);
    return frames;
  });
  for (const yDistance of distances) {
    await devtools.send('Input.synthesizeScrollGesture', {
      x: 195,
      y,
      yDistance,
      speed: 10_000,
      gestureSourceType: 'mouse',
    });
  }
  const [drawn, lost] = await counter.evaluate((frames) => [frames.drawn, frames.lost]);
  return lost / (drawn + lost);
}
