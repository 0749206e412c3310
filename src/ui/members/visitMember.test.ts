import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { visitMember } from './visitMember';

it('leads once, to the last one who was pressed', async () => {
  jest
    .spyOn(ApiClient.sharedInstance(), 'fetchProfessionUser')
    .mockImplementation(async (id) => Object.assign(new User(), { id }));
  const push = jest.fn();
  await Promise.all([7, 7, 8].map((id) => visitMember(id, { push } as unknown as Navigator)));
  expect(push.mock.calls.map(([{ passProps }]) => passProps.userId)).toEqual([8]);
});
