/*
 * Checks `bubbleLook` with a table of senders and knights, then feeds its results to `mentionInk`.
 * Rows list just the properties that matter, and a row without a look expects none at all.
 */
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import type { Speaker } from '@/realtime/Speaker';
import { bubbleLook, mentionInk } from './bubbleLook';

const border = { color: ['#ffe49b', '#f0982e'], corner_images: { top_left: 'spark' } };
const night = 'rgb(47,46,54)';

// The columns are the case's name, the sender, the knight's decorations and the expected look.
it.each<[string, Partial<Speaker>, object | undefined, object | undefined]>([
  ['somebody like everybody', {}, undefined, undefined],
  ['a border', { border }, undefined, { colours: border.color, fill: '#222128', ink: 'white' }],
  ['a damaged border', { border: { color: [7] as never } }, undefined, { ink: 'white' }],
  ['a colour', { background: '#2b3a8c' }, undefined, { fill: '#2b3a8c', ink: 'white' }],
  ['an official with a border', { official: true, border }, undefined, { ink: night }],
  ['somebody whom the configuration names', { id: 5 }, undefined, { ink: night }],
  [
    'an official in a colour, on which dark words could not be read',
    { official: true, background: '#2b3a8c' },
    undefined,
    { fill: '#2b3a8c', ink: 'white' },
  ],
  [
    'the knight, whatever else they are',
    { official: true },
    { border_color: ['#102030', '#203040'] },
    { colours: ['#102030', '#203040'], ink: 'white' },
  ],
])('draws texts of %s', (_, sender, knight, look) => {
  // Makes member 5 an official by configuration alone. The other rows keep the default id 1, which
  // the sender's own fields may replace.
  session.config = { live_official_ids: [5] };
  const drawn = bubbleLook({ id: 1, ...sender }, knight);
  if (look) expect(drawn).toMatchObject(look);
  else expect(drawn).toBeUndefined();
});

it("writes the reader's name in blue only where it can be read", () => {
  const on = (background?: string) => mentionInk(bubbleLook({ id: 1, background }));
  const { olBlue } = getTheme();
  // Without a look, and on the near-black ground, blue has enough contrast. On the teal it
  // doesn't, so the name takes the look's white ink.
  expect([undefined, '#10101c', '#0f766e'].map(on)).toEqual([olBlue, olBlue, 'white']);
});
