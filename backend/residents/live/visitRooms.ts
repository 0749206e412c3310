import { MINUTE, SECOND } from '@/core/time/units';
import type { Database } from '../../realtime/database/Database';
import { sayIn } from '../../realtime/live/rooms';
import { givenEnvelope } from '../../records/gift';
import { giveEnvelope } from '../../world/envelopes';
import { presentNamed } from '../../world/presents';
import type { World } from '../../world/World';
import { give } from './give';
import { takeTurns } from './takeTurns';

const ENVELOPE_CANS = 300;
const RUN_MS = 900;

const arrivals = ['arrival-unicorn', 'arrival-rocket'];
const big = ['fireworks', 'hot_air_balloon', 'guitar'];
/** Small gifts, and how often in a row. */
const small: readonly [name: string, times: number][] = [
  ['rose', 3],
  ['bouquet', 1],
  ['plush_bear', 2],
  ['coffee', 4],
  ['cake', 1],
];

/** Residents look in on each other's live rooms: they arrive in style, give presents and fill envelopes. */
export function visitRooms(world: World, live: Database): void {
  const { clock, events, files, streams } = world;

  takeTurns(world, {
    firstMs: MINUTE / 2,
    pauseMs: () => MINUTE / 2,
    visit(stream, guest, turn) {
      const url = files.address(`/pictures/decoration/${arrivals[turn % arrivals.length]}.webp`);
      sayIn(live, stream, guest, { type: 'join', user: { join_effect_animation: { url } } });
    },
  });

  takeTurns(world, {
    firstMs: 20 * SECOND,
    // Each host gets something as often, however many there are.
    pauseMs: (rooms) => (75 * SECOND) / Math.max(1, rooms),
    visit(stream, guest, turn) {
      // In its next round a room gets something else.
      const round = Math.floor(turn / streams.onAir.length);
      const [name, times] = small[(turn + round) % small.length] ?? ['rose', 1];
      const present = presentNamed(name);
      if (!present) return;
      const gift = { stream, by: guest, present };
      for (let i = 0; i < times; i += 1) clock.after(i * RUN_MS, () => give(world, live, gift));
    },
  });

  takeTurns(world, {
    firstMs: MINUTE / 4,
    pauseMs: () => 2 * MINUTE,
    visit(stream, guest) {
      // Their cans stay as many as they were: somebody may be signed in as this resident.
      guest.coin += ENVELOPE_CANS;
      giveEnvelope(world, stream, guest, ENVELOPE_CANS);
      sayIn(live, stream, guest, {
        type: 'gift',
        ...givenEnvelope(world, stream, ENVELOPE_CANS),
      });
    },
  });

  takeTurns(world, {
    firstMs: MINUTE,
    pauseMs: () => 3 * MINUTE,
    visit(stream, by, turn) {
      const present = presentNamed(big[turn % big.length] ?? '');
      if (!present) return;
      give(world, live, { stream, by, present });
      events.emit('marquee', { stream, by, present });
    },
  });
}
