import { ApiClient } from '@/api/ApiClient';
import type { GiftRecord } from '@/core/config/gifts';
import { changeUser, updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';
import { type ChatMessage, localKey, ownSender } from './ChatMessage';
import { type ChatRoom, callsOf } from './ChatRoom';
import { presentLine } from './entries';

export const SendGiftStatus = {
  NoCoin: 'SendGiftStatus_NoCoin',
  Success: 'SendGiftStatus_Success',
  Failed: 'SendGiftStatus_Failed',
} as const;

type Outcome =
  | { status: typeof SendGiftStatus.Success; message: ChatMessage }
  | { status: typeof SendGiftStatus.NoCoin | typeof SendGiftStatus.Failed; message?: undefined };

/** Gives a present. Its entry comes only with the server's word that it was taken. */
export async function sendPresent(
  room: ChatRoom,
  present: GiftRecord,
  receiver?: User,
): Promise<Outcome> {
  const { user } = session;
  const { is_free, coin = 0 } = present;
  if (!is_free && coin > (user?.coin ?? 0)) return { status: SendGiftStatus.NoCoin };
  const { presentKey, kinds } = callsOf(room);
  const answer = await ApiClient.sharedInstance()
    .givePresent({
      name: present.name,
      other_user_id: receiver?.id ?? 0,
      [presentKey]: room.id,
    })
    .catch(() => undefined);
  if (!answer?.success) return { status: SendGiftStatus.Failed };
  changeUser({ gLevel: answer.g_level });
  if (!is_free && answer.coin !== undefined) updateUserCoin(answer.coin);
  return {
    status: SendGiftStatus.Success,
    message: {
      _id: localKey(),
      text: presentLine(room.kind === 'clan' ? receiver?.name : '', present),
      createdAt: new Date(),
      roomType: kinds.present,
      present,
      activityAmount: answer.activity_amount,
      user: ownSender(),
    },
  };
}
