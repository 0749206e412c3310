import { ApiClient } from '@/api/ApiClient';
import type { User } from '@/models/User';
import { changeUser } from './session/member';
import { session } from './session/state';

/**
 * Takes over what the service says about the signed-in member now. What has changed here while it was asked stays:
 * the answer may be older.
 */
export async function renewUser(fields: readonly (keyof User)[]): Promise<void> {
  const { user } = session;
  const before: Partial<User> = { ...user };
  const answer = await ApiClient.sharedInstance().meShow();
  if (!user || !answer || session.user !== user) return;
  const unchanged = fields.filter((field) => user[field] === before[field]);
  changeUser(Object.fromEntries(unchanged.map((field) => [field, answer[field]])));
}
