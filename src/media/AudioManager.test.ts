/*
 * Plays clips on the shared manager with playSound mocked, and checks the order of everything the
 * owners hear. The helper records each callback under the clip's name and returns the callbacks
 * that the manager gave to the phone, so a test can send playback events by hand. Because the
 * manager is shared, a clip left playing would reach into the next test unless it is ended first.
 */
import { takeCallStep } from '@/core/session/callState';
import { AudioManager, type Clip } from './AudioManager';
import { playSound } from './playSound';

jest.mock('./playSound');

const manager = AudioManager.sharedInstance();
let heard: string[];

/** Plays a clip, records its callbacks, and returns the phone's events. */
function play(name: string) {
  const hear = (what: string) => () => void heard.push(`${name} ${what}`);
  const clip: Clip = {
    url: name,
    voice: { duration: 4 },
    onStart: hear('starts'),
    // Progress is a share of the duration: position 1 of 4 seconds is reported as 0.25.
    onProcess: ({ progress }) => hear(`is at ${progress}`)(),
    onEnd: (finished) => hear(finished ? 'has ended' : 'is ended')(),
    onError: hear('fails'),
  };
  // The mock returns the function that stops the sound, so "is silent" marks the moment the
  // manager calls it. It is set for one call, which ties it to this clip's name.
  jest.mocked(playSound).mockImplementationOnce(() => hear('is silent'));
  const end = manager.playAudio(clip);
  const [, phone] = jest.mocked(playSound).mock.lastCall ?? [];
  if (!phone) throw new Error('Nothing is played');
  return { end, phone };
}

beforeEach(() => {
  jest.useFakeTimers();
  // Has to come before the list is emptied, or the callbacks of a leftover clip would show up in
  // the next test's list.
  manager.endAudio();
  heard = [];
});
afterEach(() => jest.useRealTimers());

it('plays one voice at a time and tells only the one whose voice it is', () => {
  const first = play('A');
  first.phone.onPosition(1);
  // A must be silenced and told of its end before B starts.
  const second = play('B');
  // Late events of the first player, and a late stop by the first owner.
  first.phone.onPosition(2);
  first.phone.onEnd();
  // The owner's end function must affect its own clip alone; here B plays on.
  first.end();
  second.phone.onEnd();
  expect(heard).toEqual([
    'A starts',
    'A is at 0.25',
    'A is silent',
    'A is ended',
    'B starts',
    'B is silent',
    'B has ended',
  ]);
});

it('leaves the phone to a talk as soon as one begins, and may be heard beside it', () => {
  play('A');
  takeCallStep('ring');
  play('B');
  // B began after the ring, and neither this step nor the end of the call stops it.
  takeCallStep('startCall');
  takeCallStep('endCall');
  expect(heard).toEqual(['A starts', 'A is silent', 'A is ended', 'B starts']);
});

it('answers everybody who stops the voice in the same moment, and nobody without one', () => {
  const answered = jest.fn();
  // Nothing is playing, so this callback is dropped and not kept for the next clip.
  manager.stopAudio(() => answered('too early'));
  play('A');
  manager.stopAudio(() => answered('one'));
  // The sound is already being stopped, yet this caller gets an answer too, while A falls silent
  // just once.
  manager.stopAudio(() => answered('two'));
  jest.runAllTimers();
  expect(answered.mock.calls).toEqual([['one'], ['two']]);
  expect(heard).toEqual(['A starts', 'A is silent']);
});

it('resets every card that is still there when hosts’ voices are stopped', () => {
  const cards = [jest.fn(), jest.fn(), jest.fn()] as const;
  // The method is passed without its object, so it must work without a receiver.
  const [gone, ...shown] = cards.map(manager.angelAudioStopListener);
  gone?.remove();
  play('A');
  manager.stopAngelAudioByEmit();
  expect(cards.map((card) => card.mock.calls.length)).toEqual([0, 1, 1]);
  expect(heard).toEqual(['A starts', 'A is silent', 'A is ended']);
  // The manager outlives the test, so its listeners are removed here.
  for (const card of shown) card.remove();
});

it('says so when there is nothing to play, or when it can’t be loaded', () => {
  const onError = jest.fn();
  // Without a url the owner hears of the failure at once, before any timer or phone event.
  manager.playAudio({ voice: {}, onError });
  expect(onError).toHaveBeenCalledTimes(1);
  play('A').phone.onError('broken');
  // A failed clip is silenced first, and onError takes the place of onEnd.
  expect(heard).toEqual(['A starts', 'A is silent', 'A fails']);
});
