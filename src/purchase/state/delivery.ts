import { ApiClient } from '@/api/ApiClient';
import type { ReceiptReply } from '@/api/routes/common';
import { isRefusal } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { phoneStore } from '@/platform/store';
import { StoreFailure, type StorePurchase } from '@/platform/store/types';
import { isDue, receiptQueue } from './receiptQueue';
import { type Taken, takeReceipt } from './takeReceipt';
import { isMine, upload, withCans, withLostAnswer } from './uploads';

declare module '@/core/EventBus' {
  interface Events {
    /** The service has delivered a purchase, which may be an old one. */
    PurchaseDelivered: undefined;
  }
}

/** The member has paid, and the service has not delivered. The receipt is kept and sent again. */
export class UnsettledPurchase extends Error {}

let isBuying = false;

/** Allows one purchase at a time; another one counts as cancelled. */
export async function alone<T>(buy: () => Promise<T>): Promise<T> {
  if (isBuying) throw new StoreFailure('cancelled');
  isBuying = true;
  try {
    return await buy();
  } finally {
    isBuying = false;
  }
}

/**
 * Has the service deliver a purchase; `cans` is the content of a pack. The receipt is stored first, and until the
 * service has accepted it.
 */
export const deliver = (purchase: StorePurchase, cans?: number): Promise<ReceiptReply> =>
  withLostAnswer(async () => {
    const { receipt, productId, buyer } = purchase;
    // An iPhone without a readable receipt offers the purchase again at the next start.
    if (!receipt.data) throw new UnsettledPurchase();
    // A full disk must not stop the delivery. A receipt that is too old proves nothing later.
    if (!receipt.isOld)
      await receiptQueue.keep(receipt, { memberId: buyer, productId }).catch(() => {});
    if (!isMine(buyer)) throw new StoreFailure('cancelled');
    return settle(purchase, cans);
  });

/** An earlier purchase that was never delivered: it is delivered now instead of being paid again. */
export async function findUndelivered(productId: string, error: unknown): Promise<StorePurchase> {
  const isOwned = error instanceof StoreFailure && error.reason === 'owned';
  const purchase = isOwned
    ? (await phoneStore.owned()).find((one) => one.productId === productId && isOwing(one))
    : undefined;
  if (!purchase) throw error;
  return purchase;
}

/** Whether the store has charged this member and waits for the delivery. */
export const isOwing = ({ isFinished, buyer }: StorePurchase) => !isFinished && isMine(buyer);

type Owed = Pick<StorePurchase, 'productId' | 'receipt'> & Partial<StorePurchase>;

async function settle({ receipt, productId, type }: Owed, cans?: number): Promise<ReceiptReply> {
  const { user } = session;
  const reply = await upload(receipt, cans).catch(async (error) => {
    if (isRefusal(error)) await receiptQueue.countTry(receipt).catch(() => {});
    throw new UnsettledPurchase(error instanceof Error ? error.message : '');
  });
  // A finished pack disappears from the store, and from all later receipts.
  if (receipt.isOld && type === 'consumable' && !reply.increasing_coin)
    throw new UnsettledPurchase(reply.message);
  // Until then the store won't sell this pack again. If this fails, the next start repeats it.
  if (reply.success || reply.purchased) await phoneStore.finish(productId).catch(() => {});
  if (!reply.success) {
    await receiptQueue.countTry(receipt).catch(() => {});
    throw new UnsettledPurchase(reply.message);
  }
  await receiptQueue.drop(receipt).catch(() => {});
  // Another member has signed in meanwhile.
  if (!sameId(user?.id, session.user?.id)) throw new StoreFailure('cancelled');
  quietly(async () => {
    const { likes_count } = await ApiClient.sharedInstance().reloadLikesCount();
    session.user?.updateLikesCount(likes_count);
  });
  EventBus.emit('PurchaseDelivered');
  // Another window, or a try whose answer was lost, may have delivered them.
  return cans ? withCans(reply, cans) : reply;
}

/** Older entries lack the product; Android's receipts name it. */
function productIn(receiptData: string): string {
  try {
    return String(JSON.parse(receiptData).productId ?? '');
  } catch {
    return '';
  }
}

let resending: Promise<void> = Promise.resolve();

/**
 * Delivers what earlier runs, lost connections or refusals have left: stored receipts, and purchases that the store
 * lists as undelivered. Each one is independent, and the member is told what it brought.
 */
export function resendReceipts(tell: (brought: Taken) => void): Promise<void> {
  resending = resending.then(() => resend(tell)).catch(() => {});
  return resending;
}

async function resend(tell: (brought: Taken) => void) {
  const take = (reply: ReceiptReply) => tell(takeReceipt(reply));
  for (const entry of await receiptQueue.read().catch(() => [])) {
    const { memberId, receiptData, receiptSignature, productId = productIn(receiptData) } = entry;
    // The running purchase delivers its own receipt.
    if (isBuying || !session.user) return;
    // The member may have changed since the last one.
    if (!isDue(entry) || !isMine(memberId)) continue;
    const receipt = { data: receiptData, signature: receiptSignature ?? undefined };
    await settle({ receipt, productId }).then(take, () => {});
  }
  const owned = await phoneStore.owned();
  const waiting = await receiptQueue.read().catch(() => []);
  for (const purchase of owned) {
    if (isBuying || !session.user) return;
    const { productId, receipt } = purchase;
    const waits = waiting.some(
      (entry) =>
        isMine(entry.memberId) &&
        (entry.receiptData === receipt.data || entry.productId === productId),
    );
    if (waits || !isOwing(purchase)) continue;
    await deliver({ ...purchase, buyer: String(session.user.id) }).then(take, () => {});
  }
}
