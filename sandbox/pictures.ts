import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import type { Language } from '#/core/records';
import { banners } from './data/settings';
import { compose, sizeOf, type Layer } from './webp';

/** Microsoft's Fluent 3D emoji, read from their package. */
const emojis = dirname(createRequire(import.meta.url).resolve('@lobehub/fluent-emoji-3d/package.json'));
const emojiFile = (codePoints: string) => join(emojis, 'assets', `${codePoints}.webp`);

/** The backgrounds: a wall, and the floor in front of it. */
const grounds = [
  [0xf3eefb, 0xe4dbf5],
  [0xeaf4fb, 0xd5e7f4],
  [0xfdf1e7, 0xf8dfc9],
  [0xeaf6ee, 0xd2eadb],
  [0xfdecef, 0xf8d6dd],
  [0xf6f3ec, 0xe8e1d2],
  [0xe8f5f4, 0xcde8e6],
  [0xfcf5dc, 0xf5e8b8],
].map((pair) => pair.map((colour) => [colour >> 16, (colour >> 8) & 255, colour & 255]));

interface View {
  /** The side of the square picture, in pixels. An emoji has 256. */
  size: number;
  /** Where the emoji stands. */
  at: [x: number, y: number];
  /** How far down the floor begins. Without it, the background has one colour. */
  floor?: number;
  behind?: { emoji: string; at: [x: number, y: number] };
}
const views: Record<string, View> = {
  front: { size: 360, at: [52, 44], floor: 252 },
  near: { size: 280, at: [12, 12], floor: 0 },
  parcel: { size: 460, at: [20, 170], floor: 330, behind: { emoji: '1f4e6', at: [190, 90] } },
  room: { size: 460, at: [20, 170], floor: 330, behind: { emoji: '1fab4', at: [200, 80] } },
  /** For faces, categories and emblems, which the app shows in circles. */
  round: { size: 380, at: [62, 62] },
};

/** The address of a picture of an emoji. `ground` chooses the background, and any number will do. */
export const picture = (view: keyof typeof views, emoji: string, ground = 0) =>
  `/media/${view}-${ground % grounds.length}-${emoji}.webp`;
export const photosOf = (emoji: string, ground: number, withParcel: boolean) => [
  picture('front', emoji, ground),
  picture('near', emoji, ground + 3),
  picture(withParcel ? 'parcel' : 'room', emoji, ground + 5),
];

/** Draws the picture of such an address, given its file name. */
export function drawPicture(name: string): Buffer | undefined {
  const [, view, ground, emoji] = /^(\w+)-(\d)-([\da-f-]+)\.webp$/.exec(name) ?? [];
  if (!Object.hasOwn(views, view ?? '') || !grounds[Number(ground)] || !existsSync(emojiFile(emoji)))
    return undefined;
  const { size, at, floor = size, behind } = views[view];
  const [wallColour, floorColour] = grounds[Number(ground)];
  const standing = (codePoints: string, [x, y]: [number, number]): Layer => {
    const file = readFileSync(emojiFile(codePoints));
    return { x, y, ...sizeOf(file), fill: file };
  };
  return compose(size, size, [
    { x: 0, y: 0, width: size, height: size, fill: wallColour },
    ...(floor < size ? [{ x: 0, y: floor, width: size, height: size - floor, fill: floorColour }] : []),
    ...(behind ? [standing(behind.emoji, behind.at)] : []),
    standing(emoji, at),
  ]);
}

export const bannerPicture = (index: number, language: Language) => `/media/banner-${index}-${language}.svg`;

const escape = (text = '') => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

export function drawBanner(name: string): string | undefined {
  const [, index, language] = /^banner-(\d)-(en|ar)\.svg$/.exec(name) ?? [];
  const banner = banners[Number(index)];
  if (!banner) return undefined;
  const arabic = language === 'ar';
  const text = (value: string | undefined, y: number, size: number, weight: number) =>
    `<text x="${arabic ? 710 : 40}" y="${y}" font-size="${size}" font-weight="${weight}">${escape(value)}</text>`;
  const emoji = (codePoints: string, x: number, y: number, size: number) => {
    const data = readFileSync(emojiFile(codePoints)).toString('base64');
    return `<image x="${arabic ? 750 - x - size : x}" y="${y}" width="${size}" height="${size}" href="data:image/webp;base64,${data}"/>`;
  };
  const [first, second] = banner.pictures;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="460" viewBox="0 0 750 460">
<linearGradient id="ground" x2="1" y2="1"><stop stop-color="${banner.colours[0]}"/><stop offset="1" stop-color="${banner.colours[1]}"/></linearGradient>
<rect width="750" height="460" fill="url(#ground)"/>
<circle cx="${arabic ? 180 : 570}" cy="290" r="210" fill="#fff" opacity=".14"/>
${emoji(second, 540, 120, 170)}${emoji(first, 370, 190, 240)}
<g fill="#fff" font-family="Rubik, system-ui, sans-serif" direction="${arabic ? 'rtl' : 'ltr'}">
${text(banner.title[language as Language], 90, 40, 700)}${text(banner.subtitle[language as Language], 136, 25, 400)}</g>
</svg>`;
}
