import { ApiClient } from '@/api/ApiClient';
import type { Outcome } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { createErrand } from './createErrand';
import { EventBus } from './EventBus';
import { setAsyncStorageItem } from './keep';
import { quietly } from './quietly';
import { forgetAtLogout } from './session/forget';

declare module './EventBus' {
  interface Events {
    /** What the member has read of as not reached was done after all, for so many cans. */
    DoneAfterAll: { cans: number };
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
const store = () =>
  setAsyncStorageItem(
    Constants.OPEN_WISHES,
    [...open].filter(({ isKept }) => !isKept).map(({ key, cans }) => ({ key, cans })),
  );

async function askForAll(): Promise<void> {
  // Also those that are added meanwhile.
  for (const wish of open) {
    // A service that refuses to tell never will.
    const outcome = await wish.close().catch((error) => {
      if (!isRefusal(error)) throw error;
    });
    // The member has pressed again meanwhile, and learns of it there.
    if (!openWishes.take(wish) || !outcome) continue;
    quietly(() => wish.arrive?.(outcome.answer as never));
    EventBus.emit('DoneAfterAll', { cans: wish.cans });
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
    void store();
    asking.later();
  },

  /** Whoever takes it settles it. Answers whether it was still open. */
  take(wish: OpenWish): boolean {
    const isOpen = open.delete(wish);
    if (isOpen) void store();
    return isOpen;
  },

  /** Asks what has come of all, until nothing is open. */
  settle: asking.run,

  /** Takes over what an earlier run of the app has left open. */
  async load(): Promise<void> {
    const left: { key: string; cans: number }[] = JSON.parse(
      (await storage.get(Constants.OPEN_WISHES)) ?? '[]',
    );
    const known = new Set([...open].map(({ key }) => key));
    for (const { key, cans } of left) {
      if (known.has(key)) continue;
      const close = async () => {
        const { done, answer } = await ApiClient.sharedInstance().closeRequest(key);
        return done ? { answer } : undefined;
      };
      open.add({ key, cans, close });
    }
    await openWishes.settle();
  },
};
