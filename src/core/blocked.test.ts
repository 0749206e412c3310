/*
 * Drives the block list through a spied `blockList` that answers in pages of two, and through the
 * bus events for blocking and unblocking. The tests share one store, so the session is forgotten
 * after each of them.
 */
import { ApiClient } from '@/api/ApiClient';
import { blocked, isBlocked, renewBlocked } from './blocked';
import { EventBus } from './EventBus';
import { forgetSession } from './session/forget';

const client = ApiClient.sharedInstance();
type Answer = Awaited<ReturnType<typeof client.blockList>>;
const list = jest.spyOn(client, 'blockList');
/** The service sends two members at a time, however many are wanted. */
const serve = (...ids: number[]) =>
  list.mockImplementation(
    async ({ offset = 0 }) =>
      ids.slice(offset, offset + 2).map((id) => ({ id, name: `Member ${id}` })) as Answer,
  );
const ids = () => [...blocked.get().keys()].sort();

afterEach(forgetSession);

it('knows everybody whom the member has blocked, with their names', async () => {
  serve(1, 2, 3);
  await renewBlocked();
  expect([isBlocked(3), isBlocked('1'), isBlocked(4), isBlocked()]).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(blocked.get().get('3')).toBe('Member 3');
  await forgetSession();
  expect(ids()).toEqual([]);
});

it('believes no answer that is older than a block', async () => {
  let answer = (_: Answer) => {};
  // Holds this request open until `answer` is called. By then the block of 5 has raised the
  // request number, so `load` drops the late page, which lacks 5, instead of storing it.
  list.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const asking = renewBlocked();
  serve(1, 5);
  EventBus.emit('blockUserChanged', 5);
  expect(ids()).toEqual(['5']);
  answer([{ id: 1 }] as Answer);
  await asking;
  expect(isBlocked(5)).toBe(true);
  await renewBlocked();
  expect(ids()).toEqual(['1', '5']);

  serve(1);
  EventBus.emit('UserUnblocked', 5);
  expect(ids()).toEqual(['1']);
});
