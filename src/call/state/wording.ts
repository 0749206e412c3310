import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { callPrice } from '@/models/callPrice';
import { isOnVideo } from '@/models/RoomCall';
import { couponPays } from './billing';
import { CallStatus } from './CallStatus';
import { type Call, isProCall } from './call';

/** The call's status in words. During the talk the time is enough. */
export function statusText(call: Call): string {
  const { status, line, roomCall, isEnding, isOutgoing } = call;
  if (isEnding) return Strings.callEnded;
  if (status === CallStatus.OnCall) return '';
  if (line) return Strings[line];
  if (isOutgoing || status === CallStatus.MatchEnd) return '';
  if (!isProCall(call)) return Strings.callingFriend;
  return roomCall?.other?.gender ? Strings.callingStarMale : Strings.callingStarFemale;
}

/** The minutes that the caller can still pay this host. */
export function remainingMinutes({ bill, roomCall }: Pick<Call, 'bill' | 'roomCall'>): string {
  if (couponPays(bill)) return '1~5';
  const price = callPrice(session.user, isOnVideo(roomCall)) || 1;
  return String(Math.floor((bill.otherCoin ?? 0) / price + 1));
}
