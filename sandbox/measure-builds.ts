import { readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Browser } from '@playwright/test';
import type { CountryRecord } from '#/core/records';
import { startServer } from './server';

/** Measures two browser builds, Varko's and a blank page's: `measure-builds.ts dist/web blank/dist`. */
const [build, blankBuild] = process.argv.slice(2).map((folder) => resolve(folder));
const runs = Number(process.env.RUNS || 9);
const slowness = 4;
const price = /\d KD/;

/** The scripts that every start loads, in bytes: as they are, and as a server sends them. */
function weightOf(folder: string) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="\/([^"]+)"/g)].map(([, name]) =>
    readFileSync(join(folder, name)),
  );
  const sum = (size: (script: Buffer) => number) =>
    scripts.reduce((total, script) => total + size(script), 0);
  return { plain: sum((script) => script.length), sent: sum((script) => gzipSync(script).length) };
}

/** What a device in Kuwait holds once its first run is over. */
async function usedDevice(url: string) {
  const answer = await fetch(`${url}/api/Settings/countries`);
  const countries = (await answer.json()) as CountryRecord[];
  const selectedCountry = countries.find(({ alpha2Code }) => alpha2Code === 'KW');
  return {
    boardingFinished: 'true',
    skippedWalkthrough: 'true',
    country: JSON.stringify(selectedCountry),
    'persist:root': JSON.stringify({ root: { onBoardingFinished: true }, preference: { selectedCountry } }),
  };
}

async function openPage(browser: Browser, stored: Record<string, string>) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  await page.addInitScript((entries) => Object.assign(localStorage, entries), stored);
  return { context, page, devtools: await context.newCDPSession(page) };
}

/** Milliseconds from the start of the navigation until a text has been painted. Nothing is cached. */
async function timeToText(browser: Browser, url: string, text: RegExp, stored: Record<string, string> = {}) {
  const { context, page, devtools } = await openPage(browser, stored);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  await page.addInitScript((source) => {
    const pattern = new RegExp(source);
    // The browser itself tells when it has painted a marked element.
    new PerformanceObserver((list) => {
      const [{ renderTime }] = list.getEntries() as (PerformanceEntry & { renderTime: number })[];
      console.debug(`painted ${renderTime}`);
    }).observe({ type: 'element', buffered: true });
    new MutationObserver((_, observer) => {
      const texts = document.createTreeWalker(document, NodeFilter.SHOW_TEXT);
      while (texts.nextNode()) {
        const { nodeValue, parentElement } = texts.currentNode;
        if (!parentElement?.closest('#root') || !pattern.test(nodeValue ?? '')) continue;
        parentElement.setAttribute('elementtiming', 'awaited');
        observer.disconnect();
        return;
      }
    }).observe(document, { childList: true, subtree: true, characterData: true });
  }, text.source);
  // Asking the page itself would cost it time.
  const painted = page.waitForEvent('console', (message) => message.text().startsWith('painted'));
  await page.goto(url, { waitUntil: 'commit' });
  const time = Number((await painted).text().split(' ')[1]);
  await context.close();
  return time;
}

/** The share of frames that are lost while a long list flies by. */
async function lostFrames(browser: Browser, url: string) {
  const { context, page, devtools } = await openPage(browser, await usedDevice(url));
  await page.goto(`${url}/app/varko/viewAllCategory/latest`);
  await page.getByText(price).filter({ visible: true }).first().waitFor();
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
  for (let flings = 0; flings < 60; flings += 1) {
    await devtools.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 600,
      yDistance: -5000,
      speed: 10_000,
      gestureSourceType: 'mouse',
    });
  }
  const [drawn, lost] = await counter.evaluate((frames) => [frames.drawn, frames.lost]);
  await context.close();
  return lost / (drawn + lost);
}

const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)];
const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
const times = (a: number, b: number) => `${(a / b).toFixed(1)} ×`;

async function measure() {
  const serve = (webRoot: string, size?: number) => startServer({ port: 0, webRoot, size, quiet: true });
  const [varko, blank, large] = [await serve(build), await serve(blankBuild), await serve(build, 2000)];
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });

  const stored = await usedDevice(varko.url);
  const starts: Record<'varko' | 'blank', number[]> = { varko: [], blank: [] };
  for (let count = 0; count < runs; count += 1) {
    // In turns, so that whatever else the machine does slows both.
    starts.blank.push(await timeToText(browser, blank.url, /Blank/));
    starts.varko.push(await timeToText(browser, varko.url, price, stored));
  }
  const [card, text] = [median(starts.varko), median(starts.blank)];
  const [own, least] = [weightOf(build), weightOf(blankBuild)];
  const frames = await lostFrames(browser, large.url);
  console.log(
    [
      '',
      `First product card, cold start, processor slowed ${slowness} times, median of ${runs}`,
      `  ${times(card, text)} a blank page's text (${Math.round(card)} and ${Math.round(text)} ms)`,
      'Scripts of every start',
      `  ${times(own.plain, least.plain)} a blank page's (${kilobytes(own.plain)} and ${kilobytes(least.plain)})`,
      `  ${times(own.sent, least.sent)} as they are sent (${kilobytes(own.sent)} and ${kilobytes(least.sent)})`,
      'Flinging through 2,000 products',
      `  ${(frames * 100).toFixed(1)} frames in 100 lost`,
    ].join('\n'),
  );

  await browser.close();
  for (const { server } of [varko, blank, large]) await server.close();
}

void measure();
