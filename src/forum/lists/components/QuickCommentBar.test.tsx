import { fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { pass, startPhone } from '@/ui/dialogs/testPhone';
import { ForumUpdateStore } from '../../ForumUpdateStore';
import { type ForumPage, ForumPageProvider } from '../state/ForumPage';
import { QuickCommentBar } from './QuickCommentBar';

const mockAlert = jest.fn();
jest.mock('@/platform/alerts', () => ({ alert: (...words: unknown[]) => mockAlert(...words) }));
const send = jest.spyOn(ApiClient.sharedInstance(), 'createComment');

it('keeps a comment that was refused, and counts one that was taken', async () => {
  await startPhone();
  session.user = new User();
  const close = jest.fn();
  const post = { id: 71, title: 'Who is up?', comments_count: 4 };
  render(
    <ForumPageProvider value={{ buttonClickEvent: () => {} } as unknown as ForumPage}>
      <QuickCommentBar post={post} close={close} />
    </ForumPageProvider>,
  );
  const field = screen.getByRole<HTMLTextAreaElement>('textbox');
  fireEvent.change(field, { target: { value: 'Me! ' } });
  fireEvent.click(screen.getByText('🎂'));
  send.mockRejectedValueOnce(new ServerError({ message: 'Not now.' }));
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  await pass(1_000);
  expect([field.value, close.mock.calls.length]).toEqual(['Me! 🎂', 0]);
  expect(mockAlert.mock.lastCall).toContain('Not now.');

  send.mockResolvedValue({ id: 1 });
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  await pass(1_000);
  const comment = expect.objectContaining({ message: 'Me! 🎂', voice_id: '' });
  expect(send.mock.calls).toEqual(Array(2).fill([71, comment, expect.anything()]));
  expect(close).toHaveBeenCalledTimes(1);
  expect(ForumUpdateStore.newest(post)).toMatchObject({ comments_count: 5, tempComment: 'Me! 🎂' });
});
