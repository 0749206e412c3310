import { isRefusal } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import { serviceNow } from '@/core/time/serviceClock';
import type { ChatMessage } from './ChatMessage';
import type { ChatHistory } from './createHistory';
import { unsentOf } from './messages';

export interface Delivery {
  /** Updates the entry, for example with the progress of its upload. */
  change: (fields: Partial<ChatMessage>) => void;
  /** The member has taken the entry back. */
  isCancelled: () => boolean;
}

/** An entry to send, and how it reaches the server. */
export interface Shipment {
  content: Pick<ChatMessage, 'kind'> & Partial<ChatMessage>;
  /** The answer has the changed fields of the entry. It may be called again. */
  deliver: (delivery: Delivery) => Promise<Partial<ChatMessage>>;
  /** Frees its file at the end. */
  release?: () => void;
}

interface Parcel extends Shipment {
  cancelled: Promise<Partial<ChatMessage>>;
  cancel: () => void;
}

const TOO_LARGE = 413;
const taken = { sending: undefined, isOut: undefined, progress: undefined };

/**
 * Sends the entries of this device one after the other, in the order of writing: texts, stickers, voices and pictures
 * alike. After a broken connection the entry may have arrived or not. Then the history is loaded first, so that nothing
 * is sent, or paid, twice.
 */
export function createOutbox(history: ChatHistory, onSent: (message: ChatMessage) => void) {
  const parcels = new Map<string, Parcel>();
  let isRunning = false;

  const rowOf = (key: string) => history.get().rows.find(({ _id }) => _id === key);
  /** Refused entries wait for the member, not for the connection. */
  const waiting = () =>
    unsentOf(history.get().rows).findLast(({ sending, isOut }) => sending === 'pending' || isOut);

  /** Parcels without an unsent entry have arrived, or were taken back. */
  function settle(): void {
    for (const [key, { release }] of parcels) {
      const row = rowOf(key);
      if (row?.sending) continue;
      parcels.delete(key);
      release?.();
      if (row) onSent(row);
    }
  }

  /** Answers whether the server has replied. */
  async function attempt(key: string, { deliver, cancelled }: Parcel): Promise<boolean> {
    const change = (fields: Partial<ChatMessage>) => history.changeRow(key, fields);
    change({ sending: 'pending', isOut: true });
    try {
      const delivery = deliver({ change, isCancelled: () => !rowOf(key) });
      const sent = await Promise.race([delivery, cancelled]);
      // An entry taken back too late is shown again.
      if (!rowOf(key)) quietly(() => delivery.then(history.renew));
      if (rowOf(key)?.sending) change({ createdAt: new Date(serviceNow()), ...sent, ...taken });
    } catch (error) {
      if (!isRefusal(error)) return false;
      const { message: refusal, code } = error;
      change({ sending: 'failed', isOut: undefined, refusal, isHopeless: code === TOO_LARGE });
    }
    return true;
  }

  /** Answers whether the next one may go: the order is kept when the connection breaks. */
  async function bring({ _id: key, isOut }: ChatMessage): Promise<boolean> {
    const isKnown = !isOut || (await history.renew());
    const parcel = parcels.get(key);
    if (!parcel || !rowOf(key)?.sending) return true;
    if ((isKnown && (await attempt(key, parcel))) || !isOut) return true;
    history.changeRow(key, { sending: 'failed' });
    return false;
  }

  /** Sends all waiting entries, the oldest first. Answers whether none is held back. */
  async function run(): Promise<boolean> {
    settle();
    // Only after the first page can new entries be told from old.
    if (isRunning || history.get().status !== 'ready') return true;
    isRunning = true;
    let mayGoOn = true;
    for (let next = waiting(); next && mayGoOn; next = waiting()) {
      mayGoOn = await bring(next);
      settle();
    }
    isRunning = false;
    return mayGoOn;
  }

  return {
    run,

    /** Sends an entry that is already in the list. */
    put(message: ChatMessage, shipment: Shipment): void {
      let cancel = () => {};
      const cancelled = new Promise<Partial<ChatMessage>>((resolve) => {
        cancel = () => resolve({});
      });
      parcels.set(message._id, { ...shipment, cancelled, cancel });
    },

    /** Doesn't stop an entry that is already on its way. */
    cancel(key: string): void {
      history.change((rows) => rows.filter(({ _id }) => _id !== key));
      parcels.get(key)?.cancel();
      settle();
    },

    hasMail: () => parcels.size > 0,
  };
}
