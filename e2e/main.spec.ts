import type { Page } from '@playwright/test';
import { button, expect, test } from './journey';

/** The pages have tabs of their own; the main ones come last. */
const selected = (page: Page) =>
  page.getByRole('tablist').last().getByRole('tab', { selected: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

test('a returning member finds the tab they left', async ({ backend, member }) => {
  await backend.control('fault', { route: 'GET /config.json', delay: 2000 });
  const page = await member(101, { storage: { SEGMENT_KEY: '2' } });
  await page.waitForTimeout(1000);
  await expect(page.locator('img[src*=launch_screen]').last()).toBeVisible();
  await expect(selected(page)).toHaveText('Forum');
  await backend.control('mend');

  await tab(page, 'Chat').click();
  await page.reload();
  await expect(selected(page)).toHaveText('Chat');

  await backend.control('set', { id: 102, fields: { tabs: ['match', 'star', 'message'] } });
  await expect(selected(await member(102, { storage: { SEGMENT_KEY: '9' } }))).toHaveText('Random');

  const fields = {
    membership: { is_premium: true },
    force_enter_radio_room_flag: { default_set_live_tab: true },
  };
  await backend.control('set', { id: 103, fields });
  await expect(selected(await member(103, { storage: { SEGMENT_KEY: '1' } }))).toHaveText(/Live/);
});

test('what runs for the member rests in the background and ends with the session', async ({
  backend,
  member,
}) => {
  // The forum asks for nothing that a jump of the clock would call late.
  const page = await member(101, { address: '/applinks/', storage: { SEGMENT_KEY: '2' } });
  await page.clock.install();
  let asked: string[] = [];
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  /** How often the member was reported online, and the unread were counted. */
  const counts = () =>
    ['/v1/ping', '/chat_unread_count'].map(
      (path) => asked.filter((one) => one.endsWith(path)).length,
    );
  const see = (visibilityState: 'visible' | 'hidden') =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, visibilityState);

  await page.goto(backend.origin);
  await expect.poll(counts).toEqual([1, 1]);
  await page.clock.runFor(10_000);
  await expect.poll(counts).toEqual([3, 1]);
  await see('hidden');
  await page.clock.runFor(60_000);
  await expect.poll(counts).toEqual([3, 2]);
  await see('visible');
  await expect.poll(counts).toEqual([4, 3]);

  await expect(tab(page, 'Forum')).toHaveAccessibleName(/Forum, \d/);
  await backend.control('fault', { route: 'GET /api/me/get_tab_notify', cut: true });
  await page.clock.runFor(60_000);
  await expect(tab(page, 'Forum')).toHaveAccessibleName('Forum');

  await button(page, 'Settings').click();
  await button(page, 'Log Out').click();
  await expect(page.getByText('Voice-chat and meet new people')).toBeVisible();
  await page.clock.runFor(1_000);
  asked = [];
  await page.clock.runFor(120_000);
  expect(asked).toEqual([]);
});

test('a message is told wherever the member is', async ({ backend, member }) => {
  const page = await member(117);
  const notice = page.getByRole('button', { name: 'Are you awake?' });
  await expect(tab(page, 'Chat')).toHaveAccessibleName('Chat');
  await expect(async () => {
    const message = { action: 'message', id: 102, to: 117, text: 'Are you awake?' };
    await backend.control('act', message);
    await expect(notice).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(tab(page, 'Chat')).toHaveAccessibleName(/Chat, \d/);
  await notice.click();
  await expect(notice).toBeHidden();
  await expect(tab(page, 'Chat')).toBeHidden();
});
