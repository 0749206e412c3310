import { ApiClient } from '@/api/ApiClient';
import type { GiftRecord } from '@/core/config/gifts';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { changeUser, updateUserCoin } from '@/core/session/member';
import { serviceNow } from '@/core/time/serviceClock';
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
  /** Why it was not taken. */
  failure?: unknown;
}

/** Gives a present. After a lost answer `find` looks for it, since only the answer brings its entry. */
export async function sendPresent(
  room: ChatRoom,
  present: GiftRecord,
  find: () => Promise<'given' | undefined>,
  receiver?: User,
): Promise<Outcome> {
  const { is_free, coin = 0 } = present;
  const sent = {
    name: present.name,
    other_user_id: receiver?.id ?? 0,
    [callsOf(room).presentKey]: room.id,
  };
  try {
    const { givePresent } = ApiClient.sharedInstance();
    const answer = await payOnce(givePresent, [sent], { cans: is_free ? 0 : coin, find });
    if (answer === 'given') return { status: SendGiftStatus.Success };
    if (!answer?.success) return { status: SendGiftStatus.Failed };
    changeUser({ gLevel: answer.g_level });
    if (!is_free && answer.coin !== undefined) updateUserCoin(answer.coin);
    const entry: ChatMessage = {
      _id: localKey(),
      kind: 'present',
      text: presentLine(room.kind === 'clan' ? receiver?.name : '', present),
      createdAt: new Date(serviceNow()),
      present,
      activityAmount: answer.activity_amount,
      user: ownSender(),
    };
    return { status: SendGiftStatus.Success, entry };
  } catch (failure) {
    const { NoCoin, Failed } = SendGiftStatus;
    return { status: failure instanceof TooFewCans ? NoCoin : Failed, failure };
  }
}
