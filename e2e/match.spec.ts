import type { Page } from '@playwright/test';
import { button, expect, matchable, test } from './journey';
import { listen } from './matchNews';

const start = (page: Page) => button(page, 'Start Chat').last().click();
const place = (page: Page) => page.getByText(/You are currently No\.1 In line/);

test('whoever waits alone is met by a resident', async ({ member }) => {
  const page = await member(101, matchable);
  const news = listen(page);
  await page.reload();
  await start(page);
  await expect(place(page)).toBeVisible();
  await news('join').toEqual([
    expect.objectContaining({ lat: 25.04, lon: 121.53, flying_mode: false, fast: false }),
  ]);
  await expect(page.getByRole('tablist')).toBeHidden({ timeout: 15_000 });
  await news('match').toHaveLength(1);
});

test('a member leaves the line, and a partner who is found elsewhere waits for an answer', async ({
  member,
}) => {
  const page = await member(101, matchable);
  const news = listen(page);
  await page.reload();
  await start(page);
  await expect(place(page)).toBeVisible();
  await button(page, 'Leave').click();
  await expect(button(page, 'Start Chat').last()).toBeVisible();
  await news('leave').toEqual([{ action: 'cancel' }]);

  await start(page);
  await expect(place(page)).toBeVisible();
  await page.getByRole('tab', { name: 'Forum' }).click();
  const found = page.getByRole('dialog', { name: "You've got a match!" });
  await expect(found).toBeVisible({ timeout: 15_000 });
  await found.getByRole('button', { name: 'Skip' }).click();
  await expect(page.getByText('Searching for a new match...')).toBeVisible();
  await news('join').toHaveLength(3);
  await news('stop_connecting').toHaveLength(1);
  await news('hangup').toEqual([expect.objectContaining({ type: 'shake', reason: 'skip' })]);
});

test('nobody is led into a call that the partner has left', async ({ backend, member }) => {
  await backend.control('residents');
  const [atTab, away] = await Promise.all([member(101, matchable), member(103, matchable)]);
  await start(away);
  await away.getByRole('tab', { name: 'Forum' }).click();
  await start(atTab);
  await button(atTab, 'End').click();
  const found = away.getByRole('dialog', { name: "You've got a match!" });
  await found.getByRole('button', { name: 'Start Chat' }).click();
  await expect(away.getByText(/The other user has left/)).toBeVisible();
  await expect(away.getByRole('tablist')).toBeVisible();
  await button(away, 'Confirm').click();
  await expect(button(away, 'Matching')).toBeVisible();
});

test('a search over all tabs can be left only on purpose', async ({ backend, member }) => {
  const fields = { background_waiting_config: { enabled: true, price: 0 } };
  await backend.control('set', { id: 101, fields });
  const page = await member(101, { ...matchable, address: '/?phone=ios' });
  await start(page);
  await expect(place(page)).toBeVisible();
  await button(page, 'Minimize').click();
  await expect(page.getByRole('dialog', { name: '😢' })).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  const leaving = page.getByRole('dialog', { name: /leave Random Match/ });
  await button(page, 'Leave').click();
  await leaving.getByRole('button', { name: 'Cancel' }).click();
  await expect(place(page)).toBeVisible();
  await button(page, 'Leave').click();
  await leaving.getByRole('button', { name: 'OK' }).click();
  await expect(place(page)).toBeHidden();
  await expect(button(page, 'Start Chat').last()).toBeVisible();
});
