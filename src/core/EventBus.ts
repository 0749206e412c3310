/**
 * Every event of the app by name, with its payload; `undefined` for an event that carries none.
 * Whoever publishes an event adds it here beside its own code:
 * `declare module '@/core/EventBus' { interface Events { incomingCall: RoomCall } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Events {}

export type EventName = keyof Events;
type Payload<N extends EventName> = [Events[N]] extends [undefined] ? [] : [payload: Events[N]];
type Listener<N extends EventName> = (...payload: Payload<N>) => void;

export interface Subscription {
  remove(): void;
}

export function removeAll(subscriptions: readonly Subscription[]): void {
  for (const subscription of subscriptions) subscription.remove();
}

const listeners = new Map<EventName, Listener<never>[]>();

/** Publishes events to whoever has subscribed, anywhere in the app. Listeners run synchronously. */
export const EventBus = {
  emit<N extends EventName>(name: N, ...payload: Payload<N>): void {
    EventBus.forward(name, ...payload);
  },

  /** `emit` without types, for events from outside the app. */
  forward(name: EventName, ...payload: unknown[]): void {
    for (const listener of [...(listeners.get(name) ?? [])]) {
      try {
        (listener as (...payload: unknown[]) => void)(...payload);
      } catch (error) {
        // One failing listener must not keep the event from the others.
        reportError(error);
      }
    }
  },

  addListener<N extends EventName>(name: N, listener: Listener<N>): Subscription {
    listeners.set(name, [...(listeners.get(name) ?? []), listener]);
    return { remove: () => EventBus.removeListener(name, listener) };
  },

  removeListener<N extends EventName>(name: N, listener: Listener<N>): void {
    const all = listeners.get(name) ?? [];
    const removed = all.indexOf(listener);
    listeners.set(
      name,
      all.filter((_, index) => index !== removed),
    );
  },
};

function reportError(error: unknown) {
  setTimeout(() => {
    throw error;
  });
}
