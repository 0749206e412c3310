import { copyFileSync, mkdirSync, readFileSync } from 'node:fs';

/**
 * The typeface of the app in browsers. The face bears the name that react-native-web asks
 * for first: Apple's browsers have one of that name, and phones have their own.
 */
const family = "'-apple-system'";
const weights = '200 800';

const manrope = 'node_modules/@fontsource-variable/manrope';
const emojis = 'node_modules/twemoji-colr-font/twemoji.woff2';

/** Computers that have emojis show their own. */
const emojiFace = `@font-face{font-family:${family};font-weight:${weights};src:${[
  'Apple Color Emoji',
  'Segoe UI Emoji',
  'Noto Color Emoji',
]
  .map((name) => `local("${name}"),`)
  .join('')}url(twemoji.woff2);unicode-range:${[
  'U+200D',
  'U+20E3',
  'U+2190-21FF',
  'U+2300-27BF',
  'U+2900-297F',
  'U+2B00-2BFF',
  'U+FE0F',
  'U+1F000-1FAFF',
  'U+E0020-E007F',
].join()}}`;

/** Lays the files into the folder and answers the style sheet for them: a browser loads what it has to draw. */
export function typefaceStyles(folder: string): string {
  mkdirSync(folder, { recursive: true });
  copyFileSync(emojis, `${folder}/twemoji.woff2`);
  const scripts = readFileSync(`${manrope}/wght.css`, 'utf8')
    .replace(/\/\*.*?\*\/|\n/g, '')
    .replaceAll("'Manrope Variable'", family)
    .replace(/src: url\(\.\/files\/(.*?)\).*?;/g, (_, file) => {
      copyFileSync(`${manrope}/files/${file}`, `${folder}/${file}`);
      // Capitals stand in the middle of their line, as in the phones' typefaces.
      return `src: url(${file}); ascent-override: 96%; descent-override: 24%;`;
    });
  return emojiFace + scripts;
}
