/*
 * Checks the rules behind the guard: when a room is silent, when the host is asked for a sign of
 * life, and how deadlines last. Times are plain numbers, so no clock is needed.
 */
import { type Deadlines, isAsleep, isRoomSilent, nextEnd, renewed } from './watch';

const seats = (...types: string[]) =>
  Object.fromEntries(types.map((type, id) => [String(id), { id, type }]));

// A raised hand doesn't take a seat and so can't break the silence, while `get_ticket` does. An
// empty list of seats isn't silent.
it.each([
  ['the host alone, muted', false, [], true, true],
  ['the host alone', false, ['mute'], false, false],
  ['all seats muted, a hand up', true, ['mute', 'mute', 'raise_hand'], false, true],
  ['one is heard', true, ['mute', 'on_mic'], true, false],
  ['one is coming', true, ['mute', 'get_ticket'], true, false],
  ['seats that are not known yet', true, [], false, false],
])('knows a silent room: %s', (_, hasSeats, types, isMuted, isSilent) => {
  expect(isRoomSilent(hasSeats, seats(...types), isMuted)).toBe(isSilent);
});

it('asks after four hours whether the host is there, and then an hour after each answer', () => {
  // Four hours are 14,400 seconds. After an answer at 14,500 the next question is due at 18,100.
  expect([14_399, 14_400].map((seconds) => isAsleep(seconds, 0))).toEqual([false, true]);
  expect([18_099, 18_100].map((seconds) => isAsleep(seconds, 14_500))).toEqual([false, true]);
});

it('keeps the deadline of a cause that holds on, and forgets it with the cause', () => {
  const none = { MicPermissionTurnOff: false, MicTurnOff: false, Asleep: false };
  const muted = { ...none, MicTurnOff: true };
  let deadlines: Deadlines = renewed({}, muted, 0);
  deadlines = renewed(deadlines, { ...muted, Asleep: true }, 100_000);
  expect(deadlines).toEqual({ MicTurnOff: 600_000, Asleep: 400_000 });
  expect(nextEnd(deadlines)).toBe('Asleep');
  // The check at 200,000 without a cause drops both deadlines, so muting at 300,000 gets a full
  // ten minutes again, until 900,000.
  deadlines = renewed(renewed(deadlines, none, 200_000), muted, 300_000);
  expect([deadlines, nextEnd(deadlines)]).toEqual([{ MicTurnOff: 900_000 }, 'MicTurnOff']);
});
