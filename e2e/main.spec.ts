import type { Page } from '@playwright/test';
import { button, expect, freeze, hold, mainTabs, see, settle, test } from './journey';
import { listen } from './matchNews';

const selected = (page: Page) => mainTabs(page).getByRole('tab', { selected: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

test('a returning member finds the tab they left', async ({ backend, member }) => {
  const page = await member(101, { address: 'about:blank', storage: { SEGMENT_KEY: '2' } });
  const answer = await hold(page, '**/config.json');
  // Doesn't wait for the whole page, since the picture may have gone by then.
  await page.goto('/', { waitUntil: 'commit' });
  await expect(page.getByRole('img', { name: 'Orlem', exact: true }).first()).toBeVisible();
  answer();
  await expect(selected(page)).toHaveText('Forum');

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

const MOMENT_MS = 200;

test('what runs for the member rests in the background and ends with the session', async ({
  member,
}) => {
  // The forum asks for nothing that a jump of the clock would call late.
  const page = await member(101, { address: 'about:blank', storage: { SEGMENT_KEY: '2' } });
  await page.clock.install();
  // A jump of the clock would also cut the connection, after which the unread are counted anew.
  await page.routeWebSocket(/socket\.io/, () => {});
  let asked: string[] = [];
  page.on('request', (request) => {
    if (/fetch|xhr/.test(request.resourceType())) asked.push(new URL(request.url()).pathname);
  });
  const minutes = (count: number) => () => page.clock.runFor(count * 60_000);
  /** The page's requests in that time. */
  const during = async (pass: () => Promise<unknown>) => {
    await settle(page);
    asked = [];
    await pass();
    await settle(page);
    // Requests that make way for others leave a moment after them.
    await page.clock.runFor(MOMENT_MS);
    await settle(page);
    return asked.filter((path) => path !== '/index.html');
  };
  /** Whether the member is reported online so often in that time, or once more, and how often the unread are counted. */
  const counts = async (pings: number, pass: () => Promise<unknown>) => {
    const paths = await during(pass);
    const count = (path: string) => paths.filter((one) => one.endsWith(path)).length;
    const more = count('/v1/ping') - pings;
    return [more === 0 || (pings > 0 && more === 1), count('/chat_unread_count')];
  };

  await page.goto('/');
  await expect(tab(page, 'Forum')).toHaveAccessibleName(/Forum, \d/);
  await freeze(page);
  expect(await counts(12, minutes(1))).toEqual([true, 1]);
  await see(page, 'hidden');
  expect(await counts(0, minutes(1))).toEqual([true, 1]);
  const comeBack = async () => {
    await see(page, 'visible');
    // The app waits a little for its connection, which never comes here.
    await page.clock.runFor(2_000);
  };
  expect(await counts(1, comeBack)).toEqual([true, 1]);

  await button(page, 'Settings').click();
  await button(page, 'Privacy').click();
  await button(page, 'Log Out').click();
  await expect(page.getByText('Voice-chat and meet new people')).toBeVisible();
  // Reports of the session are on their way.
  await during(minutes(1));
  expect(await during(minutes(2))).toEqual([]);
});

test('a message is told wherever the member is', async ({ backend, member }) => {
  const page = await member(117, { address: 'about:blank' });
  const news = listen(page);
  await page.goto('/');
  await expect(tab(page, 'Chat')).toHaveAccessibleName('Chat');
  await news('has_call').toHaveLength(1);
  const write = () =>
    backend.control('act', { action: 'message', id: 102, to: 117, text: 'Are you awake?' });
  await write();
  await expect(tab(page, 'Chat')).toHaveAccessibleName(/Chat, \d/);
  const notice = page.getByRole('button', { name: 'Are you awake?' });
  // It stays for a moment, in which a busy machine may not get to press it.
  await expect(async () => {
    if (!(await notice.isVisible())) await write();
    await notice.click({ timeout: 2000 });
  }).toPass();
  await expect(notice).toBeHidden();
  await expect(tab(page, 'Chat')).toBeHidden();
});
