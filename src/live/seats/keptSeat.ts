import { Constants } from '@/core/Constants';
import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { User } from '@/models/User';
import { storage } from '@/platform/storage';

const SEPARATOR = '%{-}&';

interface KeptSeat {
  roomHistoryId: Id;
  memberId: Id;
  host: User;
}

/** Remembers the member's seat, so that it can be offered again when the app was closed on it. */
export const keepSeat = (roomHistoryId: Id, host: User) =>
  storage.set(
    Constants.USER_ON_MIC,
    [roomHistoryId, session.user?.id, JSON.stringify(host)].join(SEPARATOR),
  );

export const forgetSeat = () => storage.remove(Constants.USER_ON_MIC);

/** The seat that this member, and not somebody else on the same device, has left behind. */
export async function keptSeat(): Promise<KeptSeat | undefined> {
  const [roomHistoryId, memberId, host] =
    (await storage.get(Constants.USER_ON_MIC))?.split(SEPARATOR) ?? [];
  if (!roomHistoryId || !memberId || !host || !sameId(memberId, session.user?.id)) return undefined;
  return { roomHistoryId, memberId, host: Object.assign(new User(), JSON.parse(host)) };
}
