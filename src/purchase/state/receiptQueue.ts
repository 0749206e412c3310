import { Constants } from '@/core/Constants';
import { serviceNow } from '@/core/time/serviceClock';
import { HOUR } from '@/core/time/units';
import { isIOS } from '@/platform/os';
import { storage } from '@/platform/storage';
import type { StorePurchase } from '@/platform/store/types';
import type { PurchaseScenario } from '@/ui/requests';

/** What the member has bought in this app, and waits for. */
export interface Awaited {
  /** 0 for anything else. */
  readonly cans: number;
  /** The purpose of a pack. */
  readonly scenario?: PurchaseScenario;
  /** The balance before the purchase. */
  readonly coin?: number;
  /** What revenue reports say of it when it has come. */
  readonly sale?: Sale;
}

export interface Sale {
  readonly type: 'cans' | 'subscription';
  readonly price: number;
  readonly currency: string;
}

/**
 * A purchase that is paid, and that the service has not accepted yet. The first four field names are from older
 * versions, whose entries are still read.
 */
export interface Owed {
  readonly receiptData: string;
  readonly receiptSignature: string | null;
  /** The number of refusals; 0 before the first answer. */
  readonly currentRetryCount: number;
  /** The last refusal. */
  readonly lastFailTime?: string;
  /** It was sent, and an answer that has not come may have delivered it. */
  readonly isSent?: boolean;
  /** The store's number for the purchase. Older entries have their receipt in its place. */
  readonly purchaseId: string;
  /** The buyer; missing in older entries. */
  readonly memberId?: string;
  readonly productId: string;
  readonly awaited?: Awaited;
  /** The member has it, but the store could not be told. Until then it sells no other such pack. */
  readonly isDelivered?: boolean;
  /** See `Receipt`. */
  readonly isOld?: boolean;
  /** See `StorePurchase`. */
  readonly isRenewal?: boolean;
}

const HOLD_MS = 12 * HOUR;
const MOST_TRIES = 10;

export const isDue = ({ lastFailTime }: Owed) =>
  !lastFailTime || !(Math.abs(serviceNow() - Date.parse(lastFailTime)) < HOLD_MS);

/** Older entries lack the product; Android's receipts name it. */
function productIn(receiptData: string): string {
  try {
    return String(JSON.parse(receiptData).productId ?? '');
  } catch {
    return '';
  }
}

/** The readable fields of an entry; none after too many refusals. */
function entryOf(stored: Partial<Owed> | null): Owed[] {
  const { receiptData, receiptSignature = null, currentRetryCount } = stored ?? {};
  const tries = Number(currentRetryCount) || 0;
  if (typeof receiptData !== 'string' || tries > MOST_TRIES) return [];
  const entry = { ...stored, receiptData, receiptSignature, currentRetryCount: tries };
  const { purchaseId, productId = productIn(receiptData) } = entry;
  if (purchaseId) return [{ ...entry, purchaseId, productId }];
  // An older version has noted it. What it was refused for then may hold no more: it doesn't wait.
  return [{ ...entry, purchaseId: receiptData, productId, lastFailTime: undefined }];
}

async function read(): Promise<readonly Owed[]> {
  const text = await storage.get(Constants.FAIL_RECEIPT_ITEMS);
  try {
    const entries: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(entries) ? entries.flatMap(entryOf) : [];
  } catch {
    return [];
  }
}

/** Changes run one by one, so that none overwrites another. */
let last: Promise<unknown> = Promise.resolve();

/** A full disk must not stop the delivery: the storage remembers what it can't write until the app ends. */
function change(next: (entries: readonly Owed[]) => readonly Owed[]): Promise<void> {
  const changed = last
    .then(async () => storage.set(Constants.FAIL_RECEIPT_ITEMS, JSON.stringify(next(await read()))))
    .catch(() => {});
  last = changed;
  return changed;
}

/** What is owed to members. It survives a restart. */
export const receiptQueue = {
  read: () => last.then(read),

  /** Call it before asking the service, so that no crash loses the purchase. */
  keep: (
    { id, productId, buyer, receipt, isRenewal }: StorePurchase,
    awaited?: Awaited,
  ): Promise<void> =>
    change((entries) => {
      const entry: Owed = {
        receiptData: receipt.data,
        receiptSignature: receipt.signature ?? null,
        currentRetryCount: 0,
        purchaseId: id,
        memberId: buyer,
        productId,
        awaited,
        isOld: receipt.isOld,
        isRenewal,
      };
      const known = entries.find(
        ({ purchaseId, memberId }) =>
          purchaseId === id || (purchaseId === receipt.data && memberId === buyer),
      );
      // The store doesn't know every buyer. What was refused to another member may be this one's.
      const isOthers = known && known.memberId !== buyer && known.currentRetryCount > 0;
      if (!known || isOthers) return [...entries.filter((one) => one !== known), entry];
      const newest = known.isOld && !receipt.isOld ? entry : known;
      const next = { ...newest, purchaseId: id, awaited: awaited ?? known.awaited };
      return entries.map((one) => (one === known ? next : one));
    }),

  /** Call it before each try. */
  send: ({ purchaseId }: Owed): Promise<void> =>
    change((entries) =>
      entries.map((entry) =>
        entry.purchaseId === purchaseId ? { ...entry, isSent: true } : entry,
      ),
    ),

  /** Counts a refusal: the receipt is sent again some hours later, a few times at most. */
  countTry: ({ purchaseId }: Owed): Promise<void> =>
    change((entries) =>
      entries.map((entry) =>
        entry.purchaseId === purchaseId
          ? {
              ...entry,
              isSent: undefined,
              currentRetryCount: entry.currentRetryCount + 1,
              lastFailTime: new Date(serviceNow()).toISOString(),
            }
          : entry,
      ),
    ),

  /** The service has accepted it. An iPhone's receipt covers what the member has bought before, too. */
  accept: ({ purchaseId, memberId }: Owed, isFinished: boolean): Promise<void> =>
    change((entries) => {
      const place = entries.findIndex((entry) => entry.purchaseId === purchaseId);
      return entries.flatMap((entry, index) => {
        if (index === place)
          return isFinished ? [] : [{ ...entry, isDelivered: true, isOld: false }];
        const isCovered = isIOS && index < place && entry.memberId === memberId;
        return isCovered ? [] : [entry];
      });
    }),

  drop: ({ purchaseId }: Owed): Promise<void> =>
    change((entries) => entries.filter((entry) => entry.purchaseId !== purchaseId)),
};
