/*
 * Lets residents without a room of their own send gifts to rooms hosted by residents. A visit
 * plans the next visit first, then picks room, guest and gift from one running counter, and sends
 * the gift once or several times in a row. Each giving writes a message into the room, raises its
 * likes and emits an event about them.
 */
import { giftNameIn, likesFor, presentNamed } from '../../world/presents';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { senderOf } from './hostRooms';

const FIRST_MS = 20_000;
const PAUSE_MS = 75_000;
const RUN_MS = 900;

/** What a guest gives, and how often in a row. */
const gifts: readonly [name: string, times: number][] = [
  ['rose', 3],
  ['bouquet', 1],
  ['plush_bear', 2],
  ['coffee', 4],
  ['cake', 1],
];

/** Residents give each other's live rooms something now and then, each time the next room. */
export function giveGifts({ clock, events, files, residents, streams }: World, live: Database) {
  let turn = 0;
  const visit = () => {
    // Planned before anything can return early, so the chain goes on while no room is open. With
    // three rooms on air the pause is 25 s; Math.max keeps an empty list from dividing by zero.
    clock.after(PAUSE_MS / Math.max(1, streams.onAir.length), visit);
    const rooms = streams.onAir.filter(({ host }) => residents.has(host));
    const guests = [...residents].filter((one) => !rooms.some(({ host }) => host === one));
    // Without rooms the remainder is NaN and the lookup gives undefined, which the check below
    // catches.
    const stream = rooms[turn % rooms.length];
    const guest = guests[(turn * 3) % guests.length];
    // In its next round a room gets something else.
    const choice = turn + Math.floor(turn / (rooms.length || 1));
    // With five rooms, turn 0 brings the first room gift 0, and turn 5 brings it gift 5 + 1 = 6,
    // thus index 1. Without the added round it would get the same gift each time.
    const [name, times] = gifts[choice % gifts.length] ?? ['rose', 1];
    const present = presentNamed(name);
    turn += 1;
    if (!stream || !guest || !present) return;
    const { coin, emoji, category } = present;
    const { id, name: host, picture, favor_languages } = stream.host;
    const message = {
      ...{ type: 'gift', room_id: stream.id, user: senderOf(guest) },
      gift: {
        name,
        gift_name: giftNameIn(favor_languages[0], present),
        coin,
        category,
        image: files.address(`/pictures/emoji/${emoji}.png`),
      },
      receiveUser: { id, name: host, avatar: picture?.thumb.url },
    };
    const give = () => {
      // The room may end between two gifts of a run.
      if (stream.endedAt) return;
      const time = clock.now();
      const sent = { ...message, messageUUID: `${guest.id}-${time}` };
      live.set(`radio_room/${stream.id}/messages_v2/${time}-0`, sent);
      stream.likes += likesFor(coin);
      events.emit('streamLiked', { stream });
    };
    for (let i = 0; i < times; i += 1) clock.after(i * RUN_MS, give);
  };
  clock.after(FIRST_MS, visit);
}
