/*
 * Tries the game panel from outside, through its buttons, its iframe and the calls it makes, with
 * the server's answers replaced by spies. The cases centre on timing: answers that come after the
 * member has moved on, starts that fail, and closing while the balance is still awaited.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { GamePanel } from './GamePanel';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

const client = ApiClient.sharedInstance();
/**
 * The two games differ in form on purpose of coverage: one has game_id and no source, the other id
 * and sourceId. The first is expected to be sent with source 0, the second with 4.
 */
const stars = { game_id: 1, name: 'Stars' };
const roofs = { id: 2, name: 'Roofs', sourceId: 4 };
const url = 'https://games.example/play?pass=';
const start = jest.spyOn(client, 'fetchGameUrl');
const failure = jest.spyOn(Alerts, 'failure').mockImplementation(() => {});
const close = jest.fn();
const report = jest.fn();

/**
 * The strings must be loaded before rendering, since buttons are found by their English names. The
 * empty act lets promises begun on mounting settle.
 */
async function open(props: Partial<Parameters<typeof GamePanel>[0]> = {}) {
  await loadStrings('en');
  const view = render(
    <GamePanel navigator={{} as Navigator} report={report} close={close} {...props} />,
  );
  await act(async () => {});
  return view;
}
/**
 * The asynchronous act also waits for promises that the click sets off.
 */
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name })));
/**
 * Undefined while no iframe is there.
 */
const page = () => document.querySelector('iframe')?.getAttribute('src');

// Clearing forgets the calls but keeps the implementations, so the muted failure alert stays
// muted. By default the ranking fails and the balance never arrives.
beforeEach(() => {
  jest.clearAllMocks();
  const liveGameConfig = { enabled: true, available_games: [stars, roofs] };
  session.user = Object.assign(new User(), { id: 1, coin: 9, liveGameConfig });
  jest.spyOn(client, 'fetchGameRanking').mockRejectedValue(new Error('nobody knows'));
  jest.spyOn(client, 'fetchCoin').mockReturnValue(new Promise(() => {}));
});

// Holds back the first game's answer until the second is open. When it arrives at last, the iframe
// must still show the second.
it('leads to a game and back, and hears no answer for one that was left', async () => {
  let answer = (_: { url: string }) => {};
  start.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await open({ roomHistoryId: 77 });
  await press('Stars');
  expect(start).toHaveBeenCalledWith({ game_id: 1, source_id: 0, room_history_id: 77 });
  expect(screen.getByRole('status').textContent).toBe('Buy Cans to play.');
  await press('Game Lobby');
  start.mockResolvedValueOnce({ url: `${url}roofs` });
  await press('Roofs');
  expect(start).toHaveBeenCalledWith({ game_id: 2, source_id: 4, room_history_id: 77 });
  await act(async () => answer({ url: `${url}stars` }));
  expect(page()).toBe(`${url}roofs`);
  expect(report.mock.calls.flat()).toEqual(['ClickGame_1', 'BackToGameLobby', 'ClickGame_2']);
});

it('says so when a game does not start, and leaves no empty panel behind', async () => {
  start.mockRejectedValue(new Error('closed'));
  await open();
  await press('Stars');
  expect(failure).toHaveBeenCalledTimes(1);
  expect(close).not.toHaveBeenCalled();
  expect(screen.getByText('Roofs')).toBeDefined();
  // Opened straight on a game, the panel has no lobby to fall back on, so the failed start closes
  // it.
  await open({ game: stars });
  expect(failure).toHaveBeenCalledTimes(2);
  expect(close).toHaveBeenCalledTimes(1);
});

// The balance request stays pending for the whole test, so closing cannot depend on its answer.
it('closes at once, whatever becomes of the balance, and is silent about a start that fails then', async () => {
  let fail = (_: Error) => {};
  start.mockReturnValueOnce(
    new Promise((_, reject) => {
      fail = reject;
    }),
  );
  const { unmount } = await open({ game: stars });
  // Set before the press, so that timers started by closing run on the fake clock and one second
  // can pass at once.
  jest.useFakeTimers();
  await press('Close');
  act(() => void jest.advanceTimersByTime(1000));
  jest.useRealTimers();
  expect(close).toHaveBeenCalled();
  unmount();
  expect(client.fetchCoin).toHaveBeenCalled();
  // The start fails only after unmounting, and no alert may follow.
  await act(async () => fail(new Error('late')));
  expect(failure).not.toHaveBeenCalled();
});
