import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';
import { changeUser, updateUserInfo } from '@/core/session/member';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';
import { acceptedPictures } from './changes';
import type { Profile } from './Profile';

/** The price in cans, after one free change. */
export const RENAMING_PRICE = 100;

export const mustPayForName = () => (session.user?.nicknameChangedCount ?? 0) > 0;

/** Saves the changes, and updates every screen that shows the member. */
export async function saveProfile(changes: Record<string, unknown>): Promise<User> {
  const saved = await ApiClient.sharedInstance().meUpdate(changes);
  updateUserInfo(saved);
  return saved;
}

/** Removes refused pictures in the background. If it fails, the next time does it. */
export const dropRefusedPictures = (profile: Profile) =>
  void saveProfile(acceptedPictures(profile)).catch(() => {});

/** Changes the member's name. */
export async function rename(name: string): Promise<void> {
  const { changeNickname } = ApiClient.sharedInstance();
  // The name is paid for, even if the rest of the profile is refused.
  const arrive = ({ coin, changed_count }: { coin: number; changed_count: number }) =>
    changeUser({ name, coin, nicknameChangedCount: changed_count });
  const cans = mustPayForName() ? RENAMING_PRICE : 0;
  arrive(await payOnce(changeNickname, [{ name }], { cans, which: 'name', arrive }));
}
