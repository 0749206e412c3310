/*
 * Plays calls with a resident on a held clock, from the start of the match to what the member sees
 * afterwards. `startCall` brings each test to a placed call and returns `news`, the socket
 * messages heard so far, and `pass`, which moves the page's time on. Settings and faults that
 * shape the start are made before it, and those that hit a running call after it. Since the clock
 * is held, the timer can be compared to the second.
 */
import type { Page } from '@playwright/test';
import {
  ALEX,
  type Backend,
  button,
  expect,
  holdTime,
  type MemberOptions,
  mainTabs,
  matchable,
  requests,
  SAM,
  test,
} from './journey';
import { listen, sendResident } from './matchNews';

/**
 * The app must not be open yet, since `startCall` attaches its listener first and opens the app
 * itself.
 */
const blank: MemberOptions = { ...matchable, address: 'about:blank' };
const timer = (page: Page) => page.getByRole('timer');

/**
 * Opens the app, and a call with a resident. From the press on that begins it no second passes on the page but those that
 * the result lets pass.
 */
async function startCall(backend: Backend, page: Page) {
  // Comes first, so that the press on start finds a partner at once and not a place in line.
  await sendResident(backend);
  const news = listen(page);
  await page.goto('/');
  // Lets the app finish starting while its clock still runs, as its start may wait for timers.
  await expect(button(page, 'Start Chat').last()).toBeVisible();
  const { pass } = await holdTime(page);
  await button(page, 'Start Chat').last().click();
  await expect(button(page, 'End')).toBeVisible();
  // The member may still leave until the call is placed.
  await pass(6);
  return { news, pass };
}

test('an early end is warned of, and a block that fails is offered again', async ({
  backend,
  member,
}) => {
  const fields = { match_punishment_config: { enabled: true, refresh_cycle: 3600 } };
  await backend.control('set', { id: SAM, fields });
  // The object given as `storage` replaces the one in `blank` as a whole, so the entries of
  // `matchable` have to be copied in. The added entry says that the member has hung up once
  // already, just now.
  const storage = {
    ...matchable.storage,
    HANGUP_TIME_KEY: JSON.stringify({ hangupTimes: 1, lastHangUpTime: Date.now() }),
  };
  const page = await member(SAM, { ...blank, storage });
  const { news } = await startCall(backend, page);
  await expect(timer(page)).toHaveText('07:00');
  await button(page, 'End').click();
  const warning = page.getByRole('dialog', { name: /Please do not hang up/ });
  await expect(warning).toBeVisible();
  // Asks only that the tabs are in the page, not that they can be seen, because the warning is
  // open over them.
  await expect(mainTabs(page)).toBeAttached();

  const reply = { error: { message: 'Please try again' } };
  // Fails just one request, so the same button in the failure dialog gets through on the second
  // press.
  await backend.control('fault', { route: 'POST /api/me/blocked_users', reply, times: 1 });
  await warning.getByRole('button', { name: 'Report' }).click();
  await page.getByRole('button', { name: 'Block This User' }).click();
  const failure = page.getByRole('dialog', { name: reply.error.message });
  await failure.getByRole('button', { name: 'Block This User' }).click();
  const { token } = await backend.control<{ token: string }>('token', { id: SAM });
  // Reads the list from the service itself, since a closed dialog would not prove that the block
  // was stored. It is polled because the page's request may still be under way.
  const blocked = async () =>
    (await fetch(`${backend.origin}/api/me/blocked_users?token=${token}`)).json();
  await expect.poll(blocked).toHaveLength(1);
  // Ending, reporting and blocking must together tell the server of one hang-up, not of several.
  await news('hangup').toHaveLength(1);
});

test('a partner who was reported can still be blocked', async ({ backend, member }) => {
  const page = await member(SAM, blank);
  const { news } = await startCall(backend, page);
  await expect(timer(page)).toHaveText('07:00');
  await button(page, 'Block/Report').click();
  await button(page, 'Scammer').click();
  await button(page, 'Block/Report').click();
  await expect(button(page, 'Block This User')).toBeVisible();
  await expect(button(page, 'Scammer')).toBeHidden();
  // Collecting has to begin before the press, or the request could be missed.
  const blocked = requests(page, /POST .*blocked_users/, (request) => request.url());
  await button(page, 'Block This User').click();
  await expect(mainTabs(page)).toBeVisible();
  await blocked.toHaveLength(1);
  await news('hangup').toHaveLength(1);
});

test('a partner who never comes is given up after twenty seconds', async ({ backend, member }) => {
  // Set before the call is placed, so that the partner's voice never answers.
  await backend.control('fault', { route: '/voice', silent: true });
  const page = await member(SAM, blank);
  const { news, pass } = await startCall(backend, page);
  await expect(page.getByText('Calling')).toBeVisible();
  // These 21 seconds exceed the limit of twenty by themselves, so it doesn't matter whether the
  // count began before or after the six that `startCall` let pass.
  await pass(21);
  await expect(page.getByText('Call Ended')).toBeVisible();
  await news('stop_connecting').toHaveLength(1);
  await news('hangup').toEqual([expect.objectContaining({ reason: 'empty_room' })]);
  await button(page, 'End').click();
  await expect(mainTabs(page)).toBeVisible();
});

test('a match that the service has forgotten is over', async ({ backend, member }) => {
  const page = await member(SAM, blank);
  const { pass } = await startCall(backend, page);
  await expect(timer(page)).toHaveText('07:00');
  await backend.control('forget');
  // Six seconds are enough for the app to notice. A call that went on would still have nearly
  // seven minutes left.
  await pass(6);
  await expect(page.getByText('Call Ended')).toBeVisible();
});

test('a member who reads how a match has ended can be called', async ({ backend, member }) => {
  const page = await member(SAM, blank);
  const { pass } = await startCall(backend, page);
  await expect(timer(page)).toHaveText('07:00');
  // Only 40 of the 420 seconds are used up, so it is the press on End that closes the call and not
  // the timer.
  await pass(40);
  await button(page, 'End').click();
  await expect(page.getByText('Do you want to be friends?')).toBeVisible();
  // The question stays unanswered until its time is over. The screen that follows must not keep a
  // new call from coming in.
  await pass(32);
  await expect(page.getByText('Call Ended')).toBeVisible();
  await backend.control('act', { action: 'call', id: ALEX, to: SAM });
  await expect(page.getByText('Want to chat with you')).toBeVisible();
  await expect(mainTabs(page)).toBeVisible();
});

test('where friendship has its price, an invitation is paid once', async ({ backend, member }) => {
  const price = 50;
  const fields = {
    coin: 120,
    match_restriction_config: { enabled: true, invitation_price: price, match_call_duration: 32 },
  };
  await backend.control('set', { id: SAM, fields });
  const page = await member(SAM, blank);
  const { news, pass } = await startCall(backend, page);
  await expect(timer(page)).toHaveText('00:32');
  // One second more than the call's 32, so the limit ends it without a press, and the reason sent
  // is `stop_match`.
  await pass(33);
  await expect(page.getByText('Become friends to see this profile')).toBeVisible();
  await news('hangup').toEqual([expect.objectContaining({ reason: 'stop_match' })]);

  await button(page, 'Be Friends').click();
  await button(page, 'Wave').click();
  const sent = page.getByRole('dialog', { name: 'Invitation sent' });
  await sent.getByRole('button', { name: 'OK' }).click();
  await expect(mainTabs(page)).toBeVisible();
  const { coin } = await backend.control<{ coin: number }>('token', { id: SAM });
  // 120 - 50 leaves 70. The balance would also have covered a second payment, which would leave
  // 20, so the sum tells one charge from two.
  expect(coin).toBe(120 - price);

  await button(page, 'Match Record').click();
  await expect(page.getByText('Not friends yet')).toBeVisible();
});

test('nobody is called a friend before the service has heard the yes that the app says', async ({
  backend,
  member,
}) => {
  const match_restriction_config = {
    enabled: true,
    enable_auto_approve: true,
    invitation_price: 50,
    match_call_duration: 32,
  };
  await backend.control('set', { id: SAM, fields: { match_restriction_config } });
  const page = await member(SAM, blank);
  const { pass } = await startCall(backend, page);
  await expect(timer(page)).toHaveText('00:32');
  // Cut only once the call runs, since the match itself needs this connection.
  await backend.control('fault', { route: '/socket.io', cut: true });
  await pass(33);
  await expect(page.getByText('Call Ended')).toBeVisible();
  const news = page.getByText(/You've been added as friends|You're now friends/);
  // The yes can't get through yet. The end of the call is awaited first, because the news would be
  // absent before that screen in any case.
  await expect(news).toBeHidden();
  await backend.control('mend');
  // Nothing is pressed after the mending: the app has to send its yes again by itself.
  await expect(news).toBeVisible();
});
