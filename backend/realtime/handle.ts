import type { Socket } from 'socket.io';
import { Refusal } from '../world/Refusal';

type Fields = Record<string, unknown>;
type Answer = (...reply: unknown[]) => void;

/** What a device may ask by its socket. The result is the answer; nothing is an answer without content. */
export type Handlers = Record<string, (fields: Fields) => unknown>;

/** Answers a device's events. A refused one is answered with the reason, as by the REST interface. */
export function handle(socket: Socket, handlers: Handlers): void {
  for (const [event, handler] of Object.entries(handlers)) {
    socket.on(event, (fields: unknown, answer?: Answer) => {
      const reply = (...content: unknown[]) => typeof answer === 'function' && answer(...content);
      try {
        const result = handler(Object(fields));
        if (result === undefined) reply();
        else reply(result);
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        reply({ error: { message: error.message } });
      }
    });
  }
}
