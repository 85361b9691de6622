/**
 * Draws every packaged picture from `app/assets/drawings`, in Chromium.
 * Change a drawing or a line of the table, run this, and look at the result.
 */
import { Buffer } from 'node:buffer';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';
import { encodePng } from './encode-png.mjs';
import { prepareChromium } from './prepare.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));

const brand = '#4736bf';
const quiet = '#f4f3fa';
const onBrand = { colours: '--arm: #fff' };
const white = { colours: '--arm: #fff; --tag: #fff' };
const watermark = { colours: '--arm: #dcd8f2; --tag: #dcd8f2', ground: quiet };

/**
 * File, drawing, width and height in pixels, and what differs from a drawing that fills a clear ground:
 * `share` of the width that it takes, `ground`, `rounded` corners, `colours`, `mirrored`.
 *
 * Each picture is one file, dense enough for the sharpest phones at the size in which screens show it: the
 * browser build takes no other than the plain file, so "@2x" and "@3x" ones beside it would leave it blurred.
 */
const images = [
  ['social/google-color.png', 'google', 80, 80],
  ['social/verified.png', 'badge', 80, 80],
  ['social/unverified.png', 'badge', 80, 80, { colours: '--fill: #9a9a9a' }],
  ['tabbar/home.png', 'tab-home', 96, 96],
  ['tabbar/categ.png', 'tab-categories', 96, 96],
  ['tabbar/chat.png', 'tab-chat', 96, 96],
  ['tabbar/My-account.png', 'tab-account', 96, 96],
  ['splash/splashLogo.png', 'wordmark', 720, 183, onBrand],
  ['splash/bootsplash_logo.png', 'mark', 876, 883, { ...onBrand, ground: brand, share: 0.52 }],
  ['splash/varkoLogoPreference.png', 'wordmark', 720, 183],
  ['splash/varkoLogoHome.png', 'wordmark', 511, 118, onBrand],
  ['splash/varkoLogoHomeNew.png', 'wordmark', 511, 118],
  ['splash/forceUpdateBackground.jpg', 'update', 1080, 2337],
  ['sell/sell2.jpeg', 'sell-pitch', 1170, 960],
  ['sell/sell.png', 'sell-it', 216, 216],
  ['sell/truck.png', 'ship-it', 216, 216],
  ['sell/money.png', 'get-paid', 216, 216],
  ['placeholderImage/itemPlaceholder.png', 'mark', 400, 400, { ...watermark, share: 0.34 }],
  ['placeholderImage/placeholder.jpg', 'mark', 500, 600, { ...watermark, share: 0.34 }],
  ['product/deliveryTruck.png', 'delivery-truck', 84, 56, { colours: '--fill: #404042' }],
  ['product/deliveryTruckBlue.png', 'delivery-truck', 84, 56],
  ['product/deliveryTruckAr.png', 'delivery-truck', 84, 56, { mirrored: true }],
  ['product/appTransparency.png', 'tracking', 1170, 2532],
  ['others/rating-star-selected.png', 'star', 80, 80],
  ['others/rating-star-unselected.png', 'star', 80, 80, { colours: '--fill: none' }],
  ['chat/supporter.jpeg', 'supporter', 144, 144],
  ...['KWD', 'SAR', 'INR', 'AED', 'BHD', 'QAR', 'OMR'].map((currency) => {
    return [`flags/${currency}.png`, `flag-${currency}`, 96, 64];
  }),
];

/** The icons of the app. Android cuts an adaptive icon down to a circle in its middle, two thirds of its width. */
const appIcons = [
  ['icon.png', 'mark', 1024, 1024, { ...onBrand, ground: brand, share: 0.56 }],
  ['adaptive-icon.png', 'mark', 1024, 1024, { ...onBrand, share: 0.4 }],
  ['splash.png', 'mark', 1024, 1032, { ...onBrand, share: 0.52 }],
  ['notification-icon.png', 'mark', 96, 96, { ...white, share: 0.84 }],
  ['favicon.png', 'mark', 48, 48, { ...onBrand, ground: brand, share: 0.66, rounded: 0.24 }],
];

/**
 * Reads a drawing as an image for the page. Images load nothing from outside, so the font for their texts is put into
 * them.
 */
function readDrawing(name, colours) {
  const drawing = readFileSync(join(root, `app/assets/drawings/${name}.svg`), 'utf8');
  const [, width, height] = /viewBox="\S+ \S+ (\S+) (\S+)"/.exec(drawing).map(Number);
  let style = colours ? `:root { ${colours} }` : '';
  if (drawing.includes('<text')) {
    const face = join(root, 'node_modules/@expo-google-fonts/rubik/700Bold/Rubik_700Bold.ttf');
    style += `@font-face { font-family: Rubik; font-weight: 700; src: url(data:font/ttf;base64,${readFileSync(face, 'base64')}) }`;
  }
  const sized = `<svg width="${width}" height="${height}"`;
  return {
    svg: drawing.replace('<svg', sized).replace('>', `><style>${style}</style>`),
    ratio: width / height,
  };
}

/** Runs in the browser: draws the picture and gives its file as JPEG, or its bare pixels. */
async function paint({ svg, ratio, width, height, share, ground, rounded, mirrored, jpeg }) {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d');
  if (ground) {
    context.fillStyle = ground;
    context.roundRect(0, 0, width, height, rounded * width);
    context.fill();
  }
  if (mirrored) context.setTransform(-1, 0, 0, 1, width, 0);
  const drawn = Math.min(width * share, height * ratio);
  context.drawImage(image, (width - drawn) / 2, (height - drawn / ratio) / 2, drawn, drawn / ratio);
  const blob = jpeg
    ? await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.88 })
    : new Blob([context.getImageData(0, 0, width, height).data]);
  return new Promise((resolve) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result.slice(reader.result.indexOf(',') + 1));
    reader.readAsDataURL(blob);
  });
}

const browser = await chromium.launch({ executablePath: prepareChromium(), args: ['--no-sandbox'] });
const page = await browser.newPage();

async function draw(folder, [file, drawing, width, height, options]) {
  const jpeg = /\.jpe?g$/.test(file);
  const picture = { width, height, share: 1, rounded: 0, jpeg, ...options };
  const painted = await page.evaluate(paint, { ...picture, ...readDrawing(drawing, picture.colours) });
  const data = Buffer.from(painted, 'base64');
  const content = jpeg ? data : encodePng(width, height, data);
  const path = join(root, folder, file);
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, content);
  console.log(`${(content.length / 1024).toFixed(1).padStart(7)} KB  ${folder}/${file}`);
  return content.length;
}

let total = 0;
for (const picture of images) total += await draw('app/assets/images', picture);
for (const picture of appIcons) await draw('assets', picture);
await browser.close();
console.log(`${(total / 1024).toFixed(1).padStart(7)} KB  packed with the app`);
