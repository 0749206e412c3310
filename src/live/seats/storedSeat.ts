import { Constants } from '@/core/Constants';
import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { User } from '@/models/User';
import { storage } from '@/platform/storage';

const SEPARATOR = '%{-}&';

interface StoredSeat {
  roomHistoryId: Id;
  memberId: Id;
  host: User;
}

/** Stores the member's seat, to offer it again after a crash. */
export const storeSeat = (roomHistoryId: Id, host: User) =>
  storage.set(
    Constants.USER_ON_MIC,
    [roomHistoryId, session.user?.id, JSON.stringify(host)].join(SEPARATOR),
  );

export const forgetSeat = () => storage.remove(Constants.USER_ON_MIC);

/** The stored seat, if it belongs to this member and not to another one on the device. */
export async function storedSeat(): Promise<StoredSeat | undefined> {
  const [roomHistoryId, memberId, host] =
    (await storage.get(Constants.USER_ON_MIC))?.split(SEPARATOR) ?? [];
  if (!roomHistoryId || !memberId || !host || !sameId(memberId, session.user?.id)) return undefined;
  return { roomHistoryId, memberId, host: Object.assign(new User(), JSON.parse(host)) };
}
