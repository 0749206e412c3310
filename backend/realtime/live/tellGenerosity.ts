/*
 * Reacts to two events of the world. An envelope rewrites the list of its room in the database,
 * books a second rewrite for when it expires, and is announced elsewhere if it is large; a marquee
 * is announced whatever the present costs. Both announcements go through `announce`, which picks
 * the text for each room that receives it.
 */
import type { Member } from '../../world/Member';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import { readerOf, say, type Words, wordsFor } from '../../world/words';
import type { Database } from '../database/Database';
import { announceIn, nodeOf, senderOf } from './rooms';

/** How long after its draw an envelope stays listed. */
const LISTED_MS = 120_000;
/** Larger envelopes are announced in all other rooms. */
const BIG = 8888;

interface News {
  type: 'gift_marquee' | 'redEnvolope_marquee';
  by: Member;
  /** Where it happened. */
  room: Stream;
  image: string;
  text: Words;
}

/** Lists the envelopes of live rooms there, and tells the other rooms what was given. */
export function tellGenerosity({ clock, events, files, streams }: World, live: Database): void {
  // Rebuilds the whole list from the room's envelopes, so one that expires leaves the others
  // listed. The comparison is strict: an envelope available at 600,000 ms is listed until 719,999
  // and gone at 720,000, the very moment for which the rewrite below is booked.
  const list = (stream: Stream) => {
    const listed = stream.envelopes
      .filter(({ availableAt }) => clock.now() < availableAt + LISTED_MS)
      .map(({ name, availableAt }) => ({
        envelope_name: name,
        available_at: clock.text(availableAt),
      }));
    live.set(`${nodeOf(stream)}/red_envelopes`, listed.length > 0 ? listed : null);
  };

  // The room where it happened is passed over. Elsewhere the host's language decides the text, not
  // that of the giver.
  const announce = ({ type, by, room, image, text }: News) => {
    const named = [room.host.id];
    const shared = { type, room_id: room.id, user: senderOf(by), named, gift: { image } };
    for (const stream of streams.onAir) {
      if (stream === room) continue;
      announceIn(live, stream, { ...shared, text: wordsFor(readerOf(stream.host), text) });
    }
  };

  events.on('envelope', ({ stream, envelope: { availableAt, cans, giver } }) => {
    list(stream);
    clock.after(availableAt + LISTED_MS - clock.now(), () => list(stream));
    if (cans <= BIG) return;
    announce({
      type: 'redEnvolope_marquee',
      by: giver,
      room: stream,
      image: files.address('/pictures/emoji/red-envelope.webp'),
      text: say(
        `${giver.name} is raffling ${cans} cans in the room of ${stream.host.name}!`,
        `${giver.name} 在 ${stream.host.name} 的直播間發了 ${cans} 個罐頭的紅包！`,
        `${giver.name}님이 ${stream.host.name}님의 방송에서 ${cans}캔 복주머니를 보냈어요!`,
      ),
    });
  });
  events.on('marquee', ({ stream, by, present }) => {
    const host = stream.host.name;
    announce({
      type: 'gift_marquee',
      by,
      room: stream,
      image: files.address(`/pictures/emoji/${present.emoji}.webp`),
      text: say(
        `${by.name} has given ${host} a present: ${present.title.en}!`,
        `${by.name} 送給 ${host} ${present.title.zh}！`,
        `${by.name}님이 ${host}님에게 ${present.title.ko} 선물을 보냈어요!`,
      ),
    });
  });
}
