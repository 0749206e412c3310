import type { Page } from '@playwright/test';
import { button, expect, hold, requests, SAM, see, test } from './journey';

/** The member has looked at another app meanwhile. */
async function comeBack(page: Page) {
  await see(page, 'hidden');
  await see(page, 'visible');
}

/** Until the result is called, the phone learns nothing new about its member. */
const keepUnaware = (page: Page) => hold(page, '**/api/me?*');

test('a member with two phones buys a membership once, and again when it has ended', async ({
  backend,
  member,
}) => {
  const { id } = await backend.control<{ id: number }>('token', { email: 'plain@orlem.example' });
  const fields = { tabs: ['match', 'star', 'personal'], default_tab: 'personal' };
  await backend.control('set', { id, fields });
  const [first, second] = await Promise.all([member(id), member(id)]);
  const store = (page: Page) => page.getByRole('dialog', { name: 'Test store' });
  const held = (page: Page) => page.getByText('Purchased', { exact: true });

  await button(second, 'Upgrade').click();
  await expect(store(second)).toBeVisible();
  await button(store(second), 'Cancel').click();
  const tell = await keepUnaware(second);
  await button(first, 'Upgrade').click();
  await button(store(first), 'Buy').click();
  await button(first, 'OK').click();
  await expect(held(first)).toHaveCount(3);

  await button(second, 'Upgrade').click();
  tell();
  await expect(second.getByRole('dialog', { name: 'You have a membership' })).toBeVisible();
  await button(second, 'OK').click();
  await expect(held(second)).toHaveCount(3);

  await backend.control('set', { id, fields: { membership: {} } });
  await comeBack(first);
  await expect(button(first, 'Upgrade')).toBeVisible();
});

test('what a member writes and buys on one phone holds on the other', async ({
  backend,
  member,
}) => {
  await backend.control('set', { id: SAM, fields: { coin: 0, nickname_changed_count: 1 } });
  const [first, second] = await Promise.all([member(SAM), member(SAM)]);
  const updates = requests(second, /PUT .*\/api\/me$/, (request) => {
    const { name, intro, birthday, target_label } = request.postDataJSON();
    return { name, intro, birthday, target_label };
  });
  for (const page of [first, second]) {
    await button(page, 'Settings').first().click();
    await button(page, 'Edit').click();
  }
  await button(first, 'Music').click();
  await first.getByRole('textbox', { name: 'Edit Info' }).fill('Trams at night');
  await button(first, 'Back').last().click();
  await button(first, 'Save').click();
  await expect(button(first, 'Edit')).toBeVisible();
  // Cans for another name, bought there as well.
  await backend.control('set', { id: SAM, fields: { coin: 300 } });

  await button(second, 'Sam').last().click();
  await second.getByRole('textbox').fill('Samuel');
  await button(second, 'Submit').click();
  await button(second, 'Confirm').click();
  await expect(button(second, 'Samuel')).toBeVisible();
  await comeBack(second);
  await expect(button(second, 'Trams at night')).toBeVisible();
  await button(second, 'Save').click();
  await updates.toEqual([{ name: 'Samuel' }]);
  await expect(button(second, 'Edit')).toBeVisible();
  const { coin, intro, name } = await backend.control<Record<string, unknown>>('token', {
    id: SAM,
  });
  expect({ coin, intro, name }).toEqual({ coin: 200, intro: 'Trams at night', name: 'Samuel' });
});

test('a message that was not paid, since the cans went on the other phone, leads to more of them', async ({
  backend,
  member,
}) => {
  const [alex, host] = await Promise.all(
    ['premium', 'host'].map((name) =>
      backend.control<{ id: number; token: string }>('token', { email: `${name}@orlem.example` }),
    ),
  );
  if (!alex || !host) throw new Error('Somebody has left.');
  const post = async (path: string, body: object) =>
    (
      await fetch(`${backend.origin}/api/${path}`, { method: 'POST', body: JSON.stringify(body) })
    ).json();
  const { id } = await post(`professions/${host.id}/dial`, { token: alex.token });
  await post(`rooms/${id}/message`, { token: host.token, message: 'Hello' });

  const page = await member(alex.id, { address: 'about:blank' });
  const tell = await keepUnaware(page);
  await page.goto('/');
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('tab', { name: 'Active Users' }).click();
  await button(page, /^Jamie/).click();
  await backend.control('set', { id: alex.id, fields: { coin: 0 } });
  await page.getByRole('textbox').fill('Good evening');
  await button(page, 'Send').click();
  await expect(button(page, 'Purchase Cans')).toBeVisible();

  await backend.control('set', { id: alex.id, fields: { coin: 300 } });
  tell();
  await comeBack(page);
  await button(page, 'Retry').click();
  await expect(button(page, 'Retry')).toBeHidden();
  await expect
    .poll(async () => (await backend.control<{ coin: number }>('token', { id: alex.id })).coin)
    .toBe(295);
});
