/*
 * Checks how loss and round trip become a level, and that the meter turns running totals into the
 * share lost between two calls.
 */
import { createArrivalMeter, quality } from './quality';

test.each([
  [{ loss: 0, roundTrip: 0.05 }, 4],
  [{ loss: 0.04, roundTrip: 0.05 }, 3],
  [{ loss: 0, roundTrip: 0.7 }, 2],
  [{ loss: 0.2, roundTrip: 0.1 }, 1],
  [{ loss: 0.5, roundTrip: 0.1 }, 0],
])('%j is quality %i', (arrival, expected) => expect(quality(arrival)).toBe(expected));

test('only what has arrived since the last time counts', () => {
  const measure = createArrivalMeter();
  const voice = (packetsReceived: number, packetsLost: number) => [
    { type: 'candidate-pair', currentRoundTripTime: 0.1 },
    { type: 'inbound-rtp', kind: 'video', packetsReceived: 9, packetsLost: 9 },
    { type: 'inbound-rtp', kind: 'audio', packetsReceived, packetsLost },
  ];
  expect(measure(voice(50, 50))).toEqual({ loss: 0.5, roundTrip: 0.1 });
  // The totals grew by 90 received and 10 lost since the last call, so the loss is 10 / 100; the
  // video's counters stay out.
  expect(measure(voice(140, 60))).toEqual({ loss: 0.1, roundTrip: 0.1 });
  // During silence.
  expect(measure(voice(140, 60))).toEqual({ loss: 0, roundTrip: 0.1 });
});
