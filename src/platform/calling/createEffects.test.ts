/*
 * Checks the effects with a player that makes no sound: it counts its starts, notes its removal
 * and keeps the callback with which a test ends it. Tests swap begin to decide how later starts
 * turn out. One listener for the finish event serves the whole run, and its calls are cleared
 * before each test.
 */
import { onDeviceEvent } from '../deviceEvents';
import { createBorrowed } from './createBorrowed';
import { createEffects, type MakePlayer } from './createEffects';

const sound = {
  soundId: 1,
  filePath: 'rain.wav',
  publish: true,
  pitch: 1,
  pan: 0,
  gain: 50,
  startPos: 0,
};
/**
 * A timer fires only after the pending promise callbacks have run, so their results can be checked
 * then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

const players: { starts: number; isRemoved: boolean; end: () => void }[] = [];
let begin: () => Promise<void>;
const makePlayer: MakePlayer = (_, end) => {
  const player = { starts: 0, isRemoved: false, end };
  players.push(player);
  return {
    start() {
      player.starts += 1;
      // Read at each start, so a swapped begin also affects players that exist already.
      return begin();
    },
    pause() {},
    setVolume() {},
    remove() {
      player.isRemoved = true;
    },
  };
};
const ended = jest.fn();
onDeviceEvent('AgoraAudioEffectFinish', ended);

beforeEach(() => {
  players.length = 0;
  ended.mockClear();
  begin = async () => {};
});

test('a sound is repeated as often as wanted, and ends when its file is gone', async () => {
  const effects = createEffects(makePlayer);
  // With loopCount 1 the first end starts the sound again, and the second one finishes it: two
  // starts, one event.
  await effects.playAudioEffect({ ...sound, loopCount: 1 });
  players[0]?.end();
  expect([players[0]?.starts, ended.mock.calls.length]).toEqual([2, 0]);
  players[0]?.end();
  expect([players[0]?.isRemoved, ended.mock.calls.length]).toEqual([true, 1]);

  await effects.playAudioEffect({ ...sound, loopCount: -1 });
  // The repeat fails instead of the first start, so no caller is left to tell: the sound just
  // finishes.
  begin = () => Promise.reject(new Error('gone'));
  players[1]?.end();
  await settled();
  expect(players[1]).toMatchObject({ starts: 2, isRemoved: true });
});

test('one that cannot be played says so, unless it was stopped before', async () => {
  const effects = createEffects(makePlayer);
  begin = () => Promise.reject(new Error('gone'));
  await expect(effects.playAudioEffect({ ...sound, loopCount: 0 })).rejects.toThrow('gone');

  let fail = () => {};
  begin = () => new Promise((_, reject) => (fail = reject));
  const first = effects.playAudioEffect({ ...sound, loopCount: 0 });
  begin = async () => {};
  await settled();
  await effects.playAudioEffect({ ...sound, loopCount: 0 });
  fail();
  await first;
  // The first was removed when it failed, the second when the same soundId was played again; the
  // third still plays.
  expect(players.map(({ isRemoved }) => isRemoved)).toEqual([true, true, false]);
});

test('what others have lent plays until they take it back', async () => {
  const borrowed = createBorrowed(createEffects(makePlayer));
  const rain = { member: 3, address: 'rain.wav', gain: 40, loops: true };
  const train = { ...rain, address: 'train.wav' };
  const states = () => players.map(({ starts, isRemoved }) => starts > 0 && !isRemoved);
  borrowed.set([rain]);
  // An equal copy of a lent sound must not start again: exactly two players may exist, one for
  // each member.
  borrowed.set([{ ...rain }, { ...rain, member: 4 }]);
  await settled();
  expect(states()).toEqual([true, true]);
  borrowed.set([train]);
  await settled();
  expect(states()).toEqual([false, false, true]);
});
