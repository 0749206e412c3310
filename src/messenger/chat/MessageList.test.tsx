/*
 * Renders the list with one array of entries after another and collects in `heard` what reaches
 * the mocked `say`. `LegendList` draws nothing here, so the test covers the announcements alone,
 * not the rows.
 */
import { render } from '@testing-library/react';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { type Chat, ChatProvider } from './ChatContext';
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

const list = (messages: ChatMessage[], isLocked = false) => (
  <ChatProvider value={{ isLocked } as Chat}>
    <MessageList messages={messages} />
  </ChatProvider>
);

it('says once to screen reader users what others write, wherever own entries stand meanwhile', async () => {
  jest.useFakeTimers();
  await loadStrings('en');
  // Entries whose user has `_id` 1 now count as own, and those of `_id` 2 as written by another.
  session.user = Object.assign(new User(), { id: 1 });
  const hi = entry('Hi', { _id: 2, name: 'Ann' });
  const own = entry('Hello', { _id: 1 });
  const { rerender } = render(list([]));
  const pages: ChatMessage[][] = [
    [{ ...own, sending: 'pending' }],
    [hi, { ...own, sending: 'pending' }],
    [{ ...own, sending: 'pending' }, hi],
    [hi, own],
    [entry('left', {}, { kind: 'leave', text: undefined }), hi, own],
  ];
  const show = (messages: ChatMessage[], isLocked = false) => {
    rerender(list(messages, isLocked));
    jest.advanceTimersByTime(1_000);
  };
  // `Hi` is the newest entry of others on the second, third and fourth page, yet is heard once.
  // The first page holds only an own entry and adds nothing.
  for (const messages of pages) show(messages);
  expect(heard).toEqual(['Ann: Hi', 'The other user has left the chat.']);
  // In a locked chat the sender's name gives way to `Stranger`.
  show([entry('Guess who', { _id: -7, name: '＊＊＊' })], true);
  expect(heard.at(-1)).toBe('Stranger: Guess who');
});
