/*
 * Checks when the boost button and the hints appear during a search. The manager and the
 * connection are replaced by mocks that read one shared object; wait fills that object, then
 * renders both components. Each test therefore sets its state through wait before it looks at the
 * screen.
 */
import { act, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { idle, type Line } from '../state/line';
import { FastLineupStatus } from '../state/MatchTabEnums';

/**
 * The prefix matters: Jest lifts jest.mock above the other statements and lets its factory refer
 * to outer variables only if their names begin with mock.
 */
const mockAround = { line: idle, isConnected: true };
jest.mock('../MatchManager', () => ({
  MatchManager: {
    // Reads the line at each call, so a line set by wait is seen without mocking again.
    shareInstance: () => ({ use: () => mockAround.line, setupMateSpeedBoostTicket() {} }),
  },
}));
jest.mock('../state/useSocketConnected', () => ({
  useSocketConnected: () => mockAround.isConnected,
}));

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.spyOn(ApiClient.sharedInstance(), 'fetchMateSpeedBoostTicket').mockResolvedValue({});
  session.user = Object.assign(new User(), {
    id: 1,
    enableSpeedUp: true,
    matchRadarConfig: { enable: true, first_hint: 'Somebody is about to hear your voice.' },
  });
});

async function wait(line: Partial<Line>, isConnected = true) {
  // Starts from idle each time, so nothing from an earlier test's line is left over.
  Object.assign(mockAround, { line: { ...idle, phase: 'waiting', ...line }, isConnected });
  const { FastPass } = await import('./FastPass');
  const { WaitingHints } = await import('./WaitingHints');
  // The async act also lets promises that are already resolved, such as the mocked ticket request,
  // settle before the checks.
  await act(async () => {
    render(
      <>
        <WaitingHints />
        <FastPass navigator={navigatorOf(1, 1)} />
      </>,
    );
  });
}

const { Show, Waiting } = FastLineupStatus;
const at = (number: number) => ({ hint: { number, second: 60, lineupText: '' } });

// The last value is the number of buttons expected. A place of 0 differs from a missing hint: the
// first still shows the boost, the second doesn't.
it.each<[string, Partial<Line>, number]>([
  ['to whoever has somebody before them', { fastLineupStatus: Show, ...at(2) }, 1],
  ['to nobody who is the first in line', { fastLineupStatus: Show, ...at(1) }, 0],
  ['to nobody whose place is not known yet', { fastLineupStatus: Show }, 0],
  ['where the service tells no places', { fastLineupStatus: Show, ...at(0) }, 1],
  ['still, where it has brought the member there', { fastLineupStatus: Waiting, ...at(1) }, 1],
])('a boost is shown %s', async (_, line, buttons) => {
  await wait(line);
  expect(screen.queryAllByRole('button')).toHaveLength(buttons);
});

it('hides hints and disables the boost without a connection', async () => {
  await wait({ fastLineupStatus: Show, ...at(2) }, false);
  expect(screen.queryByText(/about to hear/)).toBeNull();
  expect(screen.getByRole('button').getAttribute('aria-disabled')).toBe('true');
});
