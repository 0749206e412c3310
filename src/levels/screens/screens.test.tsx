/*
 * Renders the level screens over a client whose methods are spied on, and checks what the member
 * would read or press. open loads the strings, imports a screen and renders it; press then clicks
 * by role and name. Where the order of answers matters, later gives promises that the test settles
 * by hand. The user in the session is made anew before each test, and tests adjust it with
 * changeUser.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import type { ToppedUpRecords } from '@/api/routes/levels';
import { ServerError } from '@/api/ServerError';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { Unreached } from '@/platform/SpokenError';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with mock. The array is touched when an alert is shown, by which time it exists.
 */
const mockAlerts: string[] = [];
jest.mock('@/platform/alerts', () => ({ alert: (title: string) => mockAlerts.push(title) }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

/**
 * The screens ask for the same shared instance, so a spy set on this one reaches their calls.
 */
const client = ApiClient.sharedInstance();
const navigator = navigatorOf(1, 1);

/** An answer that comes when the test says so. */
function later<T>() {
  // These empty functions are replaced at once: a Promise runs its callback synchronously, so the
  // return below spreads the real ones.
  let answer = { come: (_: T) => {}, fail: (_: Error) => {} };
  const promise = new Promise<T>((come, fail) => {
    answer = { come, fail };
  });
  return { promise, ...answer };
}

async function open(
  load: () => Promise<{ default: React.ComponentType<{ navigator: typeof navigator }> }>,
) {
  // Must come before the import: levelPages reads its titles from Strings while its module is
  // evaluated. That is why screens are passed as functions that import them.
  await loadStrings('en');
  const { default: Screen } = await load();
  // The async act also lets answers that are ready at once arrive, so tests can read the screen
  // straight after open.
  return act(async () => render(<Screen navigator={navigator} />));
}
const press = (role: string, name: string) =>
  act(async () => void fireEvent.click(screen.getByRole(role, { name })));

beforeEach(() => {
  jest.restoreAllMocks();
  // Emptied in place, because the mocked alert keeps pushing to this same array.
  mockAlerts.length = 0;
  session.user = Object.assign(new User(), { id: 5, vipBadgeLevel: 7 });
});

it('shows the newest VIP record, whichever comes last', async () => {
  const [first, second] = [later<object>(), later<object>()];
  jest
    .spyOn(client, 'fetchVIPInfoV2')
    .mockReturnValueOnce(first.promise)
    .mockReturnValueOnce(second.promise);
  await open(() => import('./VipBadgeLevelView'));
  // The change of user starts a second load while the first is still open. The second answer then
  // comes first, and the late one with level 7 must not replace it.
  await act(async () => changeUser({ coin: 1 }));
  await act(async () => second.come({ vipBadgeLevel: 8, nextStage: 900 }));
  await act(async () => first.come({ vipBadgeLevel: 7, nextStage: 800 }));
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('Duke');
  screen.getByText('For Pope, send 900 likes.');
});

it('says why a level could not be loaded, and tries again', async () => {
  jest
    .spyOn(client, 'fetchGLevelInfo')
    .mockRejectedValueOnce(new ServerError({ message: 'Closed for a minute' }))
    .mockResolvedValueOnce({ gLevel: 12, lastStage: 0, currentStage: 1, nextStage: 5 });
  await open(() => import('./GLevelView'));
  screen.getByText('Closed for a minute');
  await press('button', 'Retry');
  // From 0 to 5 with 1 reached: 1 - 0 is gained and 5 - 1 = 4 are left.
  screen.getByText('You have 1 EXP. 4 more EXP to level up!');
});

it('shows a streamer the level that the session knows when it can’t be loaded', async () => {
  changeUser({ streamerLevelInfo: { streamerLevel: 5, streamerLikes: 70 } });
  // With the request failing, level 5 from the session is all there is to draw from.
  jest.spyOn(client, 'fetchStreamerLevel').mockRejectedValue(new Error('offline'));
  await open(() => import('./StreamerLevelView'));
  expect(screen.getAllByAltText(/LV/).map((badge) => badge.getAttribute('alt'))).toEqual([
    'LV.5',
    'LV.5',
    'LV.6',
  ]);
});

describe('the switches of VIP members', () => {
  const isOn = () =>
    screen.getByRole('switch', { name: 'Hide Badges' }).getAttribute('aria-checked') === 'true';

  /** A service that has it like this and loses its first answers. */
  async function openSwitch(toggle: boolean, lost = 0) {
    let losses = lost;
    const pressed = later<void>();
    // Answers wait until the test has made all its presses. The count of losses is shared by flips
    // and reads of the record: with 2, the first two answers throw and the third gets through.
    const answer = async <T,>(record: T) => {
      await pressed.promise;
      losses -= 1;
      if (losses >= 0) throw new Unreached();
      return record;
    };
    jest.spyOn(client, 'toggleHideBadge').mockImplementation(() => {
      // The flip happens before the answer can be lost, so the service may have changed although
      // the caller sees an error.
      toggle = !toggle;
      return answer({ toggle });
    });
    jest
      .spyOn(client, 'meShow')
      .mockImplementation(() => answer(Object.assign(new User(), { id: 1, hideBadge: toggle })));
    // Without this privilege the switch would be disabled; level 7 is just enough for it.
    changeUser({ vLevelPrivilege: { hide_v_level: 7 } });
    await open(() => import('./VipSettingView'));
    return {
      has: () => toggle,
      async pressed(times: number) {
        for (let i = 0; i < times; i += 1) await press('switch', 'Hide Badges');
        await act(async () => pressed.come());
      },
    };
  }

  it.each([
    ['one press', false, 1],
    ['one press, after another device had done the same', true, 1],
    ['a press too many', false, 2],
    ['three quick presses', false, 3],
  ])('end as the member wants after %s', async (_, toggle, presses) => {
    const service = await openSwitch(toggle);
    await service.pressed(presses);
    // The switch starts off, so an odd number of presses means on. Where another device was first,
    // the service holds true: the first flip gives false, which isn't wanted, and a second one
    // gives true.
    expect([isOn(), service.has()]).toEqual(Array(2).fill(presses % 2 === 1));
  });

  it.each([1, 2])('show nothing that was to be hidden after %i lost answers', async (lost) => {
    const service = await openSwitch(false, lost);
    await service.pressed(1);
    expect(service.has()).toBe(true);
    // After one lost answer the record is read and the switch is right already. After two, that
    // read is lost as well and the switch shows off; the next press reads the record first and
    // finds that no flip is needed.
    if (!isOn()) await service.pressed(1);
    expect([isOn(), service.has()]).toEqual([true, true]);
  });

  it('go back when the service refuses, and say why', async () => {
    jest
      .spyOn(client, 'toggleHideBadge')
      .mockRejectedValue(new ServerError({ message: 'Not today' }));
    changeUser({ vLevelPrivilege: { hide_v_level: 7 }, hideBadge: true });
    await open(() => import('./VipSettingView'));
    await press('switch', 'Hide Badges');
    // A refusal means that nothing was flipped, so the switch returns to the user's flag, which is
    // still true.
    expect(isOn()).toBe(true);
    expect(mockAlerts).toEqual(['Not today']);
  });

  // The member has level 7. Without a table the captions use the usual levels 7 and 9 and both
  // switches are locked; with the table, 7 reaches 3 but not 8.
  it.each([
    [undefined, ['Earl privileges', 'Pope privileges'], [false, false]],
    [{ hide_v_level: 8, silent_join: 3 }, ['Duke privileges', 'LV.3 privileges'], [false, true]],
  ])('name the level that grants them: %j', async (vLevelPrivilege, captions, granted) => {
    changeUser({ vLevelPrivilege });
    await open(() => import('./VipSettingView'));
    for (const caption of captions) screen.getByText(caption);
    const switches = screen.getAllByRole('switch');
    expect(switches.map((one) => one.getAttribute('aria-disabled') !== 'true')).toEqual(granted);
  });
});

describe('what was topped up', () => {
  const month = (name: string): ToppedUpRecords => ({
    records: [{ month: name, type: 'topup', topup_type: 'extra', topped_up_coins: 1200 }],
  });

  it('asks for the same earlier months again after a failure', async () => {
    const fetch = jest
      .spyOn(client, 'fetchToppedUpRecords')
      .mockResolvedValueOnce({})
      .mockRejectedValueOnce(new Unreached())
      .mockResolvedValueOnce(month('2025/03'));
    await open(() => import('./ToppedUpRecordsView'));
    screen.getByText('No records for previous 5 months');
    await press('button', 'More...');
    screen.getByText('Failed to connect to server');
    await press('button', 'More...');
    screen.getByText('2025/03 Rewards');
    screen.getByText(/with 36 months at most/);
    // The offset moves on only after a success, so the failed request is repeated unchanged. Its
    // limit is 36 - 6 = 30, the months beyond the latest ones.
    expect(fetch.mock.calls).toEqual([
      [{ offset: 0, limit: 6 }],
      [{ offset: 6, limit: 30 }],
      [{ offset: 6, limit: 30 }],
    ]);
    expect(screen.queryByRole('button', { name: 'More...' })).toBeNull();
  });
});
