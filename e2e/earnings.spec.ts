import type { Page } from '@playwright/test';
import { button, expect, requests, test } from './journey';

const go = (page: Page) => button(page, /^(Next|Start)$/).click();

test('a host says at what price they take calls, and is paid out once', async ({
  backend,
  member,
}) => {
  const { id } = await backend.control<{ id: number }>('token', { email: 'host@orlem.example' });
  const page = await member(id, { permissions: ['camera'] });
  // A hint at a missed call.
  await button(page, 'Cancel').click();
  await page.getByRole('tab', { name: 'Selected', exact: true }).click();
  const isPublic = page.getByRole('switch', { name: 'Enable Premium Call' });
  await isPublic.click();
  const choose = async (name: string) => {
    await page.getByRole('radio', { name }).click();
    await go(page);
  };
  await choose('Late night');
  await choose('200/Min');
  await page.getByRole('switch', { name: 'Video Call' }).click();
  await go(page);
  await choose('300/Min');
  await expect(isPublic).toBeChecked();

  await button(page, 'My Records').click();
  await page.getByRole('tab', { name: 'Withdraw' }).click();
  const payments = requests(page, /POST .*\/cash_change/);
  await button(page, 'Withdraw').dblclick();
  await expect(button(page, 'Withdraw')).toBeDisabled();
  await expect(page.getByText('NT$ 0')).toBeVisible();
  await payments.toHaveLength(1);

  await page.reload();
  await expect(isPublic).toBeChecked();
  await expect(page.getByText('200/Min')).toBeVisible();
});
