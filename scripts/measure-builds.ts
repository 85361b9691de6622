import { readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Browser, type CDPSession } from '@playwright/test';
import type { CountryRecord } from '#/core/records';
import { usedDevice } from '../journeys/guest';
import { startServer } from '../sandbox/server';
import { lostFrames } from './lost-frames';
import { measureChat } from './measure-chat';

/** Measures two browser builds, Varko's and a blank page's: `measure-builds.ts dist/web blank/dist`. */
const [build, blankBuild] = process.argv.slice(2).map((folder) => resolve(folder));
const runs = Number(process.env.RUNS || 21);
const slowness = 4;
const price = /\d KD/;
const phone = { width: 390, height: 844 };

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

async function deviceInKuwait(url: string) {
  const answer = await fetch(`${url}/api/Settings/countries`);
  const countries = (await answer.json()) as CountryRecord[];
  return usedDevice(
    'en',
    countries.find(({ alpha2Code }) => alpha2Code === 'KW')!,
  );
}

/**
 * A tab that answers single commands and is otherwise left alone. A page that Playwright steers has its console and its
 * errors followed, and with them the engine parses the scripts anew for every error that is caught while they start.
 */
async function openTab(devtools: CDPSession) {
  const { browserContextId } = await devtools.send('Target.createBrowserContext');
  const { targetId } = await devtools.send('Target.createTarget', { url: 'about:blank', browserContextId });
  const { sessionId } = await devtools.send('Target.attachToTarget', { targetId });
  let count = 0;
  const ask = (method: string, params: object) =>
    new Promise<{ result: { value?: unknown; subtype?: string; description?: string } }>((resolve) => {
      const id = (count += 1);
      const listen = (event: { sessionId: string; message: string }) => {
        const answer = JSON.parse(event.message);
        if (event.sessionId !== sessionId || answer.id !== id) return;
        devtools.off('Target.receivedMessageFromTarget', listen);
        resolve(answer.result);
      };
      devtools.on('Target.receivedMessageFromTarget', listen);
      const message = JSON.stringify({ id, method, params });
      void devtools.send('Target.sendMessageToTarget', { sessionId, message });
    });
  return { ask, close: () => devtools.send('Target.disposeBrowserContext', { browserContextId }) };
}

/** Runs in the page: the time at which a text is painted that has yet to appear. */
function paintOf(source: string) {
  return new Promise<number>((resolve) => {
    const pattern = new RegExp(source);
    // The browser itself tells when it has painted a marked element.
    new PerformanceObserver((list) => {
      const entries = list.getEntries() as (PerformanceEntry & { identifier: string; renderTime: number })[];
      const entry = entries.find(({ identifier }) => identifier === source);
      if (entry) resolve(entry.renderTime);
    }).observe({ type: 'element', buffered: true });
    new MutationObserver((_, observer) => {
      const texts = document.createTreeWalker(document, NodeFilter.SHOW_TEXT);
      while (texts.nextNode()) {
        const { nodeValue, parentElement } = texts.currentNode;
        if (!parentElement?.closest('#root') || !pattern.test(nodeValue ?? '')) continue;
        parentElement.setAttribute('elementtiming', source);
        observer.disconnect();
        return;
      }
    }).observe(document, { childList: true, subtree: true, characterData: true });
  });
}

/** Opens a page on a slowed phone that holds nothing but what is `stored`, and waits until a text is painted. */
async function openUntil(devtools: CDPSession, url: string, text: RegExp, stored = {}) {
  const { ask, close } = await openTab(devtools);
  const read = async (expression: string) => {
    const { result } = await ask('Runtime.evaluate', { expression, awaitPromise: true, returnByValue: true });
    if (result.subtype === 'error') throw new Error(result.description);
    return result.value as never;
  };
  await ask('Emulation.setDeviceMetricsOverride', { ...phone, deviceScaleFactor: 1, mobile: false });
  await ask('Emulation.setCPUThrottlingRate', { rate: slowness });
  await ask('Page.enable', {});
  const source = `${paintOf}
    if (location.protocol.startsWith('http')) Object.assign(localStorage, ${JSON.stringify(stored)});
    var painted = paintOf(${JSON.stringify(text.source)});`;
  await ask('Page.addScriptToEvaluateOnNewDocument', { source });
  await ask('Page.navigate', { url });
  const time: number = await read('painted');
  return { time, ask, read, close };
}

/** Milliseconds from the start of the navigation until a text has been painted. Nothing is cached. */
async function timeToText(...page: Parameters<typeof openUntil>) {
  const { time, close } = await openUntil(...page);
  await close();
  return time;
}

/** What a user taps as soon as the first price shows, and a text that only the opened page has. */
const firstTaps = {
  categories: {
    target: `document.querySelector('[role=navigation] [aria-label=Categories]')`,
    text: '^Computers$',
  },
  product: {
    target: `document.querySelector('[elementtiming]').closest(':has(> button)')`,
    text: '^Listed on',
  },
};
type Tap = (typeof firstTaps)['product'];

/** Milliseconds from the first tap of a fresh start until what it opens has been painted. */
async function timeOfTap(devtools: CDPSession, url: string, stored: object, { target, text }: Tap) {
  const { ask, read, close } = await openUntil(devtools, url, price, stored);
  const [x, y]: number[] = await read(`(() => {
    addEventListener('click', ({ timeStamp }) => { tapped = timeStamp }, { capture: true, once: true });
    opened = paintOf(${JSON.stringify(text)});
    const { left, top, width, height } = ${target}.getBoundingClientRect();
    return [left + width / 2, top + Math.min(height / 2, 40)];
  })()`);
  const mouse = { x, y, button: 'left', clickCount: 1 };
  void ask('Input.dispatchMouseEvent', { type: 'mousePressed', ...mouse });
  void ask('Input.dispatchMouseEvent', { type: 'mouseReleased', ...mouse });
  const time: number = await read('opened.then((time) => time - tapped)');
  await close();
  return time;
}

async function lostProductFrames(browser: Browser, url: string) {
  const page = await browser.newPage({ viewport: phone, hasTouch: true });
  await page.addInitScript((entries) => Object.assign(localStorage, entries), await deviceInKuwait(url));
  await page.goto(`${url}/app/varko/viewAllCategory/latest`);
  await page.getByText(price).filter({ visible: true }).first().waitFor();
  const share = await lostFrames(page, 600, Array<number>(60).fill(-5000));
  await page.close();
  return share;
}

const median = (numbers: number[]) => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)];
const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
const times = (a: number, b: number) => `${(a / b).toFixed(1)} ×`;

async function measure() {
  const serve = (webRoot: string, size?: number) => startServer({ port: 0, webRoot, size, quiet: true });
  const [varko, blank, large] = [await serve(build), await serve(blankBuild), await serve(build, 2000)];
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });

  const stored = await deviceInKuwait(varko.url);
  const devtools = await browser.newBrowserCDPSession();
  const measures = {
    blank: () => timeToText(devtools, blank.url, /Blank/),
    start: () => timeToText(devtools, varko.url, price, stored),
    categories: () => timeOfTap(devtools, varko.url, stored, firstTaps.categories),
    product: () => timeOfTap(devtools, varko.url, stored, firstTaps.product),
  };
  const found: Record<string, number[]> = {};
  for (let count = 0; count < runs; count += 1) {
    // In turns, so that whatever else the machine does slows all of them.
    for (const [name, measure] of Object.entries(measures)) (found[name] ??= []).push(await measure());
  }
  const [own, least] = [weightOf(build), weightOf(blankBuild)];
  const frames = await lostProductFrames(browser, large.url);
  const text = median(found.blank);
  const beside = (name: keyof typeof measures) =>
    `  ${times(median(found[name]), text)} a blank page's text (${Math.round(median(found[name]))} and ${Math.round(text)} ms)`;
  console.log(
    [
      '',
      `First product card, cold start, processor slowed ${slowness} times, median of ${runs}`,
      beside('start'),
      'Then a tap on the categories, until they are painted',
      beside('categories'),
      'Or on a product',
      beside('product'),
      'Scripts of every start',
      `  ${times(own.plain, least.plain)} a blank page's (${kilobytes(own.plain)} and ${kilobytes(least.plain)})`,
      `  ${times(own.sent, least.sent)} as they are sent (${kilobytes(own.sent)} and ${kilobytes(least.sent)})`,
      'Flinging through 2,000 products',
      `  ${(frames * 100).toFixed(1)} frames in 100 lost`,
      ...(await measureChat(browser, build)),
    ].join('\n'),
  );

  await browser.close();
  for (const { server } of [varko, blank, large]) await server.close();
}

void measure();
