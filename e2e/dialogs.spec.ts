import { expect, holdTime, test } from './journey';

test('dialogs take turns and hold the keys until they are answered', async ({ phone }) => {
  const page = await phone({ address: 'about:blank' });
  await page.clock.install();
  await page.goto('/gallery');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Dialogs').click();

  await test.step('of two asked for at once, the second waits', async () => {
    await button('Two at once').click();
    const first = page.getByRole('dialog', { name: 'First' });
    await expect(first).toContainText('Close First');
    await expect(first).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(button('Close First')).toBeFocused();
    // Long enough for the second to close itself, if it were there.
    await page.clock.runFor(5000);
    await expect(page.getByRole('status')).toBeEmpty();
    const { release } = await holdTime(page);
    await page.keyboard.press('Enter');
    await expect(page.getByRole('dialog', { name: 'Second' })).toBeVisible();
    await release();
    await expect(page.getByRole('status')).toHaveText('Second answered');
    await expect(button('Two at once')).toBeFocused();
  });

  await test.step('one that has to make room tells its opener', async () => {
    await button('One in place of another').click();
    await expect(page.getByRole('dialog', { name: 'Second' })).toBeVisible();
    await expect(page.getByText('First replaced')).toBeVisible();
    await button('Close Second').click();
  });

  await test.step('escape closes only what may be cancelled', async () => {
    await button('Action sheet').click();
    await expect(button('Violence')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(button('Violence')).toBeHidden();
    await button('Microphone').click();
    await expect(page.getByRole('dialog')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toBeVisible();
  });
});

test('a sheet over a part of a screen holds the keys, too', async ({ phone }) => {
  const page = await phone({ address: '/gallery' });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Panels').click();
  await button('Slide-up sheet').click();
  await expect(button('Lanterns')).toBeInViewport();
  await page.keyboard.press('Tab');
  await expect(button('Close')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button('Lanterns')).toBeHidden();
  await expect(button('Slide-up sheet')).toBeFocused();
});
