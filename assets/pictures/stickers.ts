/*
 * Draws the picture of each chat sticker in the shared table of packs, under a name made of pack
 * and word. A sticker of the text pack gets a smaller drawing, raised a little, with its words
 * below. Every other one gets the larger drawing alone.
 */
import { type Picture, square } from '../../tools/pictures/picture';
import { art, at } from '../../tools/pictures/shapes';
import { text } from '../../tools/pictures/text';
import { stickers as packs, type StickerName } from '../stickers';

const words: Record<keyof typeof packs.text, string> = {
  bye: 'Bye!',
  call_sleep: 'Zzz…',
  can_only_smile: 'I’m fine',
  do_nothing: 'So lazy',
  dont_want_now: 'Not now',
  dumbfounded: '…',
  go_away: 'Go away',
  good_night: 'Good night',
  got_it: 'Got it!',
  hello: 'Hello!',
  hoho: 'Hoho',
  hookup: 'Deal!',
  laugh_out_loud: 'LOL',
  read: 'Seen',
  thanks: 'Thanks!',
  think_ok: 'Sounds good',
  tired: 'So tired',
  what_are_you_doing: 'What’s up?',
  what: 'What?!',
  you_are_the_best: 'You rock!',
};

const SIDE = 112;

/** The words stand in a dark edge, so that they are read on any ground. */
const saying = (said: string) => {
  // Up to 6 characters stay at 26; the 11 of "Sounds good" get 170 / 11, about 15.5, so size times
  // length never passes 170.
  const size = Math.min(26, 170 / said.length);
  const line = text(said, { size, colour: '#FFD98A' });
  const edge = line.replace(
    '<text',
    '<text stroke="#2C2838" stroke-width="7" stroke-linejoin="round"',
  );
  // The edge comes first, since later parts are painted over earlier ones and the letters must
  // stay clear of the thick stroke.
  return at(0, 40, edge + line);
};

const drawn = Object.entries(packs).flatMap(([pack, drawings]) =>
  Object.entries(drawings).map(([word, drawing]): [string, Picture] => [
    `img_sticker_${pack}_${word}`,
    pack === 'text'
      ? square(SIDE, at(0, -12, art(drawing, 80)), saying(words[word as keyof typeof words]))
      : square(SIDE, art(drawing, 104)),
  ]),
);

export const stickers = Object.fromEntries(drawn) as Record<StickerName, Picture>;
