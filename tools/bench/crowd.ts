/*
 * Puts a service in a process of its own under the load of many simulated members and reports its
 * answer times, errors and memory. Each member is created, joins a live room, opens its
 * connections and then does one deed after another until an end common to all. They add to the
 * same list of times and count of faults. Only failed deeds are counted as faults; an error while
 * a member is being set up rejects the whole measurement.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { io } from 'socket.io-client';
import { plainClient } from '../../backend/realtime/database/plainClient';
import type { Figures, Ground } from './ground';

const MEMBERS = 300;
/** The evening lasts so many times as long as other measurements. */
const EVENING = 5;
/** What lies between an answer and the next thing that a member does. */
const PAUSE_MS = 1_000;

/** What is answered later counts as an error. */
const LONGEST_MS = 20_000;

/** What the answers hold, as far as somebody reads it here. */
interface Answer {
  /**
   * Replies are not checked against this type: what a route leaves out is undefined all the same.
   */
  id: number;
  token: string;
  idToken: string;
  users: { id: number; peep_room_history_id: number }[];
  error?: { message: string };
}

interface Evening {
  /**
   * Rejects when the answer holds an error, when it is not JSON, or when it takes too long.
   */
  readonly ask: (route: string, fields?: Record<string, unknown>) => Promise<Answer>;
  /** A live room, its host, and a conversation with somebody else. */
  readonly stream: number;
  readonly host: number;
  readonly chat: number;
}

/** Members do this by turns. */
const deeds: ((evening: Evening) => Promise<unknown>)[] = [
  ({ ask }) => ask('GET /api/v2/professions/index_paging', { limit: 50 }),
  ({ ask, host }) => ask(`GET /api/professions/${host}`),
  ({ ask, chat }) => ask(`POST /api/rooms/${chat}/message`, { message: 'Did you hear that song?' }),
  ({ ask }) => ask('GET /api/rooms', { type: 'professional' }),
  ({ ask, chat }) => ask('GET /mobileapi/room/histories', { room_id: chat }),
  ({ ask, host, stream }) => {
    const gift = { name: 'rose', other_user_id: host, room_history_id: stream };
    return ask('POST /api/professions/give_present', gift);
  },
  ({ ask }) => ask('GET /api/articles', { limit: 20 }),
  ({ ask }) => ask('GET /api/me'),
];

/** Members with a phone each read, write and listen to live rooms. The service has a process of its own. */
export async function crowd({ seconds }: Pick<Ground, 'seconds'>): Promise<Figures> {
  const service = fork(join(__dirname, 'service.ts'));
  // The first message brings the address, so no request is sent before it is known.
  const [origin] = await once(service, 'message');
  const times: number[] = [];
  let faults = 0;

  const askAs =
    (token = ''): Evening['ask'] =>
    async (route, fields = {}) => {
      const [method = '', path] = route.split(' ');
      const sent = { token, ...fields };
      // `fetch` allows no body with GET, so token and fields go into the address there, and into a
      // JSON body otherwise.
      const isRead = method === 'GET';
      const began = performance.now();
      const reply = await fetch(
        origin + path + (isRead ? `?${new URLSearchParams(sent as never)}` : ''),
        {
          method,
          headers: { 'idempotency-key': `${token} ${began}` },
          body: isRead ? undefined : JSON.stringify(sent),
          signal: AbortSignal.timeout(LONGEST_MS),
        },
      );
      const answer: Answer = await reply.json();
      // Taken after the body has been read. Answers with an error count too, but a request that
      // ran out of time is missing here.
      times.push(performance.now() - began);
      if (answer.error) throw new Error(answer.error.message);
      return answer;
    };

  async function spend(place: number, end: number): Promise<void> {
    const fields = { name: `Guest ${place}`, languages: [1], coin: 1_000_000 };
    // Asked without a token, as the member gets one only with this answer.
    const { id, token } = await askAs()('POST /control/add', { fields });
    const ask = askAs(token);
    const { users } = await ask('GET /api/professions/streamers');
    // Spreads the members over the hosts: with 4 of them, member 6 gets `users[2]`. Without hosts
    // both ids are 0.
    const { id: host = 0, peep_room_history_id: stream = 0 } = users[place % users.length] ?? {};
    const { id: chat } = await ask(`POST /api/professions/${id - 1}/dial`);
    await ask(`POST /api/room_histories/${stream}/listen_histories/join`);
    const { idToken: cred } = await ask(
      'POST /identitytoolkit.googleapis.com/v1/accounts:signInWithCustomToken',
    );
    const room = await plainClient(origin, { instance: 'live', cred });
    const node = `/radio_room/${stream}`;
    await room.ask('q', { p: node, q: { sp: 'messages_v2', sin: false }, t: 1 });
    await room.ask('q', { p: `${node}/messages_v2`, q: { l: 50, vf: 'r' }, t: 2 });
    const socket = io(origin, { query: { token }, transports: ['websocket'], forceNew: true });
    // Starting at the member's place mixes the deeds at any one time: member 9 begins with
    // `deeds[1]`, member 10 with `deeds[2]`.
    for (let turn = place; performance.now() < end; turn += 1) {
      await deeds[turn % deeds.length]?.({ ask, stream, host, chat }).catch(() => (faults += 1));
      // The pause begins after the answer, so a slower service also gets fewer requests, and the
      // number of answers falls.
      await pause(PAUSE_MS);
    }
    socket.disconnect();
    room.close();
  }

  const memory = [await memoryOf(service)];
  // With 60 seconds this is 300 seconds from now. Setting up the members takes its time from the
  // same span.
  const end = performance.now() + EVENING * seconds * 1_000;
  await Promise.all(Array.from({ length: MEMBERS }, (_, place) => spend(place, end)));
  memory.push(await memoryOf(service));
  // The members have closed their connections by now, so the last figure shows what the service
  // still holds without them.
  await pause(seconds * 1_000);
  memory.push(await memoryOf(service));
  service.disconnect();
  // Of 200 sorted times this takes the one at index 190. Without any times it is 0.
  const slowest = times.sort((a, b) => a - b)[Math.floor(0.95 * times.length)] ?? 0;
  return {
    answers: times.length,
    errors: faults,
    '95 of 100 answers within': `${Math.round(slowest)} ms`,
    'memory of the service before, after, and when all have rested': memory.join(', '),
  };
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** In megabytes. */
async function memoryOf(service: ChildProcess): Promise<number> {
  // The next message is taken for the answer, whatever it is, so two of these questions must not
  // overlap.
  service.send('');
  const [bytes] = await once(service, 'message');
  return Math.round(bytes / 1024 ** 2);
}
