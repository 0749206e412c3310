/*
 * Makes residents who host a live room react to what their guests do there. For each such room,
 * one listener answers new messages and another turns raised hands into places to speak, both
 * after a short delay on the world's clock. Because the room can change during the delay, its
 * state is checked again when the timer fires. The two functions at the top give a member's public
 * fields in the form that messages and seats need.
 */
import { answerTo, languageOf, smallTalk } from '../../seed/smallTalk';
import type { Member } from '../../world/Member';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Change, Database } from '../database/Database';

interface Message {
  type?: string;
  text?: string;
  user?: { id?: unknown; name?: string };
}

const THINKING_MS = 2_000;
const GRANTING_MS = 3_000;

/** A member as the messages of live rooms name their sender. */
export const senderOf = ({ id, name, gender, picture, vip_badge_level, g_level }: Member) => ({
  id,
  name,
  gender,
  avatar: picture?.thumb.url,
  vipBadgeLevel: vip_badge_level,
  gLevel: g_level,
});

/** The same on a seat. */
export const seatOf = ({ id, name, gender, picture, vip_badge_level, g_level }: Member) => ({
  id,
  username: name,
  gender,
  avatar: picture?.thumb.url,
  vipBadgeLevel: vip_badge_level,
  gLevel: g_level,
});

/** What a host says to a guest's message; to most kinds nothing. */
function answer(
  { type, text = '', user }: Message,
  host: Member,
  turn: number,
): string | undefined {
  // The language comes from the guest's text, or from the host's name if there is no text; a
  // language without small talk falls back to entry 1.
  const talk = smallTalk[languageOf(text || (host.name ?? ''))] ?? smallTalk[1];
  if (type === 'join') return `👋 ${user?.name ?? ''}`;
  if (type === 'gift') return '💖';
  return type === 'message' && talk ? answerTo(text, talk, turn) : undefined;
}

/** Residents who host a live room greet their guests and talk with them. */
export function hostRooms(world: World, live: Database): void {
  const { clock, events, residents, streams } = world;

  const host = (stream: Stream) => {
    const messages = `radio_room/${stream.id}/messages_v2`;
    let turn = 0;
    const say = (text: string) => {
      const time = clock.now();
      const messageUUID = `${stream.host.id}-${time}`;
      const user = senderOf(stream.host);
      const message = { type: 'message', room_id: stream.id, text, user, messageUUID };
      // Checked when the answer is due, not when it is planned, since the room may have ended in
      // the two seconds between.
      if (!stream.endedAt && world.residentsTalk) live.set(`${messages}/${time}-0`, message);
    };
    live.listen(messages, ({ a, b }: Change) => {
      if (a !== 'm') return;
      for (const message of Object.values(Object(b.d)) as Message[]) {
        // What the host says lands in the same list. Without this check hosts would answer
        // themselves. Number() lets an id written as a string match, too.
        if (Number(message?.user?.id) === stream.host.id) continue;
        turn += 1;
        const text = answer(message ?? {}, stream.host, turn);
        if (text) clock.after(THINKING_MS, () => say(text));
      }
    });
  };
  /** Whoever wants to speak is let in after a moment. */
  const grantSeats = (stream: Stream) => {
    const seats = `radio_room/${stream.id}/on_air`;
    live.listen(seats, () => {
      // Any change to the seats goes through the whole list again, so one raised hand can start
      // several timers.
      for (const [id, entry] of Object.entries(Object(live.read(seats)))) {
        const member = world.members.withId(id);
        if (!member || Object(entry).type !== 'raise_hand') continue;
        clock.after(GRANTING_MS, () => {
          // The first timer changes the type to get_ticket, so later ones for the same hand stop
          // here, as do those of guests who have lowered it.
          const now = Object(live.read(`${seats}/${id}`));
          if (now.type !== 'raise_hand' || stream.endedAt) return;
          stream.speakers.add(member);
          live.set(`${seats}/${id}`, { ...now, type: 'get_ticket', timestamp: clock.now() });
        });
      }
    });
  };
  const begin = (stream: Stream) => {
    if (!residents.has(stream.host)) return;
    host(stream);
    grantSeats(stream);
  };
  streams.onAir.forEach(begin);
  // The event also tells of rooms that close; onAir is false then.
  events.on('stream', ({ stream, onAir }) => onAir && begin(stream));
}
