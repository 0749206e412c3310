import type { User } from '@/models/User';
import { storage } from '@/platform/storage';

const STORED = 'adminConfig';

/** Administrators try features out with a record of their own making, which goes over the service's. */
export async function adminSettings({ isAdmin }: User): Promise<Partial<User>> {
  if (!isAdmin) return {};
  let own: Partial<User> = {};
  try {
    own = JSON.parse((await storage.get(STORED)) ?? '{}');
  } catch {
    // What cannot be read was never written.
  }
  return { enableVoiceDivination: true, enableOrlemCatDivination: true, ...own };
}
