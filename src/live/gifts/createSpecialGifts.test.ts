import type { AppConfig } from '@/core/config/AppConfig';
import { Lifetime } from '@/core/Lifetime';
import { takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { RoomMessage } from '../messages/ChatLine';
import type { LiveRoom } from '../room/Room';
import { createSpecialGifts } from './createSpecialGifts';

jest.mock('../files/vectorFile', () => ({
  readVector: async (url: string) => {
    // Lets one gift fail for want of a file, and another fall back to its picture.
    if (url === 'gone') throw new Error('There is no such file');
    return { url };
  },
}));

const animated = (name: string, rest: object = {}) => ({
  name,
  version: 1,
  file_url: `${name}.json`,
  animation: { duration: 2_000 },
  ...rest,
});

it('plays large gifts one after the other, as this app knows them, and only to those who look', async () => {
  jest.useFakeTimers();
  session.config = {
    radio_gifts_en_v2: [
      animated('cake'),
      animated('bear', { animation: { duration: 1_000, allow_combo: true } }),
      animated('lost', { file_url: 'gone' }),
      animated('torn', { file_url: 'gone', image: 'torn.png' }),
      { name: 'rose', version: 1 },
    ],
  } as AppConfig;
  const players: ((message: RoomMessage) => void)[] = [];
  const room = Object.assign(new Lifetime(), {
    about: { get: () => ({ regionId: 1 }) },
    gifts: { onGift: (react: (message: RoomMessage) => void) => players.push(react) },
  });
  const plays = createSpecialGifts(room as unknown as LiveRoom);
  const give = async (name: string, id = 5, rest: object = {}) => {
    const message = { type: 'gift', gift: { name, ...rest }, user: { id } };
    players[0]?.(message as RoomMessage);
    // Preparing a play is asynchronous. Advancing by nothing lets its promises settle without
    // ending the play on stage.
    await jest.advanceTimersByTimeAsync(0);
  };
  function shown() {
    const { document, picture } = plays.get()?.entry ?? {};
    // A play without a document shows its picture. `Object` turns a missing picture into an empty
    // object, so an empty stage gives undefined.
    return (document as { url?: string } | undefined)?.url ?? Object(picture).uri;
  }

  await give('cake');
  expect(shown()).toBeUndefined();
  takeRoomStep('join', 1);
  takeRoomStep('enter');

  // The message brings its own animation, but the configured rose has none, so nothing plays.
  await give('rose', 5, { animation: { duration: 1 }, file_url: 'theirs.json' });
  await give('lost');
  expect(shown()).toBeUndefined();
  // Both bears play because they allow combos. The second cake comes from the same giver within
  // the run of the first and is dropped.
  for (const name of ['bear', 'bear', 'cake', 'cake']) await give(name);
  await give('torn', 6);
  const seen: (string | undefined)[] = [];
  for (let turns = 0; turns < 5; turns += 1) {
    seen.push(shown());
    const { ms = 0 } = plays.get()?.entry ?? {};
    // The extra second covers the pause that follows a play with a document.
    await jest.advanceTimersByTimeAsync(ms + 1_000);
  }
  expect(seen).toEqual(['bear.json', 'bear.json', 'cake.json', 'torn.png', undefined]);

  // The member's own gift comes before those of others.
  session.user = Object.assign(new User(), { id: 7 });
  // The cake is still playing and a bear waits when member 7 gives. Without the cut, the stage
  // would still show the cake.
  await give('cake', 8);
  await give('bear', 9);
  await give('bear', 7);
  expect(shown()).toBe('bear.json');
  room.close();
  jest.useRealTimers();
});
