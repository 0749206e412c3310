/*
 * Opens a bare WebSocket to one database, waits for the greeting that holds the session's id,
 * signs in, and returns a function that sends a request and waits for its answer. Requests are
 * numbered, and an answer finds its caller by that number.
 */
import { WebSocket } from 'ws';

interface Answer {
  s: string;
  d: unknown;
}

/** A device that speaks with a database without the client's library, for tests of what that never does. */
export async function plainClient(
  origin: string,
  { instance, cred, last = '' }: { instance: string; cred: string; last?: string },
) {
  // Replacing `http` also turns `https` into `wss`.
  const address = `${origin.replace('http', 'ws')}/.ws?ns=${instance}&ls=${last}`;
  const socket = new WebSocket(address);
  const waiting = new Map<number, (answer: Answer) => void>();
  let requests = 0;
  const ask = (a: string, b: object) =>
    new Promise<Answer>((answer) => {
      requests += 1;
      waiting.set(requests, answer);
      socket.send(JSON.stringify({ t: 'd', d: { r: requests, a, b } }));
    });
  const session = await new Promise<string>((begin) =>
    socket.on('message', (text) => {
      const { t, d } = JSON.parse(String(text));
      if (t === 'c') begin(d.d.s);
      else waiting.get(d.r)?.(d.b);
    }),
  );
  await ask('auth', { cred });
  // `terminate` drops the connection without a closing handshake, much like a lost network.
  return { session, ask, close: () => socket.terminate() };
}
