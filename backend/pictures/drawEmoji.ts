/*
 * Turns the name of an emoji into SVG text, either alone on a canvas of 32 units or in front of a
 * sky and a hill on one of 64. Both ways fetch the drawing through `emoji`, which throws for a
 * name it can't find.
 */
import { icons } from '@iconify-json/fluent-emoji-flat';
import { entryOf } from '@/core/entryOf';
import { notThere } from '../world/refusals';

const skies = [
  ['#f7b267', '#f4845f'],
  ['#e5989b', '#6d6875'],
  ['#f6bd60', '#84a59d'],
  ['#ffb4a2', '#b5838d'],
  ['#cdb4db', '#8d99ae'],
  ['#f2cc8f', '#81b29a'],
];

const emoji = (name: string): string => {
  // An alias is followed one step to its parent; other names are looked up as they are.
  const icon = entryOf(icons.icons, entryOf(icons.aliases ?? {}, name)?.parent ?? name);
  if (!icon) throw notThere();
  return icon.body;
};

const svg = (width: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${width}">${content}</svg>`;

/** One emoji, as presents and stickers show it. */
export const drawEmoji = (name: string): string => svg(32, emoji(name));

/** An emoji in place of a photo: on a warm ground, with a hill below. */
export function drawScene(name: string): string {
  // The same name gives the same scene: "dog" sums to 314, so sky 314 % 6 = 2 and a hill from 44 +
  // 314 % 8 = 46.
  const seed = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  const [top, bottom] = skies[seed % skies.length] ?? [];
  return svg(
    64,
    `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient></defs>
    <path fill="url(#sky)" d="M0 0h64v64H0z"/>
    <path fill="#fff" fill-opacity=".16" d="M0 ${44 + (seed % 8)}Q20 38 40 47T64 44v20H0z"/>
    <g transform="translate(16 16)">${emoji(name)}</g>`,
  );
}
