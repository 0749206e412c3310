/*
 * Has the backend carry out a paid broadcast and a post while their answers are lost, and checks
 * that the app finds out later that they worked. In both tests the faults are set before the
 * submitting press, `mend` lifts them, and an `online` event then prompts the page. The first test
 * compares the member's balance before and after; in the second, the question about discarding is
 * still open when the news arrives.
 */
import { button, expect, idOf, SAM, settle, test } from './journey';

test('what turns out late to have worked closes its form, and costs nothing more', async ({
  backend,
  member,
}) => {
  // Asks the backend and not the page, so a charge that the page doesn't know of would count too.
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
  // Stands in for the browser finding its network again, since its own connection never dropped.
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect(page.getByText(/it has worked after all, for 100 cans/)).toBeVisible();
  await expect(form).toBeHidden();
  await expect(page.getByText('Good night, trams!', { exact: true })).toBeVisible();
  // This only opens the form anew. It must be empty, as the old text has been sent, and the
  // balance must have fallen by one price: from 500 to 400, say, not to 300.
  await button(page, 'Broadcast, 100 cans').click();
  await expect(field).toHaveValue('');
  expect(await cans()).toBe(before - 100);
});

test('a post that arrives while its author is asked whether to give it up goes all the same', async ({
  backend,
  member,
}) => {
  const page = await member(await idOf(backend, 'Theo'), { permissions: ['microphone'] });
  await page.getByRole('tab', { name: 'Forum' }).click();
  await button(page, 'Create Post').click();
  await button(page, 'Accept').click();
  await page.getByRole('textbox').fill('Who is awake?');
  await button(page, 'Next Step').click();
  // Covers two requests, so a second try at posting loses its answer as well.
  await backend.control('fault', { route: 'POST /api/articles', lost: true, times: 2 });
  await backend.control('fault', { route: 'DELETE /api/requests', cut: true });
  await button(page, 'Publish').click();
  await expect(page.getByText('Your post is kept')).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'Back').click();
  await button(page, 'Cancel').click();
  const giveUp = button(page, 'Discard');
  await expect(giveUp).toBeVisible();

  await backend.control('mend');
  await page.evaluate(() => dispatchEvent(new Event('online')));
  const post = page.getByText('Who is awake?');
  await expect(page.getByText(/it has worked after all/)).toBeVisible();
  await expect(post).toBeVisible();
  // The question was asked before the post was known to exist, yet a yes must take the post away.
  // The reload then shows that it is gone from the backend and not just from the screen.
  await giveUp.click();
  await expect(post).toBeHidden();
  await page.reload();
  await page.getByRole('tab', { name: 'Forum' }).click();
  await settle(page);
  await expect(post).toBeHidden();
});
