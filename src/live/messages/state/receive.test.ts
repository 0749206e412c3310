import type { RealTimeMessage } from '@/realtime/RealTimeMessage';
import { createMemory, read } from './receive';

const me = { id: 7, name: 'Ann (1)', roomHistoryId: 11 };
const said = (message: Partial<RealTimeMessage>) => read({ type: 'message', ...message }, me);

it.each<[string, Partial<RealTimeMessage>, object | undefined]>([
  ['the own text, which stands there already', { user: { id: 7 }, text: 'a' }, undefined],
  ['the own text of an earlier visit', { user: { id: 7 }, text: 'a', isRoleback: true }, {}],
  ['the own arrival', { type: 'join', user: { id: 7 } }, { type: 'join' }],
  ['a kind of a later app', { type: 'hologram' }, undefined],
  ['a notice by a member', { type: 'monster_report', user: { id: 3 } }, undefined],
  ['a notice by the service', { type: 'monster_report', fromService: true }, {}],
  [
    'a marquee about this room',
    { type: 'gift_marquee', room_id: 11, fromService: true },
    undefined,
  ],
  ['a call by name', { text: '@Ann (1) hi' }, { mention: '@Ann (1)', text: '  hi' }],
  ['a call of somebody else', { text: '@Anna hi' }, { text: '@Anna hi' }],
])('reads %s', (_, message, expected) => {
  const known = said(message);
  if (expected) expect(known).toMatchObject(expected);
  else expect(known).toBeUndefined();
});

it('takes a message that comes over two channels once', () => {
  const isNew = createMemory();
  expect(['a', 'a', undefined, undefined].map(isNew)).toEqual([true, false, true, true]);
  for (let i = 0; i < 100; i += 1) isNew(String(i));
  expect(isNew('a')).toBe(true);
});
