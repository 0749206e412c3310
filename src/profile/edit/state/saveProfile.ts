import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import { changeUser, updateUserInfo } from '@/core/session/member';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';
import { acceptedPictures } from './changes';
import type { Profile } from './Profile';

/** Cans for every change of the name after the first. */
const RENAMING_PRICE = 100;

export const canRename = () => (session.user?.coin ?? 0) >= RENAMING_PRICE;
export const mustPayForName = () => (session.user?.nicknameChangedCount ?? 0) > 0;

/** Brings the changes to the service, and then to every screen that shows the member. */
export async function saveProfile(changes: Record<string, unknown>): Promise<User> {
  const saved = await ApiClient.sharedInstance().meUpdate(changes);
  updateUserInfo(saved);
  return saved;
}

/** Takes refused pictures out of the profile. Nobody waits for it: the next time does as well. */
export const dropRefusedPictures = (profile: Profile) =>
  void saveProfile(acceptedPictures(profile)).catch(() => {});

/** The service may have taken a name and its price, but the answer was lost. */
let isUnsure = false;

/** Gives the member another name, and pays for it once. */
export async function rename(name: string): Promise<void> {
  const client = ApiClient.sharedInstance();
  if (isUnsure) {
    const me = await client.meShow();
    isUnsure = false;
    if (me.name === name) {
      const { coin, nicknameChangedCount } = me;
      return changeUser({ coin, nicknameChangedCount });
    }
  }
  try {
    const { coin, changed_count } = await client.changeNickname({ name });
    changeUser({ coin, nicknameChangedCount: changed_count });
  } catch (error) {
    isUnsure = !isRefusal(error);
    throw error;
  }
}
