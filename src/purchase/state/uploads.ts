import { ApiClient } from '@/api/ApiClient';
import { retryOnce } from '@/api/retry';
import type { ReceiptReply } from '@/api/routes/common';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { isIOS } from '@/platform/os';
import type { Receipt } from '@/platform/store/types';
import { receiptQueue } from './receiptQueue';

function send({ data, signature = '' }: Receipt): Promise<ReceiptReply> {
  const api = ApiClient.sharedInstance();
  return isIOS ? api.purchaseIosProduct(data) : api.purchaseAndroidProduct(data, signature);
}

/** The service delivers a receipt once, even if it comes again. */
export async function upload(receipt: Receipt, cans?: number): Promise<ReceiptReply> {
  let tries = 0;
  const reply = await retryOnce(() => {
    tries += 1;
    return send(receipt);
  });
  return tries > 1 && !receipt.isOld ? withCans(reply, cans) : reply;
}

export const isMine = (memberId?: string | null) => !memberId || sameId(memberId, session.user?.id);

/**
 * After a receipt was accepted, a repeated upload reports no new cans. The member is told the content of the bought
 * pack, or if that is unknown, the growth of their balance.
 */
export function withCans(reply: ReceiptReply, cans?: number): ReceiptReply {
  if (!reply.success || reply.increasing_coin || reply.coin === undefined) return reply;
  const { coin = reply.coin } = session.user ?? {};
  return { ...reply, increasing_coin: cans || Math.max(0, reply.coin - coin) };
}

/** Does the same if an earlier answer was lost. */
export async function withLostAnswer(ask: () => Promise<ReceiptReply>): Promise<ReceiptReply> {
  const entries = await receiptQueue.read().catch(() => []);
  const isLost = entries.some((entry) => isMine(entry.memberId) && entry.currentRetryCount === 0);
  const reply = await ask();
  return isLost ? withCans(reply) : reply;
}
