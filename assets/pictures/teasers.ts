import { cat, type Person, person } from '../../tools/pictures/creatures';
import { gradient, picture } from '../../tools/pictures/picture';
import { backdrop } from '../../tools/pictures/scenes';
import { at, box, disc, path } from '../../tools/pictures/shapes';
import { inLanguages, type Language, text } from '../../tools/pictures/text';
import { heart } from '../../tools/pictures/things';

const grounds = [
  ['#F7A8B8', '#B4527F'],
  ['#8FB4F5', '#4A4FA8'],
  ['#FFC98F', '#C4553F'],
  ['#8FE0C8', '#2F7A7C'],
  ['#C7A6FF', '#6A45B8'],
  ['#F5D27C', '#B8743A'],
] as const;
const hairs = ['#4A2545', '#262B52', '#6B3A22', '#1F1B24', '#8A4A2A', '#3A3A52'] as const;
const skins = ['#FFDCC4', '#F6C9A6', '#E8B08A', '#C98A66'] as const;

/** People of all kinds, always the same ones. */
const somebody = (i: number, cut: Person['cut']) =>
  person({
    hair: hairs[(i * 5 + 1) % hairs.length] ?? '#262B52',
    skin: skins[(i * 3) % skins.length] ?? '#F6C9A6',
    shirt: grounds[(i + 2) % grounds.length]?.[0] ?? '#FFFFFF',
    cut,
  });

const hello: Record<Language, string> = { tw: '哈囉！', en: 'Hello!', kr: '안녕!', mena: 'مرحبا!' };

const bubble = (width: number, language: Language) =>
  box(width, 30, 15, 'white') +
  path('M-12 10L-20 24L2 14Z', 'white') +
  text(hello[language], { size: 16, language, colour: '#2C2838' });

/** Cards of people who are there; seen blurred, they invite to look closer. */
const people = (cut: Person['cut']) => (language: Language) =>
  picture(
    375,
    750,
    box(375, 750, 0, '#17181D'),
    ...Array.from({ length: 8 }, (_, i) => {
      const ground = grounds[i % grounds.length] ?? grounds[0];
      return at(
        i % 2 ? 91 : -91,
        -281 + Math.floor(i / 2) * 187,
        `<clipPath id="c${i}"><rect x="-83" y="-86" width="166" height="172" rx="16"/></clipPath><g clip-path="url(#c${i})">` +
          box(166, 172, 0, gradient(ground)) +
          at(0, 12, somebody(i, cut), { scale: 1.05 }) +
          '</g>' +
          (i % 3 === 0 ? at(30, -62, bubble(84, language)) : ''),
      );
    }),
  );

/** Visitors one under the other, the newest on top. */
const visitors = (cut: Person['cut']) => (language: Language) =>
  picture(
    375,
    750,
    box(375, 750, 0, '#17181D'),
    ...Array.from({ length: 8 }, (_, i) => {
      const ground = grounds[(i + 3) % grounds.length] ?? grounds[0];
      return at(
        0,
        -328 + i * 94,
        `<clipPath id="c${i}"><circle cx="-136" r="34"/></clipPath><g clip-path="url(#c${i})">` +
          at(
            -136,
            0,
            box(70, 70, 0, gradient(ground)) + at(0, 5, somebody(i + 2, cut), { scale: 0.46 }),
          ) +
          '</g>' +
          at(-28 + (i % 3) * 8, -12, box(110 + (i % 3) * 16, 14, 7, '#D9DAE3', 0.9)) +
          at(-8, 12, box(150, 10, 5, '#8A8D9C', 0.7)) +
          (i % 2 ? at(136, 0, heart(26, 'rose')) : at(126, 0, bubble(78, language))),
      );
    }),
  );

/** Two people with a heart between them, and what one can find out. */
const history = (words: string, language: Language) =>
  picture(
    375,
    420,
    ...[-1, 0, 1].map((row) =>
      at(
        0,
        row * 116 + 34,
        [-1, 1]
          .map((side, i) => {
            const id = `h${row + 1}${i}`;
            return at(
              side * 66,
              0,
              `<clipPath id="${id}"><circle r="46"/></clipPath><g clip-path="url(#${id})">${box(92, 92, 0, gradient(grounds[(row + 2 + i * 2) % 6] ?? grounds[0]))}${at(0, 7, somebody(row + 3 + i, i ? 'short' : 'long'), { scale: 0.63 })}</g>`,
            );
          })
          .join('') +
          disc(19, '#0A0A0C') +
          at(0, 1, heart(24, 'rose')),
        { opacity: row === -1 ? 1 : row === 0 ? 0.75 : 0.4 },
      ),
    ),
    at(0, -182, text(words, { size: 24, language })),
  );

const wink = (language: Language) =>
  backdrop(
    375,
    170,
    { colours: ['#8F5BF0', '#4F2FB0'], from: [-0.2, 0.1] },
    at(-74, 18, cat('wink'), { scale: 1.1 }),
    at(70, -22, bubble(96, language), { scale: 1.45 }),
  );

/** Men are shown women, everybody else is shown men. */
export const teasers = {
  ...inLanguages('img_star_hint', people('long')),
  ...inLanguages('img_star_hint_male', people('short')),
  ...inLanguages('img_viewers', visitors('long')),
  ...inLanguages('img_viewers_male', visitors('short')),
  ...inLanguages('img_wink_banner', wink),
  img_match_history_vip: history('你們聊過，還記得嗎？', 'tw'),
  img_match_history_vip_en: history('You talked. Remember?', 'en'),
  img_match_history_vip_kr: history('함께 나눈 대화, 기억나요?', 'kr'),
};
