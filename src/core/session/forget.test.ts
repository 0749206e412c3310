import { User } from '@/models/User';
import { storage } from '@/platform/storage';
import { forgetAtLogout, forgetSession } from './forget';
import { session } from './state';

it('leaves nothing of one account to the next, also when a part of it fails', async () => {
  session.user = Object.assign(new User(), { id: 7 });
  session.freeGift = { name: 'rose' };
  session.checkHasCalledUser.push(3);
  await storage.set('USER_TOKEN', 't1');
  await storage.set('DEEP_LINK_KEY', '{}');
  await storage.set('LOCATION_HISTORY', '[]');
  await storage.set('USER_EMAIL', 'a@b.c');

  const forget = jest.fn();
  forgetAtLogout(() => Promise.reject(new Error('disk full')));
  forgetAtLogout(forget);
  await expect(forgetSession()).rejects.toThrow('disk full');

  expect(forget).toHaveBeenCalled();
  expect(session.freeGift).toBe(false);
  expect(session.checkHasCalledUser).toEqual([]);
  // The address fills in the next sign-in's form.
  expect(Object.keys(localStorage)).toEqual(['USER_EMAIL']);
});
