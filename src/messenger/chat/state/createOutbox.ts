import { ApiClient } from '@/api/ApiClient';
import { knowsKeys } from '@/api/keyHeader';
import { retryUntilAnswered } from '@/api/retry';
import { isRefusal } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import { settings } from '@/core/settings';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import type { ChatRoom } from '../ChatRoom';
import { keepEntry, waitingEntries } from '../waitingEntries';
import type { ChatMessage } from './ChatMessage';
import type { ChatHistory } from './createHistory';
import { unsentOf } from './messages';

type Change = Partial<ChatMessage>;

export interface Delivery {
  /** Updates the entry, for example with the progress of its upload. */
  change: (fields: Change) => void;
  /** The member has taken the entry back. */
  isCancelled: () => boolean;
}

interface Post {
  /** Brings an entry to the server, and answers what has changed of it. It may be called again. */
  ship: (entry: ChatMessage, delivery: Delivery) => Promise<Change>;
  /** `isNewest`: nothing was written after it. */
  onSent: (entry: ChatMessage, isNewest: boolean) => void;
  /** Unsent entries are not kept for the next run of the app: there is no way back into the conversation. */
  isFleeting?: boolean;
}

interface Parcel {
  cancelled: Promise<Change>;
  cancel: () => void;
}

const TOO_LARGE = 413;
const taken = { sending: undefined, isOut: undefined, progress: undefined, file: undefined };

/**
 * Sends the entries of this device one after the other, in the order of writing: texts, stickers, voices and pictures
 * alike. After a broken connection nobody knows whether the entry has arrived. The history names its key if it has;
 * otherwise it is sent again with the same key, so that it arrives, and is paid, once.
 */
export function createOutbox(
  room: ChatRoom,
  history: ChatHistory,
  { ship, onSent, isFleeting }: Post,
) {
  const parcels = new Map<string, Parcel>();
  let isRunning = false;

  const rowOf = (key: string) => history.get().rows.find(({ _id }) => _id === key);
  /** Refused entries wait for the member, not for the connection. */
  const waiting = () =>
    unsentOf(history.get().rows).findLast(({ sending, isOut }) => sending === 'pending' || isOut);

  function keep(key: string): void {
    const row = rowOf(key);
    if (row && !isFleeting) keepEntry(room, row);
  }
  /** From now on the entry waits for the member. */
  function giveBack(key: string, refusal: string, isHopeless?: boolean): void {
    history.changeRow(key, { sending: 'failed', isOut: undefined, refusal, isHopeless });
    keep(key);
  }

  /** Parcels without an unsent entry have arrived, or were taken back. The server has just taken `answered`. */
  function settle(answered?: string): void {
    const newest = history.get().rows.find(({ sending }) => !sending);
    for (const key of parcels.keys()) {
      const row = rowOf(key);
      if (row?.sending) continue;
      parcels.delete(key);
      void waitingEntries.drop(key);
      if (row) onSent(row, row === newest || key === answered);
    }
  }

  /** Answers whether the server has replied. */
  async function attempt(entry: ChatMessage, { cancelled }: Parcel): Promise<boolean> {
    const { _id: key } = entry;
    const change = (fields: Change) => history.changeRow(key, fields);
    change({ sending: 'pending', isOut: true });
    try {
      const delivery = ship(entry, { change, isCancelled: () => !rowOf(key) });
      const sent = await Promise.race([delivery, cancelled]);
      if (rowOf(key)?.sending) change({ createdAt: new Date(serviceNow()), ...sent, ...taken });
      settle(key);
    } catch (error) {
      if (!isRefusal(error)) return false;
      giveBack(key, error.message, error.code === TOO_LARGE);
    }
    return true;
  }

  /** Answers whether the next one may go: the order is kept when the connection breaks. */
  async function bring({ _id: key, isOut }: ChatMessage): Promise<boolean> {
    const isKnown = !isOut || (await history.renew());
    const [entry, parcel] = [rowOf(key), parcels.get(key)];
    if (!parcel || !entry?.sending) return true;
    if (isOut && isKnown && !knowsKeys(settings)) {
      giveBack(key, Strings.maybeDone);
      return true;
    }
    if ((isKnown && (await attempt(entry, parcel))) || !isOut) return true;
    history.changeRow(key, { sending: 'failed' });
    return false;
  }

  return {
    /** Sends all waiting entries, the oldest first. Answers whether none is held back. */
    async run(): Promise<boolean> {
      settle();
      // The first page may have what an earlier run of the app has sent, and tells what the conversation costs.
      if (isRunning || history.get().status !== 'ready') return true;
      isRunning = true;
      let mayGoOn = true;
      for (let next = waiting(); next && mayGoOn; next = waiting()) {
        mayGoOn = await bring(next);
        settle();
      }
      isRunning = false;
      return mayGoOn;
    },

    /** Takes care of an entry that is already in the list. */
    put(key: string): void {
      let cancel = () => {};
      const cancelled = new Promise<Change>((resolve) => {
        cancel = () => resolve({});
      });
      parcels.set(key, { cancelled, cancel });
      keep(key);
    },

    /** The member wants it sent all the same. */
    retry(key: string): void {
      // It may have arrived as the member pressed.
      if (!rowOf(key)?.sending) return;
      history.changeRow(key, { sending: 'pending', refusal: undefined });
      keep(key);
    },

    /** If it is on its way, the service is asked not to take it. Where that is too late, it is shown again. */
    cancel(key: string): void {
      const isOut = rowOf(key)?.isOut;
      history.change((rows) => rows.filter(({ _id }) => _id !== key));
      parcels.get(key)?.cancel();
      settle();
      if (!isOut) return;
      const recall = () => ApiClient.sharedInstance().closeRequest(key);
      quietly(() => retryUntilAnswered(recall).finally(history.renew));
    },

    hasMail: () => parcels.size > 0,
  };
}
