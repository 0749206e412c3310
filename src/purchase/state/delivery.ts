import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import type { ReceiptReply } from '@/api/routes/common';
import { isRefusal, ServerError } from '@/api/ServerError';
import { createErrand } from '@/core/createErrand';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { onNetworkReturn } from '@/platform/network';
import { isIOS } from '@/platform/os';
import { Unreached } from '@/platform/SpokenError';
import { phoneStore } from '@/platform/store';
import { StoreFailure, type StorePurchase } from '@/platform/store/types';
import { ownPlan } from './ownPlan';
import { type Awaited, isDue, type Owed, receiptQueue } from './receiptQueue';
import { reportSale } from './reportSale';
import { newsOf, type Taken, takeReceipt } from './takeReceipt';

declare module '@/core/EventBus' {
  interface Events {
    /** The service has delivered a purchase, which may be an old one. */
    PurchaseDelivered: undefined;
    /** A purchase has come, or was refused, and its buyer no longer waits at the paywall. */
    LatePurchase: {
      readonly productId: string;
      /** Missing after a refusal. */
      readonly brought?: Taken;
      readonly awaited?: Awaited;
    };
  }
}

/** The service refuses what the member has paid for. The receipt is kept, and sent again some hours later. */
export class RefusedPurchase extends ServerError {}

/** The member has paid, and it comes by itself: the service can't be reached, or the phone has yet to write the receipt. */
export class PurchaseUnderWay extends Error {}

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

export const isMine = (memberId?: string | null) => !memberId || sameId(memberId, session.user?.id);

/** Returns whether the store has heard of the delivery. */
const finish = (productId: string): Promise<boolean> =>
  phoneStore.finish(productId).then(
    () => true,
    () => false,
  );

/** What the store has sold this member, and the app has not delivered. */
export async function findUndelivered(): Promise<readonly StorePurchase[]> {
  const owned = await phoneStore.owned();
  const waiting = new Map((await receiptQueue.read()).map((owed) => [owed.purchaseId, owed]));
  for (const owed of waiting.values())
    if (owed.isDelivered && (await finish(owed.productId))) await receiptQueue.drop(owed);
  return owned.filter(({ id, isFinished, buyer }) => {
    const owed = waiting.get(id);
    // An iPhone's plans always count as finished.
    return isMine(buyer) && (owed ? !owed.isDelivered : !isFinished);
  });
}

/** An answer can't come any more when the phone has changed its network. */
const upload = ({ receiptData, receiptSignature }: Owed): Promise<ReceiptReply> =>
  new Promise((resolve, reject) => {
    const api = ApiClient.sharedInstance();
    const network = onNetworkReturn(() => reject(new Unreached()));
    const answer = isIOS
      ? api.purchaseIosProduct(receiptData)
      : api.purchaseAndroidProduct(receiptData, receiptSignature ?? '');
    answer.finally(() => network.remove()).then(resolve, reject);
  });

/** Has the service deliver a purchase. After any error but a `RefusedPurchase` it has to be sent again. */
async function settle(owed: Owed): Promise<Taken> {
  const { productId, awaited, isOld } = owed;
  const { user } = session;
  function checkMember() {
    // The next one has signed in. The buyer hears of it when they are back.
    if (!sameId(user?.id, session.user?.id)) throw new Error('The member has left.');
  }

  await receiptQueue.send(owed);
  const reply = await upload(owed).catch((error) => {
    if (isRefusal(error)) return { success: false, purchased: false, message: error.message };
    throw error;
  });
  // A gateway has answered in place of the service.
  if (Object.keys(Object(reply)).length === 0) throw new Unreached();
  checkMember();
  const brought = reply.success ? takeReceipt(reply) : undefined;
  // This was about other purchases, unless the service knows of the plan by itself.
  if (isOld && !(brought && ownPlan() === productId)) throw new Unreached();
  if (!brought) {
    if (reply.purchased) await finish(productId);
    await receiptQueue.countTry(owed);
    throw new RefusedPurchase({ message: reply.message });
  }
  const isFinished = await finish(productId);
  checkMember();
  await receiptQueue.accept(owed, isFinished);
  quietly(async () => {
    const { likes_count } = await ApiClient.sharedInstance().reloadLikesCount();
    session.user?.updateLikesCount(likes_count);
  });
  EventBus.emit('PurchaseDelivered');
  const taken = { ...brought, cans: brought.cans || cansBefore(owed) };
  reportSale(owed, taken);
  return {
    ...taken,
    hasMore: awaited?.cans === 0 && taken.cans === 0 && !brought.isNewPlan,
  };
}

/** The service counts the cans once: the answer that did may have been lost, or have gone to another window. */
function cansBefore({ awaited, isSent }: Owed): number {
  const { cans = 0, coin = 0, sale } = awaited ?? {};
  // An older version has not noted whether it had sent the receipt.
  const isOlder = !sale;
  return isSent || isOlder || session.user?.coin === coin + cans ? cans : 0;
}

type Hear = (outcome: Promise<Taken>, owed: Owed) => void;

/** Who hears of a purchase at the paywall, by its number. */
const buyers = new Map<string, Hear>();

const tellLate: Hear = (outcome, { productId, awaited, isRenewal, currentRetryCount }) =>
  outcome.then(
    (brought) => {
      // Cans that the member waits for, and that have not come, are news, too.
      if ((newsOf(brought) || awaited?.cans) && !isRenewal)
        EventBus.emit('LatePurchase', { productId, brought, awaited });
    },
    (error) => {
      const isNews = awaited && currentRetryCount === 0 && error instanceof RefusedPurchase;
      if (isNews) EventBus.emit('LatePurchase', { productId });
    },
  );

async function sendAll(hear: Hear, isAsked: boolean): Promise<boolean> {
  const found = isBuying ? [] : await findUndelivered().catch(() => []);
  for (const purchase of found) {
    // The running purchase brings its own receipt.
    if (isBuying || !session.user) break;
    await keepReceipt(purchase);
  }
  let isDone = true;
  for (const owed of await receiptQueue.read()) {
    // The member may have changed since the last one.
    if (!session.user || !isMine(owed.memberId)) continue;
    // The store has yet to hear of it, or the phone to write a newer receipt.
    if (owed.isDelivered || owed.isOld) isDone = false;
    const isWanted = isAsked || isDue(owed) || buyers.has(owed.purchaseId);
    if (owed.isDelivered || !owed.receiptData || !isWanted) continue;
    const outcome = settle(owed);
    const error = await outcome.then(
      () => undefined,
      (reason) => reason,
    );
    if (!error || error instanceof RefusedPurchase)
      (buyers.get(owed.purchaseId) ?? hear)(outcome, owed);
    else isDone = false;
  }
  return isDone;
}

let last: Promise<unknown> = Promise.resolve();

/**
 * Delivers whatever the member has paid for: what they buy now, and what earlier runs, lost connections or refusals have
 * left. One after the other, so that each is told once. `isAsked`: also what was refused a short time ago.
 */
export function deliverAll(hear = tellLate, isAsked = false): Promise<boolean> {
  const next = last.then(() => sendAll(hear, isAsked));
  last = next.catch(() => {});
  return next;
}

/** Delivers again and again, until the service has answered for every receipt. */
export const keepDelivering = createErrand(() => deliverAll()).run;

const keepReceipt = (purchase: StorePurchase, awaited?: Awaited): Promise<void> =>
  receiptQueue.keep({ ...purchase, buyer: purchase.buyer ?? String(session.user?.id) }, awaited);

/** A purchase of which the store tells by itself: it was approved, renewed, or never delivered. */
export async function deliverLate(purchase: StorePurchase): Promise<void> {
  if (!session.user || !isMine(purchase.buyer)) return;
  await keepReceipt(purchase);
  await keepDelivering();
}

const PATIENCE_SECONDS = 5;

/** Delivers what the member has just paid for. */
export async function deliver(purchase: StorePurchase, awaited: Awaited): Promise<Taken> {
  const { id, buyer } = purchase;
  const outcome = new Promise<Taken>((resolve) => buyers.set(id, resolve));
  try {
    await keepReceipt(purchase, awaited);
    void keepDelivering();
    return await rejectAfter(PATIENCE_SECONDS, outcome);
  } catch (error) {
    if (!(error instanceof Unreached)) throw error;
    throw isMine(buyer) ? new PurchaseUnderWay() : new StoreFailure('cancelled');
  } finally {
    buyers.delete(id);
  }
}
