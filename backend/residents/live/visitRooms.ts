import { CHINESE } from '@/core/session/regions';
import { MINUTE, SECOND } from '@/core/time/units';
import type { Database } from '../../realtime/database/Database';
import { sayIn } from '../../realtime/live/rooms';
import { giveEnvelope } from '../../world/envelopes';
import { giftNameIn, likesFor, presentNamed } from '../../world/presents';
import type { World } from '../../world/World';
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
  const emoji = (name: string) => files.address(`/pictures/emoji/${name}.png`);

  takeTurns(world, {
    firstMs: MINUTE / 2,
    pauseMs: () => MINUTE / 2,
    visit(stream, guest, turn) {
      const url = files.address(`/pictures/decoration/${arrivals[turn % arrivals.length]}.png`);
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
      const { coin, category } = present;
      const { id, name: host, picture, favor_languages } = stream.host;
      const gift_name = giftNameIn(favor_languages[0], present);
      const give = () => {
        if (stream.endedAt) return;
        sayIn(live, stream, guest, {
          type: 'gift',
          gift: { name, gift_name, coin, category, image: emoji(present.emoji) },
          receiveUser: { id, name: host, avatar: picture?.thumb.url },
        });
        stream.likes += likesFor(coin);
        events.emit('streamLiked', { stream });
      };
      for (let i = 0; i < times; i += 1) clock.after(i * RUN_MS, give);
    },
  });

  takeTurns(world, {
    firstMs: MINUTE / 4,
    pauseMs: () => 2 * MINUTE,
    visit(stream, guest) {
      // Their cans stay as many as they were: somebody may be signed in as this resident.
      guest.coin += ENVELOPE_CANS;
      giveEnvelope(world, stream, guest, ENVELOPE_CANS);
      const gift = {
        ...{ name: 'red_envelope', coin: ENVELOPE_CANS, image: emoji('red-envelope') },
        gift_name: stream.host.favor_languages[0] === CHINESE ? '紅包' : 'Raffles',
      };
      sayIn(live, stream, guest, { type: 'gift', gift });
    },
  });

  takeTurns(world, {
    firstMs: MINUTE,
    pauseMs: () => 3 * MINUTE,
    visit(stream, by, turn) {
      const present = presentNamed(big[turn % big.length] ?? '');
      if (!present) return;
      const { coin: gift_price } = present;
      const gift_name = giftNameIn(stream.host.favor_languages[0], present);
      const at = { room_id: stream.id, stremer_name: stream.host.name };
      events.emit('marquee', {
        by,
        present: { ...at, gift_name, gift_price, gift_image: emoji(present.emoji) },
      });
    },
  });
}
