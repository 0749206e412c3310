import type { Picture } from './picture';
import { type Paint, paint } from './tones';

/** The languages that pictures speak; `tw` stands for the names without an ending. */
export type Language = 'tw' | 'en' | 'kr' | 'mena';

const endings = { tw: '', en: '_en', kr: '_kr', mena: '_mena' } as const;

/** One picture in every language, each under its own name. */
export const inLanguages = <Name extends string>(
  name: Name,
  draw: (language: Language) => Picture,
) =>
  Object.fromEntries(
    Object.entries(endings).map(([language, ending]) => [
      name + ending,
      draw(language as Language),
    ]),
  ) as Record<`${Name}${(typeof endings)[Language]}`, Picture>;

const families = {
  tw: 'Mochiy Pop One',
  en: 'Baloo Bhaijaan 2',
  kr: 'Jua',
  mena: 'Baloo Bhaijaan 2',
} as const;

/** One font a script, all of them round, so that words look the same on every machine. */
export const fontFiles = [
  'mochiy-pop-one/400Regular/MochiyPopOne_400Regular.ttf',
  'baloo-bhaijaan-2/800ExtraBold/BalooBhaijaan2_800ExtraBold.ttf',
  'jua/400Regular/Jua_400Regular.ttf',
].map((file) => `node_modules/@expo-google-fonts/${file}`);

interface Style {
  size: number;
  colour?: Paint;
  language?: Language;
  align?: 'middle' | 'start' | 'end';
}

/** One line of text, its capital letters centred on the origin. */
export const text = (
  words: string,
  { size, colour = 'white', language = 'en', align = 'middle' }: Style,
) =>
  `<text y="${size * 0.32}" font-family="${families[language]}" font-size="${size}" text-anchor="${align}" fill="${paint(colour)}">${words}</text>`;
