import { ApiClient } from '@/api/ApiClient';
import type { GiftRecord } from '@/core/config/gifts';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { changeUser, updateUserCoin } from '@/core/session/member';
import { serviceNow } from '@/core/time/serviceClock';
import { takeFromStock } from '@/live/gifts/stock';
import type { User } from '@/models/User';
import { type ChatRoom, callsOf } from '../ChatRoom';
import { presentLine } from '../entries';
import { type ChatMessage, nameFor, ownSender } from './ChatMessage';

export const SendGiftStatus = {
  NoCoin: 'SendGiftStatus_NoCoin',
  Success: 'SendGiftStatus_Success',
  Failed: 'SendGiftStatus_Failed',
} as const;

export interface Outcome {
  status: (typeof SendGiftStatus)[keyof typeof SendGiftStatus];
  /** Why it was not taken. */
  failure?: unknown;
}

/**
 * Gives a present. Its entry is shown when the service has taken it, even if the member has read meanwhile that there is
 * no connection.
 */
export async function sendPresent(
  room: ChatRoom,
  present: GiftRecord,
  receiver: User | undefined,
  show: (entry: ChatMessage) => void,
): Promise<Outcome> {
  const { NoCoin, Success, Failed } = SendGiftStatus;
  const { is_free, coin = 0 } = present;
  const { givePresent } = ApiClient.sharedInstance();
  const sent = {
    name: present.name,
    other_user_id: receiver?.id ?? 0,
    [callsOf(room).presentKey]: room.id,
  };
  function arrive(answer: Awaited<ReturnType<typeof givePresent>>): Outcome {
    if (!answer?.success) return { status: Failed };
    takeFromStock(present);
    changeUser({ gLevel: answer.g_level });
    if (!is_free && answer.coin !== undefined) updateUserCoin(answer.coin);
    const { id } = answer.history ?? {};
    show({
      // The history may have come before a late answer.
      id,
      _id: nameFor(id),
      kind: 'present',
      text: presentLine(room.kind === 'clan' ? receiver?.name : '', present),
      createdAt: new Date(serviceNow()),
      // Free ones name no price.
      present: { ...present, coin },
      activityAmount: answer.activity_amount,
      user: ownSender(),
    });
    return { status: Success };
  }
  try {
    return arrive(await payOnce(givePresent, [sent], { cans: is_free ? 0 : coin, arrive }));
  } catch (failure) {
    return { status: failure instanceof TooFewCans ? NoCoin : Failed, failure };
  }
}
