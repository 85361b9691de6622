/**
 * Draws the clip that stands for the sellers' videos and records it with Chromium into data/parcel.mp4:
 * node sandbox/record-video.mjs
 */
import { writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { prepareChromium } from '../scripts/prepare.mjs';

/** Runs in the page. Six seconds: a parcel lands, opens, lets three stars out and closes again. */
async function record() {
  // Playwright sends the source of this function to the browser, so it can't use imports or
  // variables of the module around it.
  const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 576 });
  const pen = canvas.getContext('2d');
  const seconds = 6;
  // Goes smoothly from 0 to 1 between two moments and holds those values outside them: `ease(0,
  // 0.8, 0.4)` is 0.5.
  const ease = (from, to, time) => {
    const part = Math.min(1, Math.max(0, (time - from) / (to - from)));
    return part * part * (3 - 2 * part);
  };
  // The first `lineTo` of an empty path only sets the starting point, and `fill` closes the
  // outline.
  const shape = (colour, ...points) => {
    pen.fillStyle = colour;
    pen.beginPath();
    for (const [x, y] of points) pen.lineTo(x, y);
    pen.fill();
  };
  const star = (x, y, size, turn, colour) =>
    shape(
      colour,
      ...Array.from({ length: 10 }, (_, corner) => {
        // Ten corners, 36 degrees apart, alternate between the outer and the inner radius. Angle 0
        // points up.
        const angle = turn + (corner * Math.PI) / 5;
        const radius = corner % 2 ? size * 0.45 : size;
        return [x + radius * Math.sin(angle), y - radius * Math.cos(angle)];
      }),
    );

  function draw(time) {
    shape('#f3eefb', [0, 0], [480, 0], [480, 400], [0, 400]);
    shape('#e4dbf5', [0, 400], [480, 400], [480, 576], [0, 576]);
    const open = ease(1.2, 2, time) - ease(4.6, 5.4, time);
    // The bottom edge of the parcel: 30 at the start, 450 once landed, with a hop of 12 pixels
    // around 0.95 seconds.
    const y = 450 - 420 * (1 - ease(0, 0.8, time)) - 12 * Math.sin(Math.PI * ease(0.8, 1.1, time));
    pen.fillStyle = 'rgb(71 54 191 / 12%)';
    pen.beginPath();
    // An end angle of 7 is more than a full turn, so the ellipse is complete.
    pen.ellipse(240, 456, 130 * ease(0, 0.8, time), 16, 0, 0, 7);
    pen.fill();
    shape('#9c6a3c', [130, y - 140], [350, y - 140], [350, y - 100], [130, y - 100]);
    // The stars are painted after the back of the box and before its front, which makes them come
    // from inside.
    ['#f0b000', '#4736bf', '#e8613c'].forEach((colour, index) => {
      const rise = ease(1.7 + index * 0.25, 2.9 + index * 0.25, time) - ease(3.9, 4.7, time);
      if (rise > 0) star(240 + (index - 1) * 110 * rise, y - 110 - 190 * rise, 34, time * 2 + index, colour);
    });
    shape('#c98f56', [130, y - 140], [350, y - 140], [350, y], [130, y]);
    shape('#e6b981', [222, y - 140], [258, y - 140], [258, y - 60], [222, y - 60]);
    for (const side of [-1, 1]) {
      // At 0 the flaps meet in the middle; at 2.2 radians, about 126 degrees, they lean outwards.
      const lift = open * 2.2;
      const hinge = 240 + side * 110;
      const tip = [hinge - side * 110 * Math.cos(lift), y - 140 - 110 * Math.sin(lift)];
      shape('#d9a36b', [hinge, y - 140], tip, [tip[0], tip[1] + 12], [hinge, y - 128]);
    }
  }

  draw(0);
  const recorder = new MediaRecorder(canvas.captureStream(30), {
    mimeType: 'video/mp4;codecs=avc1.42E01E',
    videoBitsPerSecond: 250_000,
  });
  const parts = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  // The last data arrives before `stop` fires, so `parts` is complete once this promise resolves.
  const stopped = new Promise((resolve) => (recorder.onstop = resolve));
  recorder.start();
  const start = performance.now();
  await new Promise((resolve) => {
    const step = () => {
      const time = (performance.now() - start) / 1000;
      draw(Math.min(time, seconds));
      if (time < seconds) requestAnimationFrame(step);
      else resolve();
    };
    step();
  });
  recorder.stop();
  await stopped;
  // The result travels back as JSON-like data, hence a plain array of numbers, which becomes bytes
  // again before writing.
  return [...new Uint8Array(await new Blob(parts).arrayBuffer())];
}

const browser = await chromium.launch({ executablePath: prepareChromium() });
const page = await browser.newPage();
const bytes = await page.evaluate(record);
await browser.close();
writeFileSync(new URL('data/parcel.mp4', import.meta.url), Uint8Array.from(bytes));
console.log(`${Math.round(bytes.length / 1024)} KB`);
