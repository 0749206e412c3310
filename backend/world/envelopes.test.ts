/** @jest-environment node */
import { drawFrom, giveEnvelope } from './envelopes';
import type { Stream } from './Streams';
import { World } from './World';

it.each<[string, happen: (world: World, stream: Stream) => void]>([
  ['the room ends before the draw', ({ streams }, stream) => streams.end(stream)],
  ['the host opens another one', ({ streams }, { host }) => void streams.open(host, 'Anew')],
  ['nobody comes to the draw', () => {}],
  [
    'one has drawn',
    ({ clock, members }, { envelopes: [envelope] }) => {
      // This is exactly WAITING_MS: drawFrom refuses a millisecond earlier, and again once more
      // than 12 further seconds have passed.
      clock.move(180_000);
      if (envelope) drawFrom(envelope, members.add({}), clock.now());
    },
  ],
])('gives the rest of an envelope back when %s, once', (_, happen) => {
  const world = new World('http://localhost');
  const { clock, events, members, streams } = world;
  const stream = streams.open(members.add({}), 'Tonight');
  const giver = members.add({ coin: 1000 });
  const told: number[] = [];
  events.on('envelopeReturned', ({ cans }) => told.push(cans));
  expect(giveEnvelope(world, stream, giver, 900)).toBe(100);
  happen(world, stream);
  // Whatever the row did, this passes the timer that giveEnvelope set for 192,001 ms. The rest
  // must then be back already, and the end that follows finds no portions to return again.
  clock.move(200_000);
  streams.end(stream);
  // Without a draw `taken` is empty and this stays 0, so 900 come back; had 200 been drawn, it
  // would be 700, leaving the giver 800.
  const [drawn = 0] = stream.envelopes[0]?.taken.values() ?? [];
  expect([told, giver.coin]).toEqual([[900 - drawn], 1000 - drawn]);
  clock.stop();
});
