import { randomUUID } from 'node:crypto';
import type { WebSocket } from 'ws';
import { DEEPEST, plain } from '../../http/plain';
import type { Member } from '../../world/Member';
import { Refusal } from '../../world/Refusal';
import { maySay } from '../live/maySay';
import { receive } from '../receive';
import type { Database } from './Database';
import { joinPieces } from './joinPieces';
import { type InstanceName, mayRead, mayWrite } from './rules';
import { type Json, pathOf } from './tree';

interface Request {
  /** Its number, under which it is answered. */
  r: number;
  a: string;
  b: { p: string; d: Json; h?: string; cred: string };
}

type Answer = { s: string; d: Json };

const ok = (d: Json = ''): Answer => ({ s: 'ok', d });
const denied: Answer = { s: 'permission_denied', d: 'Permission denied' };

interface Service {
  readonly instance: InstanceName;
  readonly database: Database;
  /** The address under which the client reached this service; it comes back to the one it is told. */
  readonly host: string;
  readonly memberOf: (idToken: string) => Member | undefined;
  readonly isHost: (member: Member, room: string) => boolean;
  /** Whether the member guards the room's host. */
  readonly isKnight: (member: Member, room: string) => boolean;
  /** Whether a test wants this write to fail. */
  readonly refuses: (path: string) => boolean;
}

/** What an action needs, in the types that it expects. */
function readRequest(sent: unknown): Request {
  const { r, a, b } = Object(sent);
  const { p = '', d = null, h, cred = '' } = Object(b);
  if (pathOf(String(p)).length > DEEPEST) throw new Refusal('This place is too deep.');
  const hash = h === undefined ? undefined : String(h);
  return { r: Number(r), a: String(a), b: { p: String(p), d, h: hash, cred: String(cred) } };
}

function readMessage(text: string): { t?: unknown; d?: unknown } {
  try {
    return Object(plain(JSON.parse(text)));
  } catch {
    throw new Refusal('This message cannot be read.');
  }
}

/** Speaks the realtime database's protocol with one client, until the connection ends. Answers who it is for. */
export function serveDatabase(
  socket: WebSocket,
  { instance, database, host, memberOf, isHost, isKnight, refuses }: Service,
): () => Member | undefined {
  let member: Member | undefined;
  const listening = new Map<string, () => void>();
  /** What the client asked to be written when its connection ends, by place. */
  let lastWrites = new Map<string, Json>();

  const send = (type: 'c' | 'd', data: Json) => socket.send(JSON.stringify({ t: type, d: data }));

  const allowed = (path: string, value: Json) => {
    const by = member;
    if (!by || refuses(path)) return false;
    const before = () => database.read(path);
    return mayWrite(instance, pathOf(path), {
      ...{ by, value, before },
      isHost: (id) => isHost(by, id),
      isKnight: (id) => isKnight(by, id),
      maySay: (id, message) => maySay(database, id, by, message),
    });
  };
  const below = (path: string, children: Json): [path: string, value: Json][] =>
    typeof children === 'object'
      ? Object.entries(children ?? {}).map(([child, value]) => [`${path}/${child}`, value])
      : [];
  const forget = (path: string) => {
    lastWrites = new Map([...lastWrites].filter(([other]) => !`${other}/`.startsWith(`${path}/`)));
  };
  const keep = (writes: [path: string, value: Json][]): Answer => {
    if (!writes.every(([path, value]) => allowed(path, value))) return denied;
    for (const [path, value] of writes) {
      forget(path);
      lastWrites.set(path, value);
    }
    return ok();
  };

  const actions: Record<string, (body: Request['b']) => Answer> = {
    /** Statistics of the client library. */
    s: () => ok(),
    auth: ({ cred }) => {
      member = memberOf(cred);
      return member ? ok({}) : { s: 'invalid_token', d: 'The token has expired.' };
    },
    unauth: () => {
      member = undefined;
      return ok();
    },
    q: ({ p }) => {
      if (!mayRead(instance, pathOf(p), member)) return denied;
      listening.get(p)?.();
      listening.set(
        p,
        database.listen(p, (change) => send('d', change)),
      );
      return ok({});
    },
    n: ({ p }) => {
      listening.get(p)?.();
      listening.delete(p);
      return ok();
    },
    g: ({ p }) => (mayRead(instance, pathOf(p), member) ? ok(database.read(p)) : denied),
    p: ({ p, d, h }) => {
      if (!allowed(p, d)) return denied;
      if (h === undefined) database.set(p, d);
      else if (!database.replace(p, h, d)) return { s: 'datastale', d: '' };
      return ok();
    },
    m: ({ p, d }) => {
      const writes = below(p, d);
      if (!writes.every(([path, value]) => allowed(path, value))) return denied;
      database.update(Object.fromEntries(writes));
      return ok();
    },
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
    const action = Object.hasOwn(actions, a) ? actions[a] : undefined;
    send('d', { r, b: action?.(b) ?? { s: 'error', d: `Unknown action ${a}` } });
  };

  const join = joinPieces();
  socket.on('message', async (data) => {
    const text = join(String(data));
    if (text === undefined) return;
    const { refusal } = await receive('A message to the database', () => answer(text));
    if (refusal) socket.close(1003, refusal);
  });

  socket.on('close', () => {
    for (const stop of listening.values()) stop();
    void receive('The last write', () => database.update(Object.fromEntries(lastWrites)));
  });

  send('c', { t: 'h', d: { ts: database.now(), v: '5', h: host, s: randomUUID() } });
  return () => member;
}
