import type { Socket } from 'socket.io';
import { plain } from '../http/plain';
import { Pace, tooFast } from '../world/Pace';
import type { Refusal } from '../world/Refusal';
import type { Reader } from '../world/words';
import { receive } from './receive';

/** One part of a message: its fields can be read whatever it is, and texts and numbers are made of it by name. */
type Sent = Readonly<Record<string, unknown>>;

/**
 * A device's requests by its socket. The result is the answer; nothing is an answer without content.
 * `disconnect` is what follows when it has gone.
 */
type Handlers = Record<string, (...message: Sent[]) => unknown>;

const pace = new Pace(Date.now);

/**
 * Takes every message of a device. A refused one is answered with the reason, in the form of its channel, which is that of
 * the REST interface unless another one is given.
 */
export function handle(
  socket: Socket,
  reader: Reader,
  handlers: Handlers,
  told: (refusal: Refusal) => unknown = (refusal) => refusal.toldTo(reader),
): void {
  const ask = (event: string, message: readonly unknown[]) =>
    receive(`The event "${event}"`, () => {
      const handler = handlers[event];
      const parts = Array.from({ length: handler?.length ?? 0 }, (_, i) => plain(message[i]) ?? {});
      return handler?.(...(parts as Sent[]));
    });
  // Nothing is passed on, so that no message takes another way.
  socket.use(async ([event, ...message]) => {
    if (!Object.hasOwn(handlers, event)) return;
    const { result, refusal } = pace.keeps(socket)
      ? await ask(event, message)
      : { result: undefined, refusal: tooFast() };
    const answer = message.at(-1);
    if (typeof answer !== 'function') return;
    if (refusal !== undefined) answer(told(refusal));
    else if (result === undefined) answer();
    else answer(result);
  });
  socket.on('disconnect', (reason) => void ask('disconnect', [reason]));
}
