/*
 * Gives each live room hosted by a resident two listeners: one on the messages, which the host
 * answers, and one on the seats, which grants raised hands. Both react after a pause and look at
 * the current state again before they write. Rooms of other hosts are left alone.
 */
import type { Database } from '../../realtime/database/Database';
import { follow, type Heard, hearIn, nodeOf, sayIn } from '../../realtime/live/rooms';
import { answerTo, languageOf, smallTalk } from '../../seed/written/smallTalk';
import type { Member } from '../../world/Member';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';

const THINKING_MS = 2_000;
const GRANTING_MS = 3_000;

/** A host's answer to a guest's message; to most kinds none. */
function answer({ type, text = '', user }: Heard, host: Member, turn: number): string | undefined {
  // A message without text, such as a join, is judged by the host's name instead.
  const talk = smallTalk[languageOf(text || (host.name ?? ''))] ?? smallTalk[1];
  if (type === 'join') return `👋 ${user?.name ?? ''}`;
  if (type === 'gift') return '💖';
  return type === 'message' && talk ? answerTo(text, talk, turn) : undefined;
}

/** Residents who host a live room greet their guests, talk with them and let them speak. */
export function hostRooms(world: World, live: Database): void {
  const { clock, members, residents, streams } = world;

  const talk = (stream: Stream) => {
    let turn = 0;
    hearIn(live, stream, (message) => {
      // The host's answers are messages too; without this the host would go on answering itself.
      if (Number(message.user?.id) === stream.host.id) return;
      turn += 1;
      const text = answer(message, stream.host, turn);
      if (!text) return;
      clock.after(THINKING_MS, () => {
        if (world.residentsTalk) sayIn(live, stream, stream.host, { type: 'message', text });
      });
    });
  };
  /** Guests who want to speak are let in after a moment. */
  const grantSeats = (stream: Stream) => {
    const seats = `${nodeOf(stream)}/on_air`;
    follow(live, stream, 'on_air', () => {
      // A change of one seat goes through all of them, so the same hand can start several timers.
      for (const [id, entry] of Object.entries(Object(live.read(seats)))) {
        const member = members.withId(id);
        if (!member || Object(entry).type !== 'raise_hand') continue;
        clock.after(GRANTING_MS, () => {
          const now = Object(live.read(`${seats}/${id}`));
          // The hand may be down again, or granted by an earlier timer, which has changed the
          // type; then nothing is written twice.
          if (now.type !== 'raise_hand' || stream.endedAt) return;
          stream.speakers.add(member);
          live.set(`${seats}/${id}`, { ...now, type: 'get_ticket', timestamp: clock.now() });
        });
      }
    });
  };
  streams.each((stream) => {
    if (!residents.has(stream.host)) return;
    talk(stream);
    grantSeats(stream);
  });
}
