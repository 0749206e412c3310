import { ApiClient } from '@/api/ApiClient';
import type { Once } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import type { GiftRecord } from '@/core/config/gifts';
import { changeUser, updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';
import { type ChatRoom, callsOf } from '../ChatRoom';
import { presentLine } from '../entries';
import { type ChatMessage, localKey, ownSender } from './ChatMessage';

export const SendGiftStatus = {
  NoCoin: 'SendGiftStatus_NoCoin',
  Success: 'SendGiftStatus_Success',
  Failed: 'SendGiftStatus_Failed',
} as const;

export interface Outcome {
  status: (typeof SendGiftStatus)[keyof typeof SendGiftStatus];
  /** The entry of a present that was taken. */
  entry?: ChatMessage;
  /** Why the server does not take it. */
  refusal?: string;
}

/**
 * Gives a present. Its entry comes only with the server's word that it was taken. Rejects when the connection breaks:
 * then the present may have been given all the same.
 */
export async function sendPresent(
  room: ChatRoom,
  present: GiftRecord,
  once: Once,
  receiver?: User,
): Promise<Outcome> {
  const { is_free, coin = 0 } = present;
  if (!is_free && coin > (session.user?.coin ?? 0)) return { status: SendGiftStatus.NoCoin };
  try {
    const answer = await ApiClient.sharedInstance().givePresent({
      name: present.name,
      other_user_id: receiver?.id ?? 0,
      [callsOf(room).presentKey]: room.id,
      ...once,
    });
    if (!answer?.success) return { status: SendGiftStatus.Failed };
    changeUser({ gLevel: answer.g_level });
    if (!is_free && answer.coin !== undefined) updateUserCoin(answer.coin);
    const entry: ChatMessage = {
      _id: localKey(),
      kind: 'present',
      text: presentLine(room.kind === 'clan' ? receiver?.name : '', present),
      createdAt: new Date(),
      present,
      activityAmount: answer.activity_amount,
      user: ownSender(),
    };
    return { status: SendGiftStatus.Success, entry };
  } catch (error) {
    if (isRefusal(error)) return { status: SendGiftStatus.Failed, refusal: error.message };
    throw error;
  }
}
