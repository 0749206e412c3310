/*
 * Keeps the live rooms of residents busy with timers on the world's clock. `nowAndThen` runs three
 * independent series, each with its own turn counter, and chooses a room and a guest for the turn.
 * Arrivals and envelopes are written among the room's messages through `say`, while presents go
 * out as an event.
 */
import { CHINESE } from '@/core/session/regions';
import { giveEnvelope } from '../../world/envelopes';
import type { Member } from '../../world/Member';
import { giftNameIn, presentNamed } from '../../world/presents';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { senderOf } from './hostRooms';

const MINUTE = 60_000;
const ENVELOPE_CANS = 300;

const arrivals = ['arrival-unicorn', 'arrival-rocket'];
const big = ['fireworks', 'hot_air_balloon', 'guitar'];

/** Residents look in on each other's live rooms: they arrive in style, fill envelopes and give large presents. */
export function visitRooms(world: World, live: Database): void {
  const { clock, events, files, residents, streams } = world;

  const say = ({ id }: Stream, guest: Member, message: object) => {
    const time = clock.now();
    // A message may add fields to its sender, such as the arrival effect. The merged `user` is
    // spread last below, or the message's partial one would replace it.
    const user = { ...senderOf(guest), ...Object(message).user };
    const sent = { room_id: id, messageUUID: `${guest.id}-${time}`, ...message, user };
    live.set(`radio_room/${id}/messages_v2/${time}-0`, sent);
  };

  /** Each time it is the next room's turn, and another guest's. */
  const nowAndThen = (
    first: number,
    pause: number,
    visit: (stream: Stream, guest: Member, turn: number) => void,
  ) => {
    let turn = 0;
    const go = () => {
      // The next turn is booked before anything else, so a turn that finds no room or guest does
      // not end the series.
      clock.after(pause, go);
      const rooms = streams.onAir.filter(({ host }) => residents.has(host));
      const guests = [...residents].filter((one) => !rooms.some(({ host }) => host === one));
      // Room and guest advance together: with 2 rooms and 3 guests, turn 4 takes room 0 and guest
      // 1. With an empty list the index is NaN, the lookup gives undefined, and the visit is
      // skipped.
      const stream = rooms[turn % rooms.length];
      const guest = guests[turn % guests.length];
      if (stream && guest) visit(stream, guest, turn);
      turn += 1;
    };
    clock.after(first, go);
  };

  nowAndThen(MINUTE / 2, MINUTE / 2, (stream, guest, turn) => {
    const url = files.address(`/pictures/decoration/${arrivals[turn % arrivals.length]}.png`);
    say(stream, guest, { type: 'join', user: { join_effect_animation: { url } } });
  });
  // Starts at 15 seconds and then comes at 135 and 255, between the arrivals at 30, 60, 90.
  // Message keys are made from the time, so two in one room at the same millisecond would share a
  // key.
  nowAndThen(MINUTE / 4, 2 * MINUTE, (stream, guest) => {
    // Residents never run out of cans.
    guest.coin = Math.max(guest.coin, ENVELOPE_CANS);
    giveEnvelope(world, stream, guest, ENVELOPE_CANS);
    const gift = {
      ...{ name: 'red_envelope', coin: ENVELOPE_CANS },
      gift_name: stream.host.favor_languages[0] === CHINESE ? '紅包' : 'Raffles',
      image: files.address('/pictures/emoji/red-envelope.png'),
    };
    say(stream, guest, { type: 'gift', gift });
  });
  nowAndThen(MINUTE, 3 * MINUTE, (stream, by, turn) => {
    const present = presentNamed(big[turn % big.length] ?? '');
    if (!present) return;
    const gift_name = giftNameIn(stream.host.favor_languages[0], present);
    const gift_image = files.address(`/pictures/emoji/${present.emoji}.png`);
    const at = { room_id: stream.id, stremer_name: stream.host.name };
    events.emit('marquee', {
      by,
      present: { ...at, gift_name, gift_price: present.coin, gift_image },
    });
  });
}
