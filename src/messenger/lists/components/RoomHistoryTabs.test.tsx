/*
 * Checks which page the tabs open on, first from the conversations present and then from the page
 * remembered in the session. Pages are plain words, so the visible text tells which one is open.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { AccountState, session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { RecordListManager } from '../state/RecordListManager';
import { RoomHistoryTabs } from './RoomHistoryTabs';

const listOf = (...rows: string[]) => ({ use: () => ({ rows, status: 'ready' }) });

/**
 * Removes the earlier tree, so that one page word is found, but keeps the session, so successive
 * calls act like later visits.
 */
function open(friends: string[], stars: string[]) {
  cleanup();
  const lists = { normal: listOf(...friends), professional: listOf(...stars) };
  render(
    <RoomHistoryTabs
      manager={{ lists } as unknown as RecordListManager}
      hasStarNews={false}
      onStarPage={() => {}}
      pages={['friends', 'stars', 'rooms'].map((text) => () => <Text key={text}>{text}</Text>)}
    />,
  );
  return shown();
}
const shown = () => screen.getByText(/^(friends|stars|rooms)$/).textContent;

// The test finds a tab by its English name.
beforeAll(() => loadStrings('en'));
beforeEach(() => {
  Object.assign(session, new AccountState());
  session.user = new User();
});

it('opens where the member has talked, and from then on where they were last', () => {
  expect(open(['Ann'], ['Ava'])).toBe('stars');
  expect(open(['Ann'], [])).toBe('friends');
  // The call before has stored page 0, which now outweighs the only conversation being on the
  // stars page.
  expect(open([], ['Ava'])).toBe('friends');
  fireEvent.click(screen.getByRole('tab', { name: 'Voice room' }));
  expect([shown(), open([], ['Ava'])]).toEqual(['rooms', 'rooms']);
});
