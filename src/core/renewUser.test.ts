import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import { storage } from '@/platform/storage';
import { renewUser } from './renewUser';
import { changeUser } from './session/member';
import { session } from './session/state';

const show = jest.spyOn(ApiClient.sharedInstance(), 'meShow');
const member = (fields: Partial<User>) => Object.assign(new User(), { id: 1 }, fields);

const begun = () => new Promise((done) => setTimeout(done));

beforeEach(() => show.mockReset());

it('takes over all that the service knows better, and leaves what this phone has settled', async () => {
  const sale = { enabled: true };
  session.user = member({
    token: 'mine',
    tabs: ['match'],
    likesCount: 3,
    limitedSellConfig: sale,
    membership: { is_premium: true },
    createdChannelAt: 'today',
    voiceType: 'husky',
  });
  const now = { membership: {}, birthday: '1999-04-07', limitedSellConfig: { enabled: true } };
  show.mockResolvedValueOnce(member({ ...now, tabs: ['star', 'match'] }));
  await renewUser();
  expect({ ...session.user }).toEqual({
    id: 1,
    token: 'mine',
    tabs: ['match'],
    likesCount: 3,
    limitedSellConfig: sale,
    membership: {},
    birthday: '1999-04-07',
  });
  // What is the same again is not drawn again.
  expect(session.user.limitedSellConfig).toBe(sale);
});

it('undoes nothing that has changed here meanwhile, and asks again what has come of it', async () => {
  session.user = member({ name: 'Sam', coin: 100, safeMode: false });
  show.mockImplementationOnce(async () => {
    changeUser({ coin: 60, safeMode: true });
    changeUser({ safeMode: false });
    return member({ name: 'Samuel', coin: 100, safeMode: true });
  });
  show.mockImplementationOnce(async () => {
    expect(session.user).toMatchObject({ name: 'Samuel', coin: 60, safeMode: false });
    return member({ name: 'Samuel', coin: 360, safeMode: false });
  });
  await renewUser();
  expect(session.user).toMatchObject({ coin: 360, safeMode: false });
});

it('has one answer on its way, and a newer one for whoever asks meanwhile', async () => {
  session.user = member({ name: 'Sam' });
  let answer = (_: User) => {};
  show.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const first = [renewUser(), renewUser()];
  await begun();
  show.mockResolvedValue(member({ name: 'Samuel' }));
  const later = [renewUser(), renewUser()];
  await begun();
  expect(show).toHaveBeenCalledTimes(1);
  answer(member({ name: 'Sammy' }));
  await Promise.all([...first, ...later]);
  expect([session.user.name, show.mock.calls.length]).toEqual(['Samuel', 2]);
});

it('gives nobody the record of the member before them', async () => {
  session.user = member({ name: 'Sam' });
  show.mockImplementationOnce(async () => {
    session.user = member({ name: 'Lea' });
    return member({ name: 'Samuel' });
  });
  await renewUser();
  expect(session.user.name).toBe('Lea');
});

it('leaves administrators the features that they try out', async () => {
  await storage.set('adminConfig', '{"enableTopPicks":true}');
  session.user = member({ isAdmin: true, enableTopPicks: true });
  show.mockResolvedValueOnce(member({ isAdmin: true, enableTopPicks: false, coin: 5 }));
  await renewUser();
  expect(session.user).toMatchObject({ enableTopPicks: true, coin: 5 });
});

it('takes nothing over from an answer that names no member', async () => {
  session.user = member({ name: 'Sam', coin: 100 });
  show.mockResolvedValueOnce(new User());
  await expect(renewUser()).rejects.toThrow();
  expect(session.user).toMatchObject({ id: 1, name: 'Sam', coin: 100 });
});
