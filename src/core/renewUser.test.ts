import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import { renewUser } from './renewUser';
import { changeUser } from './session/member';
import { session } from './session/state';

const show = jest.spyOn(ApiClient.sharedInstance(), 'meShow');
const member = (fields: Partial<User>) => Object.assign(new User(), fields);

it('takes over what has not changed here since it asked', async () => {
  session.user = member({ name: 'Sam', coin: 100, pearl: 1 });
  show.mockImplementationOnce(async () => {
    changeUser({ coin: 400 });
    return member({ name: 'Samuel', coin: 100, pearl: 9 });
  });
  await renewUser(['name', 'coin']);
  expect(session.user).toMatchObject({ name: 'Samuel', coin: 400, pearl: 1 });
});

it('gives nobody the record of the member before them', async () => {
  session.user = member({ name: 'Sam' });
  show.mockImplementationOnce(async () => {
    session.user = member({ name: 'Lea' });
    return member({ name: 'Samuel' });
  });
  await renewUser(['name']);
  expect(session.user.name).toBe('Lea');
});
