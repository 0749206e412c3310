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
    /** The service has handed over something that was bought, now or some time ago. */
    PurchaseDelivered: undefined;
  }
}

/** The member has paid, and the service has not handed over what for. The receipt waits, and is sent again. */
export class UnsettledPurchase extends Error {}

let isBuying = false;

/** One purchase runs at a time; another one counts as cancelled. */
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
 * Hands a purchase to the service, a pack with the cans that are in it. Its receipt is kept before, and until the service has
 * accepted it.
 */
export const deliver = (purchase: StorePurchase, cans?: number): Promise<ReceiptReply> =>
  withLostAnswer(async () => {
    const { receipt, productId, buyer } = purchase;
    // An iPhone that could not write its receipt has the purchase at the next start, too.
    if (!receipt.data) throw new UnsettledPurchase();
    // A full disk is no reason to keep the receipt from the service, too. One that is too old never proves anything.
    if (!receipt.isOld)
      await receiptQueue.keep(receipt, { memberId: buyer, productId }).catch(() => {});
    if (!isMine(buyer)) throw new StoreFailure('cancelled');
    return settle(purchase, cans);
  });

/** What the store has sold before, and nobody has delivered, comes now and is not paid again. */
export async function findUndelivered(productId: string, error: unknown): Promise<StorePurchase> {
  const isOwned = error instanceof StoreFailure && error.reason === 'owned';
  const purchase = isOwned
    ? (await phoneStore.owned()).find((one) => one.productId === productId && isOwing(one))
    : undefined;
  if (!purchase) throw error;
  return purchase;
}

/** The store has sold it to the member, and waits to hear that it was delivered. */
export const isOwing = ({ isFinished, buyer }: StorePurchase) => !isFinished && isMine(buyer);

type Owed = Pick<StorePurchase, 'productId' | 'receipt'> & Partial<StorePurchase>;

async function settle({ receipt, productId, type }: Owed, cans?: number): Promise<ReceiptReply> {
  const { user } = session;
  const reply = await upload(receipt, cans).catch(async (error) => {
    if (isRefusal(error)) await receiptQueue.countTry(receipt).catch(() => {});
    throw new UnsettledPurchase(error instanceof Error ? error.message : '');
  });
  // The store forgets a pack that is finished, and no later receipt would hold it.
  if (receipt.isOld && type === 'consumable' && !reply.increasing_coin)
    throw new UnsettledPurchase(reply.message);
  // The store would not sell the same pack again. Should it not hear of this, the next start tells it.
  if (reply.success || reply.purchased) await phoneStore.finish(productId).catch(() => {});
  if (!reply.success) {
    await receiptQueue.countTry(receipt).catch(() => {});
    throw new UnsettledPurchase(reply.message);
  }
  await receiptQueue.drop(receipt).catch(() => {});
  // Whoever has signed in meanwhile has bought nothing.
  if (!sameId(user?.id, session.user?.id)) throw new StoreFailure('cancelled');
  quietly(async () => {
    const { likes_count } = await ApiClient.sharedInstance().reloadLikesCount();
    session.user?.updateLikesCount(likes_count);
  });
  EventBus.emit('PurchaseDelivered');
  // Another window may have brought them, or a try whose answer was lost.
  return cans ? withCans(reply, cans) : reply;
}

/** Older entries name no product; Android's receipts do. */
function productIn(receiptData: string): string {
  try {
    return String(JSON.parse(receiptData).productId ?? '');
  } catch {
    return '';
  }
}

let resending: Promise<void> = Promise.resolve();

/**
 * Makes up for what an earlier run, a lost connection or a refusal has left over: receipts that wait, and purchases that
 * the store holds for undelivered. Each is judged alone, and the member hears what it has brought.
 */
export function resendReceipts(tell: (brought: Taken) => void): Promise<void> {
  resending = resending.then(() => resend(tell)).catch(() => {});
  return resending;
}

async function resend(tell: (brought: Taken) => void) {
  const take = (reply: ReceiptReply) => tell(takeReceipt(reply));
  for (const entry of await receiptQueue.read().catch(() => [])) {
    const { memberId, receiptData, receiptSignature, productId = productIn(receiptData) } = entry;
    // The purchase that runs settles its receipt itself.
    if (isBuying || !session.user) return;
    // Somebody else may have signed in since the last one was sent.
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
