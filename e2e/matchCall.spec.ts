import type { Page } from '@playwright/test';
import { expect, type MemberOptions, test } from './journey';
import { listen } from './matchNews';
import { countPackets, flow } from './packets';

const SAM = 141;
const ALEX = 144;

const here: MemberOptions = {
  permissions: ['microphone'],
  storage: { LOCATION_KEY: JSON.stringify({ latitude: 25.04, longitude: 121.53 }) },
};
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const timer = (page: Page) => page.getByRole('timer');

/** Makes the page's time movable and its voices countable, and hears what the match server is told. */
async function prepare(page: Page) {
  await page.clock.install();
  await page.addInitScript(countPackets);
  const news = listen(page);
  await page.reload();
  await expect(button(page, 'Start Chat').last()).toBeVisible();
  return { page, news };
}

async function startTalk(page: Page) {
  await button(page, 'Start Chat').last().click();
  await expect(timer(page)).toHaveText(/06:5\d/, { timeout: 20_000 });
}

test('two strangers talk, both say yes, and go on as friends', async ({ backend, member }) => {
  const sam = await prepare(await member(SAM, here));
  const alex = await prepare(await member(ALEX, here));
  const both = [sam, alex];
  await Promise.all(both.map(({ page }) => startTalk(page)));
  for (const { page } of both) await expect.poll(() => flow(page)).toBeGreaterThan(30);

  await test.step('after half a minute an end is a question', async () => {
    for (const { page } of both) await page.clock.fastForward(31_000);
    await button(sam.page, 'End').click();
    for (const { page } of both)
      await expect(page.getByText('Do you want to be friends?')).toBeVisible();
    expect(sam.news('hangup')).toEqual([
      expect.objectContaining({ type: 'shake', to: ALEX, reason: 'stop_match' }),
    ]);
    await expect.poll(() => flow(sam.page)).toBe(0);
  });

  await test.step('it takes two to say yes', async () => {
    await button(sam.page, 'Accept').dblclick();
    await expect(sam.page.getByText('Waiting for reply...')).toBeVisible();
    await expect(button(sam.page, 'Decline')).toBeHidden();
    await button(alex.page, 'Accept').click();
    for (const { page } of both) await expect(page.getByText("We're friends now!")).toBeVisible();
    expect(sam.news('decide').filter(({ action }) => action)).toHaveLength(1);
  });

  await test.step('friends talk without a limit', async () => {
    for (const { page } of both) await page.clock.fastForward(8_000);
    for (const { page } of both) await expect(timer(page)).toHaveText(/00:0\d/);
    for (const { page } of both) await expect.poll(() => flow(page)).toBeGreaterThan(30);
    await button(sam.page, 'End').click();
    await expect(sam.page.getByRole('tablist')).toBeVisible();
    await expect(alex.page.getByText('Call Ended')).toBeVisible();
    await button(alex.page, 'End').click();
    await expect(alex.page.getByRole('tablist')).toBeVisible();
  });

  const { token } = await backend.control<{ token: string }>('token', { id: SAM });
  const rooms = await fetch(`${backend.origin}/api/rooms?token=${token}`);
  expect(await rooms.json()).toContainEqual(
    expect.objectContaining({ other: expect.objectContaining({ id: ALEX }) }),
  );
});

test('an early end is warned of, and a block that fails is offered again', async ({
  backend,
  member,
}) => {
  const fields = { match_punishment_config: { enabled: true, refresh_cycle: 3600 } };
  await backend.control('set', { id: SAM, fields });
  const storage = {
    ...here.storage,
    HANGUP_TIME_KEY: JSON.stringify({ hangupTimes: 1, lastHangUpTime: Date.now() }),
  };
  const { page, news } = await prepare(await member(SAM, { ...here, storage }));
  await startTalk(page);
  await button(page, 'End').click();
  const warning = page.getByRole('dialog', { name: /Please do not hang up/ });
  await expect(warning).toBeVisible();
  await expect(page.getByRole('tablist')).toBeAttached();

  const reply = { error: { message: 'Please try again' } };
  await backend.control('fault', { route: 'POST /api/me/blocked_users', reply, times: 1 });
  await warning.getByRole('button', { name: 'Report' }).click();
  await page.getByRole('button', { name: 'Block This User' }).click();
  const failure = page.getByRole('dialog', { name: 'Failed to connect to server' });
  await failure.getByRole('button', { name: 'Block This User' }).click();
  const { token } = await backend.control<{ token: string }>('token', { id: SAM });
  const blocked = async () =>
    (await fetch(`${backend.origin}/api/me/blocked_users?token=${token}`)).json();
  await expect.poll(blocked).toHaveLength(1);
  expect(news('hangup')).toHaveLength(1);
});

test('a partner who never comes is given up after twenty seconds', async ({ backend, member }) => {
  const { page, news } = await prepare(await member(SAM, here));
  await backend.control('fault', { route: '/voice', silent: true });
  await button(page, 'Start Chat').last().click();
  await expect(page.getByText('Calling')).toBeVisible({ timeout: 20_000 });
  await page.clock.fastForward(21_000);
  await expect(page.getByText('Call Ended')).toBeVisible();
  expect(news('stop_connecting')).toHaveLength(1);
  expect(news('hangup')).toEqual([expect.objectContaining({ reason: 'empty_room' })]);
  await button(page, 'End').click();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('where friendship has its price, an invitation is paid once', async ({ backend, member }) => {
  const price = 50;
  const fields = {
    coin: 120,
    match_restriction_config: { enabled: true, invitation_price: price, match_call_duration: 32 },
  };
  await backend.control('set', { id: SAM, fields });
  const { page, news } = await prepare(await member(SAM, here));
  await button(page, 'Start Chat').last().click();
  await expect(timer(page)).toHaveText(/00:[23]\d/, { timeout: 20_000 });
  await page.clock.fastForward(33_000);
  await expect(page.getByText('Become friends to see this profile')).toBeVisible();
  expect(news('hangup')).toEqual([expect.objectContaining({ reason: 'stop_match' })]);

  await button(page, 'Be Friends').click();
  await button(page, 'Wave').click();
  const sent = page.getByRole('dialog', { name: 'Invitation sent' });
  await sent.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('tablist')).toBeVisible();
  const { coin } = await backend.control<{ coin: number }>('token', { id: SAM });
  expect(coin).toBe(120 - price);

  await button(page, 'Match Record').click();
  await expect(page.getByText('Not friends yet')).toBeVisible();
});
