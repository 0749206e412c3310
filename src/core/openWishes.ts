import { ApiClient } from '@/api/ApiClient';
import { Once, type Outcome } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { Unreached } from '@/platform/SpokenError';
import { Constants } from './Constants';
import { createErrand } from './createErrand';
import { createWaiting } from './createWaiting';
import { EventBus } from './EventBus';
import { quietly } from './quietly';
import { forgetAtLogout } from './session/forget';

declare module './EventBus' {
  interface Events {
    /** What the member has read of as not reached was done after all, for so many cans. */
    DoneAfterAll: { cans: number };
    /** Of something that the member has read of as not reached nobody will ever tell whether it was done. */
    NeverAnswered: undefined;
  }
}

/** Something that was asked for, and nobody knows what has come of it: the service could not be asked any more. */
export interface OpenWish {
  /** Its idempotency key. */
  readonly key: string;
  /** What it costs. */
  readonly cans: number;
  /** Whoever asked for it keeps it over an end of the app. */
  readonly isKept?: boolean;
  readonly operation?: unknown;
  /** Where in the app it was asked for, and what it was. */
  readonly place?: string;
  readonly what?: string;
  readonly close: () => Promise<Outcome<unknown> | undefined>;
  /** Shows what has come of it. */
  readonly arrive?: (answer: never) => void;
}

const open = new Set<OpenWish>();
forgetAtLogout(() => open.clear());

/** The system may end the app before there is a connection again. */
const waiting = createWaiting<Pick<OpenWish, 'key' | 'cans'>>(Constants.OPEN_WISHES);

async function askForAll(): Promise<void> {
  // Also those that are added meanwhile.
  for (const wish of open) {
    try {
      const outcome = await wish.close();
      // The member has pressed again meanwhile, and learns of it there.
      if (!openWishes.take(wish) || !outcome) continue;
      quietly(() => wish.arrive?.(outcome.answer as never));
      EventBus.emit('DoneAfterAll', { cans: wish.cans });
    } catch (error) {
      // Then the others can't be asked about either.
      if (error instanceof Unreached) return;
      // A service that refuses to tell never will.
      if (isRefusal(error) && openWishes.take(wish)) EventBus.emit('NeverAnswered');
    }
  }
}

/** What the member was told of as failed must not happen later without a word. */
const asking = createErrand(async () => {
  await askForAll();
  return open.size === 0;
});

export const openWishes = {
  /** The one that was asked for by this operation at this place, or anywhere. */
  find: (operation: unknown, place?: string) =>
    [...open].find((one) => one.operation === operation && (place ?? one.place) === one.place),

  /** It is settled as soon as the service can be reached. */
  keep(wish: OpenWish): void {
    open.add(wish);
    if (!wish.isKept) void waiting.keep({ key: wish.key, cans: wish.cans });
    asking.later();
  },

  /** Whoever takes it settles it. Answers whether it was still open. */
  take(wish: OpenWish): boolean {
    const isOpen = open.delete(wish);
    if (isOpen && !wish.isKept) void waiting.drop(wish.key);
    return isOpen;
  },

  /** Asks what has come of all, until nothing is open. */
  settle: asking.run,

  /** Takes over what an earlier run of the app has left open. */
  async load(): Promise<void> {
    const { closeRequest } = ApiClient.sharedInstance();
    for (const { key, cans } of await waiting.left()) {
      // Which operation it was is forgotten, but the service tells by the key alone.
      const close = () =>
        closeRequest(key, new Once(key).closed()) as Promise<Outcome<unknown> | undefined>;
      openWishes.keep({ key, cans, close });
    }
    await openWishes.settle();
  },
};
