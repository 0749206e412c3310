/*
 * Drives the comment bar through its field and Send button, with alerts and `createComment`
 * replaced by mocks. `open` renders it with a fresh user and a stub page; the tests then check the
 * text in the field, the calls of `close` and the newest state of the post in `ForumUpdateStore`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { openWishes } from '@/core/openWishes';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import type { ArticleJson } from '@/models/ArticleJson';
import { User } from '@/models/User';
import { pass, startPhone } from '@/ui/dialogs/testPhone';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { type ForumPage, ForumPageProvider } from '../state/ForumPage';
import { QuickCommentBar } from './QuickCommentBar';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`. The arrow around it puts off the reading until an alert is shown.
 */
const mockAlert = jest.fn();
jest.mock('@/platform/alerts', () => ({ alert: (...words: unknown[]) => mockAlert(...words) }));
const send = jest.spyOn(ApiClient.sharedInstance(), 'createComment');

const close = jest.fn();
/**
 * `close` is shared by the tests, so its calls are cleared at each opening.
 */
async function open(post: ArticleJson) {
  await startPhone();
  session.user = new User();
  close.mockClear();
  render(
    <ForumPageProvider value={{ buttonClickEvent: () => {} } as unknown as ForumPage}>
      <QuickCommentBar post={post} close={close} />
    </ForumPageProvider>,
  );
  return screen.getByRole<HTMLTextAreaElement>('textbox');
}

it('keeps a comment that was refused, and counts one that was taken', async () => {
  const post = { id: 71, title: 'Who is up?', comments_count: 4 };
  const field = await open(post);
  fireEvent.change(field, { target: { value: 'Me! ' } });
  fireEvent.click(screen.getByText('🎂'));
  send.mockRejectedValueOnce(new ServerError({ message: 'Not now.' }));
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  await pass(1_000);
  expect([field.value, close.mock.calls.length]).toEqual(['Me! 🎂', 0]);
  expect(mockAlert.mock.lastCall).toContain('Not now.');

  send.mockResolvedValue({ id: 1 });
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  // This press falls while the first is still being handled and must add no request: of the two
  // calls expected below, one was refused and one was taken.
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  await pass(1_000);
  const comment = expect.objectContaining({ message: 'Me! 🎂', voice_id: '' });
  expect(send.mock.calls).toEqual(Array(2).fill([71, comment, expect.anything()]));
  expect(close).toHaveBeenCalledTimes(1);
  expect(ForumUpdateStore.newest(post)).toMatchObject({ comments_count: 5, tempComment: 'Me! 🎂' });
});

it.each([
  ['closes', 'Me! ', 1],
  ['stays with other words', 'Me, too!', 0],
])('%s when the comment turns out to be there after all', async (_, next, closings) => {
  const post = { id: 72, title: 'Who is up?' };
  const field = await open(post);
  const { line, operation } = keyedService(() => ({ id: 2 }));
  send.mockImplementation(operation as never);
  line.push('lost', 'cut');
  fireEvent.change(field, { target: { value: 'Me! ' } });
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  await pass(0);
  // The member types while the outcome is still open. Unchanged words are cleared and the bar
  // closes; other words are a new draft and must stay.
  fireEvent.change(field, { target: { value: next } });
  await act(openWishes.settle);
  expect([field.value, close.mock.calls.length]).toEqual([closings ? '' : next, closings]);
  // The post shows the trimmed words that were sent, whatever the field holds by now.
  expect(ForumUpdateStore.newest(post)).toMatchObject({ tempComment: 'Me!' });
});
