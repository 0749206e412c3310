/*
 * Checks the recorder's state machine as a table: each row names a start state, a list of events,
 * the expected microphone commands and the duration kept at the end. The events are folded through
 * `step` without a clock or a microphone.
 */
import { type Recorder, step, type TakeEvent } from './take';

/**
 * Starting at 0 makes the time in `ended` equal to the length: `ended(999)` is just under the
 * default minimum of 1000, and `ended(1000)` is just long enough.
 */
const pressed: TakeEvent = { type: 'pressed', at: 0 };
const heard: TakeEvent = { type: 'heard' };
const cancelled: TakeEvent = { type: 'cancelled' };
const written: TakeEvent = { type: 'written', address: 'file' };
const ended = (at: number): TakeEvent => ({ type: 'ended', at });

/**
 * An earlier take of 5 seconds, so an end result of 5 means it survived and `undefined` means it
 * was removed.
 */
const before: Recorder = { kept: { voice: { duration: 5 }, isNew: true } };
const nothing: Recorder = {};

it.each<[string, Recorder, TakeEvent[], string[], number | undefined]>([
  ['a slip', nothing, [pressed, heard, ended(999)], ['record', 'drop'], undefined],
  ['a second', nothing, [pressed, heard, ended(1000), written], ['record', 'keep'], 1],
  ['without microphone', nothing, [pressed, ended(9000)], ['record', 'drop'], undefined],
  ['a slip after a kept take', before, [pressed, heard, ended(500)], ['record', 'drop'], 5],
  ['a better one', before, [pressed, heard, ended(7500), written], ['record', 'keep'], 7.5],
  [
    'one that can’t be written',
    before,
    [pressed, heard, ended(7500), { type: 'failed' }],
    ['record', 'keep'],
    5,
  ],
  ['cancelled', before, [pressed, heard, cancelled], ['record', 'drop'], undefined],
  [
    'ended by the limit, then by the finger',
    nothing,
    [pressed, heard, ended(60_000), ended(65_000), written, cancelled],
    ['record', 'keep'],
    60,
  ],
  ['a call while nothing is recorded', before, [ended(5000)], [], 5],
  ['deleted', before, [{ type: 'deleted' }], [], undefined],
])('%s', (_, start, events, effects, duration) => {
  const asked: (string | undefined)[] = [];
  const end = events.reduce((recorder, event) => {
    const [next, effect] = step(recorder, event);
    asked.push(effect);
    return next;
  }, start);
  // Ignored events give no command, so the gaps are filtered out before comparing.
  expect(asked.filter(Boolean)).toEqual(effects);
  expect(end.kept?.voice.duration).toBe(duration);
  expect(end.take).toBeUndefined();
});
