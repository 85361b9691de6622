/*
 * Compares two builds in Chromium and prints how long each takes to paint a first text, how heavy
 * their start scripts are, and how many frames the first build loses while scrolling. `measure`
 * serves the first build twice, the second time with 2,000 listings for the scrolling. Start times
 * come from bare DevTools tabs, in which `awaitText` is planted before the page loads; the
 * scrolling runs in an ordinary Playwright page.
 */
import { readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Browser, type CDPSession } from '@playwright/test';
import type { CountryRecord } from '#/core/records';
import { startServer } from './server';

/** Measures two browser builds, Varko's and a blank page's: `measure-builds.ts dist/web blank/dist`. */
const [build, blankBuild] = process.argv.slice(2).map((folder) => resolve(folder));
/**
 * An empty RUNS counts as not set and gives 21 as well. An odd number has a true middle value for
 * the median.
 */
const runs = Number(process.env.RUNS || 21);
const slowness = 4;
const price = /\d KD/;
const phone = { width: 390, height: 844 };

/** The scripts that every start loads, in bytes: as they are, and as a server sends them. */
function weightOf(folder: string) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  // Finds script tags whose first attribute is a `src` that starts with a slash, and drops that
  // slash to get a path within the folder. Scripts that these load later are not counted.
  const scripts = [...page.matchAll(/<script src="\/([^"]+)"/g)].map(([, name]) =>
    readFileSync(join(folder, name)),
  );
  const sum = (size: (script: Buffer) => number) =>
    scripts.reduce((total, script) => total + size(script), 0);
  // Each script is compressed by itself, as it would travel in a response of its own.
  return { plain: sum((script) => script.length), sent: sum((script) => gzipSync(script).length) };
}

/** What a device in Kuwait holds once its first run is over. */
async function usedDevice(url: string) {
  const answer = await fetch(`${url}/api/Settings/countries`);
  const countries = (await answer.json()) as CountryRecord[];
  const selectedCountry = countries.find(({ alpha2Code }) => alpha2Code === 'KW');
  // `localStorage` holds nothing but strings, hence 'true' in quotes and the objects as JSON.
  return {
    boardingFinished: 'true',
    skippedWalkthrough: 'true',
    country: JSON.stringify(selectedCountry),
    'persist:root': JSON.stringify({ root: { onBoardingFinished: true }, preference: { selectedCountry } }),
  };
}

/**
 * A tab that answers single commands and is else left alone. A page that Playwright steers has its console and its
 * errors followed, and with them the engine parses the scripts anew for every error that is caught while they start.
 */
async function openTab(devtools: CDPSession) {
  // A browser context of its own starts with an empty cache and empty storage, so no run profits
  // from the one before. Disposing of it closes the tab too.
  const { browserContextId } = await devtools.send('Target.createBrowserContext');
  const { targetId } = await devtools.send('Target.createTarget', { url: 'about:blank', browserContextId });
  const { sessionId } = await devtools.send('Target.attachToTarget', { targetId });
  let count = 0;
  // Sends one command to the tab and waits for its answer. Commands and answers travel as JSON
  // text inside messages of the browser's session, so they have to be matched by hand.
  const ask = (method: string, params: object) =>
    new Promise<{ result: { value?: unknown } }>((resolve) => {
      const id = (count += 1);
      const listen = (event: { sessionId: string; message: string }) => {
        const answer = JSON.parse(event.message);
        // Events of the page and answers to other commands arrive here as well. Only the answer
        // with this command's number, from this tab, ends the waiting.
        if (event.sessionId !== sessionId || answer.id !== id) return;
        devtools.off('Target.receivedMessageFromTarget', listen);
        resolve(answer.result);
      };
      // Listening starts before the command is sent, so its answer can't be missed.
      devtools.on('Target.receivedMessageFromTarget', listen);
      const message = JSON.stringify({ id, method, params });
      void devtools.send('Target.sendMessageToTarget', { sessionId, message });
    });
  return { ask, close: () => devtools.send('Target.disposeBrowserContext', { browserContextId }) };
}

/** Runs in the page: `window.painted` becomes the time at which a text was painted. */
function awaitText(source: string, stored: Record<string, string>) {
  // The script runs in each new document of the tab. One that was not loaded over HTTP, such as
  // about:blank, may refuse access to `localStorage`.
  if (!location.protocol.startsWith('http')) return;
  Object.assign(localStorage, stored);
  const pattern = new RegExp(source);
  // The browser itself tells when it has painted a marked element.
  const painted = new Promise((resolve) =>
    new PerformanceObserver((list) => {
      // `renderTime` already counts from the start of the navigation, so nothing has to be
      // subtracted.
      const [{ renderTime }] = list.getEntries() as (PerformanceEntry & { renderTime: number })[];
      resolve(renderTime);
    }).observe({ type: 'element', buffered: true }),
  );
  Object.assign(window, { painted });
  // Mutation callbacks run before the browser paints the next frame, so the element is marked in
  // time for its first painting. Texts that change later are seen too, through `characterData`.
  new MutationObserver((_, observer) => {
    const texts = document.createTreeWalker(document, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const { nodeValue, parentElement } = texts.currentNode;
      // Only text inside the app's root counts; a match in a script or in the head would never be
      // painted.
      if (!parentElement?.closest('#root') || !pattern.test(nodeValue ?? '')) continue;
      parentElement.setAttribute('elementtiming', 'awaited');
      // One marked element is enough, and walking through the texts any longer would slow the page
      // that is being measured.
      observer.disconnect();
      return;
    }
  }).observe(document, { childList: true, subtree: true, characterData: true });
}

/** Milliseconds from the start of the navigation until a text has been painted. Nothing is cached. */
async function timeToText(devtools: CDPSession, url: string, text: RegExp, stored = {}) {
  const { ask, close } = await openTab(devtools);
  await ask('Emulation.setDeviceMetricsOverride', { ...phone, deviceScaleFactor: 1, mobile: false });
  await ask('Emulation.setCPUThrottlingRate', { rate: slowness });
  await ask('Page.enable', {});
  // The function is sent as its source text, so it can use only its arguments and what the page
  // offers, nothing from this module. Of the pattern only the source travels, not its flags.
  const source = `(${awaitText})(${JSON.stringify(text.source)}, ${JSON.stringify(stored)})`;
  // Must be registered before the navigation, or the page's own scripts would start without the
  // stored values and unobserved.
  await ask('Page.addScriptToEvaluateOnNewDocument', { source });
  await ask('Page.navigate', { url });
  // `painted` is a promise; the browser holds its answer back until that resolves, so no polling
  // disturbs the page.
  const { result } = await ask('Runtime.evaluate', { expression: 'painted', awaitPromise: true });
  await close();
  return Number(result.value);
}

/** The share of frames that are lost while a long list flies by. */
async function lostFrames(browser: Browser, url: string) {
  const context = await browser.newContext({ viewport: phone, hasTouch: true });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await page.addInitScript((entries) => Object.assign(localStorage, entries), await usedDevice(url));
  await page.goto(`${url}/app/varko/viewAllCategory/latest`);
  // Waits for a visible price, so that loading the page is not counted as lost frames.
  await page.getByText(price).filter({ visible: true }).first().waitFor();
  // The handle keeps the counter object in the page, where it goes on counting until its numbers
  // are read after the flings.
  const counter = await page.evaluateHandle(() => {
    const frames = {
      drawn: 0,
      lost: 0,
      last: performance.now(),
      // Refers to `frames` and not to `this`, because `requestAnimationFrame` calls it as a plain
      // function.
      count(now: number) {
        frames.drawn += 1;
        // Reckons with 60 frames a second, about 16.7 ms each. A gap of 50 ms is three frames
        // long, so two were lost; a gap of 5 ms would give -1, which is raised to 0.
        frames.lost += Math.max(0, Math.round((now - frames.last) / (1000 / 60)) - 1);
        frames.last = now;
        requestAnimationFrame(frames.count);
      },
    };
    requestAnimationFrame(frames.count);
    return frames;
  });
  for (let flings = 0; flings < 60; flings += 1) {
    // A negative distance scrolls down the list. At 10,000 pixels a second a fling takes about
    // half a second, and the next one waits for it to end; 60 of them cover up to 300,000 pixels.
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
  // With 90 frames drawn and 10 lost this is 0.1.
  return lost / (drawn + lost);
}

/**
 * Sorts the given array in place. Of 21 numbers it takes the one at index 10, the eleventh; of an
 * even count, the upper of the middle two.
 */
const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)];
const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
/**
 * 1,200 against 400 gives "3.0 ×".
 */
const times = (a: number, b: number) => `${(a / b).toFixed(1)} ×`;

async function measure() {
  // Port 0 lets the system choose a free port, so the three servers can run side by side.
  const serve = (webRoot: string, size?: number) => startServer({ port: 0, webRoot, size, quiet: true });
  const [varko, blank, large] = [await serve(build), await serve(blankBuild), await serve(build, 2000)];
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });

  const stored = await usedDevice(varko.url);
  const devtools = await browser.newBrowserCDPSession();
  const starts: Record<'varko' | 'blank', number[]> = { varko: [], blank: [] };
  for (let count = 0; count < runs; count += 1) {
    // In turns, so that whatever else the machine does slows both.
    starts.blank.push(await timeToText(devtools, blank.url, /Blank/));
    starts.varko.push(await timeToText(devtools, varko.url, price, stored));
  }
  const [card, text] = [median(starts.varko), median(starts.blank)];
  const [own, least] = [weightOf(build), weightOf(blankBuild)];
  // Runs after all the starts have been timed, so the scrolling can't slow them.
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

  // The browser goes first, so that no page still holds a connection when the servers close.
  await browser.close();
  for (const { server } of [varko, blank, large]) await server.close();
}

void measure();
