import { render } from '@testing-library/react';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { MessageList } from './MessageList';
import type { ChatMessage } from './state/ChatMessage';

const heard: string[] = [];
jest.mock('@/platform/spoken', () => ({ say: (words: string) => heard.push(words) }));
jest.mock('@legendapp/list/react-native', () => ({ LegendList: () => null }));

const entry = (_id: string, user: object, fields: Partial<ChatMessage> = {}): ChatMessage => ({
  _id,
  kind: 'message',
  text: _id,
  user,
  createdAt: new Date(),
  ...fields,
});

it('says once to screen reader users what others write, wherever own entries stand meanwhile', async () => {
  jest.useFakeTimers();
  await loadStrings('en');
  session.user = Object.assign(new User(), { id: 1 });
  const hi = entry('Hi', { _id: 2, name: 'Ann' });
  const own = entry('Hello', { _id: 1 });
  const { rerender } = render(<MessageList messages={[]} />);
  const pages: ChatMessage[][] = [
    [{ ...own, sending: 'pending' }],
    [hi, { ...own, sending: 'pending' }],
    [{ ...own, sending: 'pending' }, hi],
    [hi, own],
    [entry('left', {}, { kind: 'leave', text: undefined }), hi, own],
  ];
  for (const messages of pages) {
    rerender(<MessageList messages={messages} />);
    jest.advanceTimersByTime(1_000);
  }
  expect(heard).toEqual(['Ann: Hi', 'The other user has left the chat.']);
});
