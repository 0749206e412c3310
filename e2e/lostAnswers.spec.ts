import { button, expect, SAM, test } from './journey';

test('what turns out late to have worked closes its form, and costs nothing more', async ({
  backend,
  member,
}) => {
  const cans = async () => (await backend.control<{ coin: number }>('token', { id: SAM })).coin;
  const before = await cans();
  const page = await member(SAM);
  await page.getByRole('tab', { name: 'Forum' }).click();
  await button(page, 'Forum Broadcast').click();
  await button(page, 'Broadcast, 100 cans').click();
  const form = page.getByRole('dialog', { name: 'What do you want to say?' });
  const field = form.getByRole('textbox');
  await field.fill('Good night, trams!');

  // The answer gets lost, and nobody can be asked what has come of it.
  await backend.control('fault', { route: 'POST /api/megaphones', lost: true });
  await backend.control('fault', { route: 'DELETE /api/requests', cut: true });
  await form.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Failed to connect to server')).toBeVisible();
  await button(page, 'OK').click();
  await expect(field).toHaveValue('Good night, trams!');

  await backend.control('mend');
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect(page.getByText(/it has worked after all, for 100 cans/)).toBeVisible();
  await expect(form).toBeHidden();
  await expect(page.getByText('Good night, trams!', { exact: true })).toBeVisible();
  await button(page, 'Broadcast, 100 cans').click();
  await expect(field).toHaveValue('');
  expect(await cans()).toBe(before - 100);
});
