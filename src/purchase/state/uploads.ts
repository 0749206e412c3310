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

/** The service delivers each receipt once, however often it comes. */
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
 * Once a receipt was accepted, the next answer says that nothing is new. The member is told of the cans that belong
 * to what they have bought; where nobody knows what that was, by how much theirs have grown since.
 */
export function withCans(reply: ReceiptReply, cans?: number): ReceiptReply {
  if (!reply.success || reply.increasing_coin || reply.coin === undefined) return reply;
  const { coin = reply.coin } = session.user ?? {};
  return { ...reply, increasing_coin: cans || Math.max(0, reply.coin - coin) };
}

/** The same for an answer that was lost some time ago. */
export async function withLostAnswer(ask: () => Promise<ReceiptReply>): Promise<ReceiptReply> {
  const entries = await receiptQueue.read().catch(() => []);
  const isLost = entries.some((entry) => isMine(entry.memberId) && entry.currentRetryCount === 0);
  const reply = await ask();
  return isLost ? withCans(reply) : reply;
}
