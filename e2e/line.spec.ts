/*
 * Puts members in line for a partner and then disturbs the wait: connections are cut, the server
 * forgets who waits, the page reloads, a second phone searches too. The place notice shows that a
 * search is alive, an enabled start button that none is, and the End button that a partner was
 * met. Faults set through the backend last until they are mended, so what stands between the two
 * happens while the app can't hear the server.
 */
import type { Page } from '@playwright/test';
import { button, expect, holdTime, matchable, test } from './journey';
import { keepWaiting, listen, sendResident } from './matchNews';
import { messageField, openChat } from './openChat';

const startButton = (page: Page) => button(page, 'Start Chat').last();
const start = (page: Page) => startButton(page).click();
const place = (page: Page) => page.getByText(/You are currently No\.\d+ In line/);

const lineIsCut = { route: '/socket.io', cut: true };

test('a search outlives a server that closes the connection or forgets who waits, and never comes back when it was left', async ({
  backend,
  member,
}) => {
  await keepWaiting(backend);
  const blank = { ...matchable, address: 'about:blank' };
  const [page, other] = await Promise.all([member(101, blank), member(103, matchable)]);
  // The page is still blank here, so the listener is in place before the app connects and the
  // first has_call is counted too.
  const news = listen(page);
  await page.goto('/');
  await start(page);
  await expect(place(page)).toBeVisible();
  await backend.control('disconnect', { id: 101 });
  await news('has_call').toHaveLength(2);
  await expect(place(page)).toBeVisible();
  // A closed connection alone costs no new join: the server still knew the member, so the count
  // stays at 1. It rises to 2 only further down, after the server has been made to forget.
  await news('join').toHaveLength(1);

  await backend.control('fault', lineIsCut);
  await expect(place(page)).toBeHidden();
  // This has to fall between the cut and the mend, so that the app finds out only when it connects
  // again.
  await backend.control('forget', { id: 101 });
  await backend.control('mend');
  await news('join').toHaveLength(2);
  await expect(place(page)).toBeVisible();

  await backend.control('fault', lineIsCut);
  await expect(place(page)).toBeHidden();
  await button(page, 'Leave').click();
  await expect(button(page, 'Connecting…')).toBeDisabled();
  await backend.control('mend');
  await expect(startButton(page)).toBeEnabled();
  // Two members who search meet each other, as the test with two phones shows. That 103 gets a
  // place in line instead of a partner proves that 101 has really left it.
  await start(other);
  await expect(place(other)).toBeVisible();
  await expect(startButton(page)).toBeEnabled();
});

test('a partner who is found while the app starts anew is met', async ({ backend, member }) => {
  await keepWaiting(backend);
  const page = await member(101, matchable);
  await start(page);
  await expect(place(page)).toBeVisible();

  await backend.control('fault', lineIsCut);
  // The wait is set up before the reload, or a quick answer would be missed. The partner is sent
  // only after that answer, while the socket is still cut, so the app can learn of them only after
  // the mend.
  const stillWaits = page.waitForResponse(/match_status/);
  await page.reload();
  await stillWaits;
  await sendResident(backend);
  await backend.control('mend');
  await expect(button(page, 'End')).toBeVisible();
});

test('a search begins although the server does not tell how the last one ended', async ({
  backend,
  member,
}) => {
  await backend.control('fault', { route: 'GET /match_status', silent: true });
  const page = await member(101, matchable);
  await start(page);
  await expect(place(page)).toBeVisible();
});

test('a member is at home on two phones', async ({ backend, member }) => {
  await keepWaiting(backend);
  const write = (id: number, to: number, text: string) =>
    backend.control('act', { action: 'message', id, to, text });
  await write(103, 101, 'Hello');
  const [first, second, other] = await Promise.all([
    member(101, matchable),
    member(101, matchable),
    member(103, matchable),
  ]);
  for (const page of [first, second]) await openChat(page, '小雨');
  await messageField(first).fill('Hi there');
  await button(first, 'Send').click();
  await write(103, 101, 'How are you?');
  for (const page of [first, second]) {
    // The three texts arrive in different ways: one was stored before either phone opened, one is
    // sent by the first phone, one comes in live. A count of exactly 1 fails on a lost text as
    // well as on a doubled one.
    for (const text of ['Hello', 'Hi there', 'How are you?'])
      await expect(page.getByText(text, { exact: true }).filter({ visible: true })).toHaveCount(1);
    await page.getByRole('button', { name: 'Back' }).click();
    await page.getByRole('tab', { name: 'Random' }).click();
  }

  await start(first);
  await expect(place(first)).toBeVisible();
  // A member has one search at a time: the second phone takes it over, the first gets its start
  // button back, and the partner appears on the second alone.
  await start(second);
  await expect(place(second)).toBeVisible();
  await expect(startButton(first)).toBeEnabled();
  await start(other);
  await expect(button(second, 'End')).toBeVisible();
  await expect(startButton(first)).toBeEnabled();
});

test('where there is no radar a member reads while they wait, and a partner who is found waits for an answer', async ({
  backend,
  member,
}) => {
  await keepWaiting(backend);
  const fields = { match_radar_config: { enabled: false } };
  await backend.control('set', { id: 101, fields });
  const [page, other] = await Promise.all([member(101, matchable), member(103, matchable)]);
  await start(page);
  await button(page, 'When nobody speaks').click();
  const text = page.frameLocator('iframe');
  await text.getByRole('link', { name: 'Next: Songs for a quiet night' }).click();
  await expect(text.getByRole('heading', { name: 'Songs for a quiet night' })).toBeVisible();
  // This button lies outside the frame, yet it steps back within the reading, from the second text
  // to the first.
  await button(page, 'Back').click();
  await expect(text.getByRole('heading', { name: 'When nobody speaks' })).toBeVisible();

  await holdTime(page);
  await start(other);
  const found = page.getByRole('dialog', { name: "You've got a match!" });
  await found.getByRole('button', { name: 'Start Chat' }).click();
  await expect(button(page, 'End')).toBeVisible();
  await expect(page.locator('iframe')).toBeHidden();
});
