import type { Duplex } from 'node:stream';
import type { WebSocket } from 'ws';
import { DEEPEST, plain } from '../../http/plain';
import { turns } from '../../http/Turns';
import { allowed } from '../../world/allowed';
import { keepNewest } from '../../world/keepNewest';
import type { Member } from '../../world/Member';
import { isBanned } from '../../world/meeting';
import { unreadable } from '../../world/refusals';
import { Shares } from '../../world/Shares';
import type { World } from '../../world/World';
import { receive } from '../receive';
import type { Change, Database } from './Database';
import { joinPieces } from './joinPieces';
import { Outbox } from './Outbox';
import { attend, type InstanceName, mayRead, taken } from './rules';
import { type Json, pathOf } from './tree';
import { type Query, readQuery } from './windowOf';

interface Request {
  /** Its number, under which it is answered. */
  r: number;
  a: string;
  b: {
    p: string;
    d: Json;
    h?: string;
    cred: string;
    /** Of the children that a listener wants, unless it wants all, and the number by which it knows them. */
    q?: Query;
    t?: number;
  };
}

type Answer = { s: string; d: Json };

/** Devices leave only whether their member is there, in every live room that they have opened. */
const MOST_LAST_WRITES = 20;

const ok = (d: Json = ''): Answer => ({ s: 'ok', d });
const denied: Answer = { s: 'permission_denied', d: 'Permission denied' };

const listeners = new Shares(allowed.listeners);

/** So many messages of a device may wait before it has to. */
const FEW = 20;

interface Service {
  readonly instance: InstanceName;
  readonly database: Database;
  /** The address under which the client reached this service; it comes back to the one it is told. */
  readonly host: string;
  /** The name of this connection, which the client tells with the next one. */
  readonly session: string;
  /** The device's network address, and what carries the socket from there. */
  readonly from: string;
  readonly connection: Duplex;
  readonly world: World;
  /** Whether a test wants this write to fail. */
  readonly refuses: (path: string) => boolean;
}

/** The fields of an action, in the types that it expects. */
function readRequest(sent: unknown): Request {
  const { r, a, b } = Object(sent);
  const { p = '', d = null, h, cred = '', q, t } = Object(b);
  if (pathOf(String(p)).length > DEEPEST) throw unreadable();
  const hash = h === undefined ? undefined : String(h);
  const window = t === undefined ? {} : { q: readQuery(q), t: Number(t) };
  return {
    r: Number(r),
    a: String(a),
    b: { p: String(p), d, h: hash, cred: String(cred), ...window },
  };
}

function readMessage(text: string): { t?: unknown; d?: unknown } {
  try {
    return Object(plain(JSON.parse(text)));
  } catch {
    throw unreadable();
  }
}

interface Listening {
  readonly p: string;
  /** The same, however the device has written it. */
  readonly place: string;
  readonly t?: number;
  readonly q?: Query;
  stop(): void;
}

/** Speaks the realtime database's protocol with one client, until the connection ends. */
export function serveDatabase(
  socket: WebSocket,
  { instance, database, host, session, from, connection, world, refuses }: Service,
) {
  let member: Member | undefined;
  const listening = new Map<string, Listening>();
  /** The writes that the client wants when its connection ends, with their members, by place. */
  let lastWrites = new Map<string, { by?: Member; value: Json }>();

  /** Whose time it takes to serve the device. */
  const sender = () => member ?? `database ${from}`;
  const outbox = new Outbox(socket, connection, from, sender);
  const send = (type: 'c' | 'd', data: Json) => outbox.add({ t: type, d: data });

  /** The value to write there for the member; nothing when they may not. */
  const judge = (path: string, value: Json, by = member): Json | undefined =>
    by && world.members.has(by) && !isBanned(by) && world.pace.keeps(by) && !refuses(path)
      ? taken(instance, pathOf(path), {
          world,
          live: database,
          by,
          value,
          before: database.read(path),
        })
      : undefined;
  const write = (sent: [path: string, value: Json][]): Answer => {
    const writes = sent.map(([path, value]) => [path, judge(path, value)] as const);
    if (writes.some(([, value]) => value === undefined)) return denied;
    database.update(Object.fromEntries(writes));
    return ok();
  };
  const below = (path: string, children: Json): [path: string, value: Json][] =>
    typeof children === 'object'
      ? Object.entries(children ?? {}).map(([child, value]) => [`${path}/${child}`, value])
      : [];
  const forget = (path: string) => {
    lastWrites = new Map([...lastWrites].filter(([other]) => !`${other}/`.startsWith(`${path}/`)));
  };
  const keep = (writes: [path: string, value: Json][]): Answer => {
    if (writes.some(([path, value]) => judge(path, value) === undefined)) return denied;
    for (const [path, value] of writes) {
      forget(path);
      lastWrites.set(path, { by: member, value });
    }
    keepNewest(lastWrites, MOST_LAST_WRITES);
    return ok();
  };

  const nameOf = (path: string, tag?: number) => `${path} ${tag ?? ''}`;
  const stopListening = (path: string, tag?: number) => {
    listening.get(nameOf(path, tag))?.stop();
    if (listening.delete(nameOf(path, tag))) listeners.add(from, -1);
  };
  const isOpen = (path: string, query?: Query) =>
    mayRead(instance, pathOf(path), { world, by: member, query });
  /** Ends the listeners that the member may not have any more. */
  const review = () => {
    for (const { p, t, q } of listening.values()) {
      if (isOpen(p, q)) continue;
      stopListening(p, t);
      send('d', { a: 'c', b: { p, q: q && [q] } });
    }
  };

  const actions: Record<string, (body: Request['b']) => Answer> = {
    /** Statistics of the client library. */
    s: () => ok(),
    auth: ({ cred }) => {
      member = world.members.withId(world.idTokens.read(cred));
      return member ? ok({}) : { s: 'invalid_token', d: 'The token has expired.' };
    },
    unauth: () => {
      member = undefined;
      return ok();
    },
    q: ({ p, q, t }) => {
      if (!isOpen(p, q)) return denied;
      const place = pathOf(p).join('/');
      const toThis = [...listening.values()].filter((one) => one.place === place);
      const isNew = !listening.has(nameOf(p, t));
      const isTooMuch =
        listeners.isTooMuch(from, listening.size + 1) || toThis.length >= allowed.listenersToOne;
      if (isNew && isTooMuch) return denied;
      const tell = ({ a, b }: Change) => send('d', { a, b: { ...b, t } });
      stopListening(p, t);
      const stops = [database.listen(p, tell, q), attend(instance, pathOf(p), world, member)];
      const stop = () => {
        for (const one of stops) one();
      };
      listening.set(nameOf(p, t), { p, place, t, q, stop });
      listeners.add(from, 1);
      return ok({});
    },
    n: ({ p, t }) => {
      stopListening(p, t);
      return ok();
    },
    g: ({ p }) => (isOpen(p) ? ok(database.read(p)) : denied),
    p: ({ p, d, h }) =>
      h === undefined || h === database.hash(p) ? write([[p, d]]) : { s: 'datastale', d: '' },
    m: ({ p, d }) => write(below(p, d)),
    o: ({ p, d }) => keep([[p, d]]),
    om: ({ p, d }) => keep(below(p, d)),
    oc: ({ p }) => {
      forget(p);
      return ok();
    },
  };

  const answer = (text: string) => {
    const { t, d } = readMessage(text);
    if (t === 'c') return send('c', { t: 'o', d: null });
    const { r, a, b } = readRequest(d);
    // Only what a device wanted to change still counts when it has gone.
    if (socket.readyState !== socket.OPEN && (a === 'g' || a === 'q')) return;
    const action = Object.hasOwn(actions, a) ? actions[a] : undefined;
    send('d', { r, b: action?.(b) ?? { s: 'error', d: `Unknown action ${a}` } });
    // After the answer: a client whose token was too old comes back with a new one, and wants to listen on.
    if (a === 'auth' || a === 'unauth') review();
  };

  const join = joinPieces();
  let waiting = 0;
  /** The latest message is answered. */
  let answered = Promise.resolve();
  async function answerInTurn(text: string): Promise<void> {
    const { refusal } = await receive('A message to the database', async () => {
      await turns.take(sender());
      answer(text);
    });
    if (refusal) socket.close(1003, refusal.message);
    waiting -= 1;
    if (waiting === 0 && socket.isPaused) socket.resume();
  }
  socket.on('message', (data) => {
    const text = join(String(data));
    if (text === undefined) return;
    waiting += 1;
    if (waiting > FEW) socket.pause();
    answered = answered.then(() => answerInTurn(text));
  });

  const end = () => {
    for (const { p, t } of listening.values()) stopListening(p, t);
    // The member's rights may have changed.
    void receive('The last write', () => {
      for (const [path, { by, value }] of lastWrites) {
        const left = judge(path, value, by);
        if (left !== undefined) database.set(path, left);
      }
    });
  };
  // What the device has said before comes first.
  socket.on('close', () => void answered.then(end));

  send('c', { t: 'h', d: { ts: database.now(), v: '5', h: host, s: session } });
  return { owner: () => member, review };
}
