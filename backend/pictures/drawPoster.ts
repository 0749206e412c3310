/*
 * Draws a seeded poster as SVG, in one of three layouts that share the poster's thing and words.
 * `drawPoster` splits the name into subject and language, finds the poster, and hands both to the
 * chosen form, whose picture it then writes out.
 */
import { entryOf } from '@/core/entryOf';
import { glow, gradient, type Picture, picture, toSvg } from '../../tools/pictures/picture';
import { art, at, box, disc, stroke } from '../../tools/pictures/shapes';
import { text } from '../../tools/pictures/text';
import { rays, spark } from '../../tools/pictures/things';
import { posters } from '../seed/posters';
import { notThere } from '../world/refusals';

type Poster = (typeof posters)[string];

/** The languages of posters, as pictures name them. */
const languages = { en: 'en', zh: 'tw', ko: 'kr' } as const;
/**
 * Posters key their words by `en`, `zh` and `ko`, while `text` is given the mapped name, such as
 * `tw` for `zh`.
 */
type Language = keyof typeof languages;

/** Fills the screen. */
function cover({ thing, colours, words }: Poster, language: Language): Picture {
  const [title, line] = words[language];
  return picture(
    300,
    450,
    box(300, 450, 0, gradient(colours, [0, 0, 0.3, 1])),
    at(0, -40, rays(16, 260, '#FFFFFF22', '#FFFFFF00') + disc(120, glow('#FFFFFF55', '#FFFFFF00'))),
    at(0, -40, art(thing, 170)),
    at(-104, -150, spark(22, 'gold')) + at(110, -120, spark(14)) + at(96, 50, spark(18)),
    at(0, 120, text(title, { size: 30, language: languages[language] })),
    at(0, 166, text(line, { size: 16, language: languages[language] })),
  );
}

/** Stands in a strip between other things. */
function strip({ thing, colours, words }: Poster, language: Language): Picture {
  const [title, line] = words[language];
  return picture(
    343,
    100,
    box(343, 100, 0, gradient(colours, [0, 0, 1, 0.4])),
    stroke('M-180 40Q-40 0 180 30', 16, 'white', 0.08),
    at(118, 0, disc(70, glow('#FFFFFF55', '#FFFFFF00')) + art(thing, 78)),
    at(70, -30, spark(12, 'gold')),
    at(-152, -11, text(title, { size: 21, language: languages[language], align: 'start' })),
    at(-152, 20, text(line, { size: 13, language: languages[language], align: 'start' })),
  );
}

/** Only the thing with its name, for any ground. */
const sticker = ({ thing, words }: Poster, language: Language): Picture =>
  picture(
    240,
    180,
    disc(84, glow('#FFD58A66', '#FFD58A00')),
    at(0, -24, art(thing, 108)),
    at(0, 62, text(words[language][0], { size: 34, language: languages[language] })),
  );

/**
 * The keys are the form names that callers pass, so renaming a function here changes what
 * `drawPoster` accepts.
 */
const forms = { cover, strip, sticker };

/** "lanterns-zh" in one of the forms. */
export function drawPoster(form: keyof typeof forms, name: string): string {
  // Only the first two parts count: "lanterns-zh-x" reads as "lanterns-zh". Plain "lanterns"
  // leaves the language empty, which falls back to English.
  const [subject = '', language = ''] = name.split('-');
  const poster = entryOf(posters, subject);
  // An unknown subject is refused, unlike an unknown language.
  if (!poster) throw notThere();
  const drawn = forms[form](
    poster,
    Object.hasOwn(languages, language) ? (language as Language) : 'en',
  );
  // All frames are joined here, where a face uses just its first.
  return toSvg(drawn, drawn.frames.join(''));
}
