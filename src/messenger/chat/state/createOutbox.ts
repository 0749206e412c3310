import { isRefusal } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import { serviceNow } from '@/core/time/serviceClock';
import type { ChatMessage } from './ChatMessage';
import type { ChatHistory } from './createHistory';
import { unsentOf } from './messages';

export interface Delivery {
  /** Something has become known about the entry, such as how far its file is. */
  change: (fields: Partial<ChatMessage>) => void;
  /** The member has taken the entry back. */
  isCancelled: () => boolean;
}

/** What the member sends, and how it reaches the server. */
export interface Shipment {
  content: Pick<ChatMessage, 'kind'> & Partial<ChatMessage>;
  /** The answer says what has changed about the entry. It may be called again. */
  deliver: (delivery: Delivery) => Promise<Partial<ChatMessage>>;
  /** Nothing more will be sent. */
  release?: () => void;
}

interface Parcel extends Shipment {
  cancelled: Promise<Partial<ChatMessage>>;
  cancel: () => void;
}

const TOO_LARGE = 413;
const taken = { sending: undefined, isOut: undefined, progress: undefined };

/**
 * Brings the entries of this device to the server, one after the other as they were written: texts, stickers, voices and
 * pictures go one way. Where a connection breaks nobody knows whether the entry has arrived. Then the renewed history
 * is asked, so that nothing is sent, or paid, twice.
 */
export function createOutbox(history: ChatHistory, onSent: (message: ChatMessage) => void) {
  const parcels = new Map<string, Parcel>();
  let isRunning = false;

  const rowOf = (key: string) => history.get().rows.find(({ _id }) => _id === key);
  /** What has been refused waits for the member, not for the connection. */
  const waiting = () =>
    unsentOf(history.get().rows).findLast(({ sending, isOut }) => sending === 'pending' || isOut);

  /** Whatever is no longer among the unsent has arrived, or was taken back. */
  function settle(): void {
    for (const [key, { release }] of parcels) {
      const row = rowOf(key);
      if (row?.sending) continue;
      parcels.delete(key);
      release?.();
      if (row) onSent(row);
    }
  }

  /** Answers whether the server has said anything to it. */
  async function attempt(key: string, { deliver, cancelled }: Parcel): Promise<boolean> {
    const change = (fields: Partial<ChatMessage>) => history.changeRow(key, fields);
    change({ sending: 'pending', isOut: true });
    try {
      const delivery = deliver({ change, isCancelled: () => !rowOf(key) });
      const sent = await Promise.race([delivery, cancelled]);
      // What was taken back too late is shown again.
      if (!rowOf(key)) quietly(() => delivery.then(history.renew));
      if (rowOf(key)?.sending) change({ createdAt: new Date(serviceNow()), ...sent, ...taken });
    } catch (error) {
      if (!isRefusal(error)) return false;
      const { message: refusal, code } = error;
      change({ sending: 'failed', isOut: undefined, refusal, isHopeless: code === TOO_LARGE });
    }
    return true;
  }

  /** Answers whether the next one may set out: none overtakes another that a broken connection holds back. */
  async function bring({ _id: key, isOut }: ChatMessage): Promise<boolean> {
    const isKnown = !isOut || (await history.renew());
    const parcel = parcels.get(key);
    if (!parcel || !rowOf(key)?.sending) return true;
    if ((isKnown && (await attempt(key, parcel))) || !isOut) return true;
    history.changeRow(key, { sending: 'failed' });
    return false;
  }

  /** Sends what waits, first what a broken connection has held back. Answers whether nothing is held back now. */
  async function run(): Promise<boolean> {
    settle();
    // Before the first page nobody could tell later what is new.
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

    /** Takes care of an entry that is in the list already. */
    put(message: ChatMessage, shipment: Shipment): void {
      let cancel = () => {};
      const cancelled = new Promise<Partial<ChatMessage>>((resolve) => {
        cancel = () => resolve({});
      });
      parcels.set(message._id, { ...shipment, cancelled, cancel });
    },

    /** What is already on its way to the other member is not stopped. */
    cancel(key: string): void {
      history.change((rows) => rows.filter(({ _id }) => _id !== key));
      parcels.get(key)?.cancel();
      settle();
    },

    hasMail: () => parcels.size > 0,
  };
}
