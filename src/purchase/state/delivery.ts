import { ApiClient } from '@/api/ApiClient';
import type { ReceiptReply } from '@/api/routes/common';
import { ServerError } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { isIOS } from '@/platform/os';
import { phoneStore } from '@/platform/store';
import { type Receipt, StoreFailure, type StorePurchase } from '@/platform/store/types';
import { isDue, receiptQueue } from './receiptQueue';
import { takeReceipt } from './takeReceipt';

/** The member has paid, and the service has not handed over what for. The receipt waits, and is sent again. */
export class UnsettledPurchase extends Error {}

let isBuying = false;

export const isPurchaseRunning = () => isBuying;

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

export function upload({ data, signature = '' }: Receipt): Promise<ReceiptReply> {
  const api = ApiClient.sharedInstance();
  return isIOS ? api.purchaseIosProduct(data) : api.purchaseAndroidProduct(data, signature);
}

/** A refusal counts; a lost connection says nothing about the receipt. */
const isAnswer = (error: unknown) => error instanceof ServerError && error.answered;

export const isMine = (memberId?: string | null) => !memberId || sameId(memberId, session.user?.id);

/** Hands a purchase to the service. Its receipt is kept before, and until the service has accepted it. */
export async function deliver({ receipt, productId, buyer }: StorePurchase): Promise<ReceiptReply> {
  // A full disk is no reason to keep the receipt from the service, too.
  await receiptQueue.keep(receipt, { memberId: buyer, productId }).catch(() => {});
  if (!isMine(buyer)) throw new UnsettledPurchase();
  return settle(receipt, productId);
}

async function settle(receipt: Receipt, productId: string): Promise<ReceiptReply> {
  const { user } = session;
  const reply = await upload(receipt).catch(async (error) => {
    if (isAnswer(error)) await receiptQueue.countTry(receipt).catch(() => {});
    throw new UnsettledPurchase(error instanceof Error ? error.message : '');
  });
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
  return reply;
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
 * the store holds for undelivered. Each is judged alone, and the member finds what they paid for.
 */
export function resendReceipts(): Promise<void> {
  resending = resending.then(resend).catch(() => {});
  return resending;
}

async function resend() {
  const waiting = (await receiptQueue.read()).filter(({ memberId }) => isMine(memberId));
  for (const entry of waiting.filter(isDue)) {
    // The purchase that runs settles its receipt itself.
    if (isBuying) return;
    const { receiptData, receiptSignature, productId = productIn(receiptData) } = entry;
    const receipt = { data: receiptData, signature: receiptSignature ?? undefined };
    await settle(receipt, productId).then(takeReceipt, () => {});
  }
  const known = new Set(waiting.map(({ receiptData }) => receiptData));
  const owned = await phoneStore.owned();
  for (const purchase of owned) {
    if (isBuying) return;
    if (purchase.isFinished || !isMine(purchase.buyer) || known.has(purchase.receipt.data))
      continue;
    const buyer = String(session.user?.id);
    await deliver({ ...purchase, buyer }).then(takeReceipt, () => {});
  }
}
