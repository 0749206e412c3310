/*
 * Runs one of two loops for each live stream. In a resident's room `chat` writes a line every ten
 * seconds while a real member listens; in a member's room `visit` sends up to three residents, as
 * long as no real member is there. Both draw on `guestsFor`, asked anew each time, so blocks and
 * new streams count at once. All timers run on the world's clock, and what is said goes through
 * `say`, which is silent while `residentsTalk` is off.
 */
import type { Database } from '../../realtime/database/Database';
import { follow, type Message, nodeOf, sayIn, seatOf } from '../../realtime/live/rooms';
import { roomTalk } from '../../seed/written/roomTalk';
import type { Member } from '../../world/Member';
import { mayMeet } from '../../world/meeting';
import { bullets } from '../../world/prices';
import { isListening, type Stream } from '../../world/Streams';
import type { World } from '../../world/World';

const PAUSE_MS = 10_000;
/** How long a host waits alone before a guest comes. */
const ALONE_MS = 20_000;
const GUESTS = 3;
/** One in so many lines flies through the room. */
const FLYING = 6;

/**
 * Nobody is alone in a live room: residents write in the rooms of others as long as a member listens, and look in on a
 * member who hosts one without guests.
 */
export function keepCompany(world: World, live: Database): void {
  const { clock, files, residents, streams } = world;
  const picture = (name: string) => files.address(`/pictures/decoration/${name}.webp`);
  /** The guests' decorations, in turn. */
  const looks = [
    {},
    { background: '#0F6674' },
    { user_badges: [picture('medal-owl')] },
    {
      border: {
        color: ['#FFA3C7', '#C3A3FF'],
        corner_images: {
          top_right: picture('corner-blossom'),
          bottom_left: picture('corner-heart'),
        },
      },
    },
  ];

  const say = (stream: Stream, guest: Member, message: Message) => {
    // By id, so a guest keeps the same look: id 6 has 6 % 4 = 2, the medal.
    const user = looks[guest.id % looks.length];
    if (world.residentsTalk) sayIn(live, stream, guest, { ...message, user });
  };
  // Residents in the audience do not count as listeners.
  const hears = ({ audience }: Stream) =>
    [...audience.values()].some((member) => !residents.has(member));
  const languageOf = ({ host }: Stream) => host.favor_languages[0] ?? 1;
  const guestsFor = (stream: Stream) =>
    [...residents].filter(
      (one) =>
        !streams.of(one) &&
        one.languages.includes(languageOf(stream)) &&
        mayMeet(world, stream.host, one),
    );
  const line = (stream: Stream, turn: number) => {
    const lines = roomTalk[languageOf(stream)] ?? roomTalk[1] ?? [];
    return lines[turn % lines.length] ?? '';
  };

  const chat = (stream: Stream) => {
    let turn = 0;
    const go = () => {
      if (stream.endedAt) return;
      // Set before the checks below, so the loop outlasts times when nobody listens and stops only
      // with the stream.
      clock.after(PAUSE_MS, go);
      const guests = guestsFor(stream);
      const guest = guests[turn % guests.length];
      if (!guest || !hears(stream)) return;
      // Counts written lines, not pauses, so a silent time skips no line of the talk.
      turn += 1;
      const text = line(stream, turn);
      const { colours, ...bullet } = bullets[turn % 2] ?? { colours: [] };
      const flies = turn % FLYING === 0;
      say(
        stream,
        guest,
        flies
          ? { ...bullet, type: 'BulletComment', message: text, background_color: colours }
          : { type: 'message', text },
      );
    };
    clock.after(PAUSE_MS, go);
  };

  const arrive = (stream: Stream, guest: Member, turn: number) => {
    // Has to come first, since `isHere` asks whether the guest is in the audience.
    streams.join(stream, guest);
    const node = nodeOf(stream);
    // The host may have blocked them by then.
    const isHere = () => !stream.endedAt && isListening(stream, guest);
    say(stream, guest, { type: 'join' });
    clock.after(PAUSE_MS / 2, () => {
      if (isHere()) say(stream, guest, { type: 'message', text: line(stream, turn) });
    });
    // Only the first guest goes on to ask for a seat.
    if (turn > 0) return;
    clock.after(PAUSE_MS, () => {
      const seat = `${node}/on_air/${guest.id}`;
      if (!isHere() || !live.read(`${node}/on_air_feature`)) return;
      live.set(seat, { ...seatOf(guest), type: 'raise_hand', timestamp: clock.now() });
      // Waits for the host to grant the seat, then takes the microphone a second later and stops
      // following. The rest of the entry is kept as the host left it.
      const stop = follow(live, stream, `on_air/${guest.id}/type`, () => {
        const entry = Object(live.read(seat));
        if (entry.type !== 'get_ticket') return;
        clock.after(PAUSE_MS / 10, () => {
          stop();
          live.set(seat, { ...entry, type: 'on_mic' });
        });
      });
    });
  };
  // Guests come at 20, 40 and 60 seconds. Unlike `chat`, this loop ends for good once a real
  // member is found listening.
  const visit = (stream: Stream) => {
    let turn = 0;
    const go = () => {
      // A host with real guests needs no others.
      if (stream.endedAt || hears(stream) || turn === GUESTS || !world.residentsTalk) return;
      // Starting from the stream's id lets rooms differ: with five guests, stream 8 takes places
      // 3, 4 and 0. An empty list gives NaN and so no guest, but the turn still counts.
      const guest = guestsFor(stream)[(stream.id + turn) % guestsFor(stream).length];
      if (guest) arrive(stream, guest, turn);
      turn += 1;
      clock.after(ALONE_MS, go);
    };
    clock.after(ALONE_MS, go);
  };

  streams.each((stream) => (residents.has(stream.host) ? chat : visit)(stream));
}
