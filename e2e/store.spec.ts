/*
 * Buys a pack in the browser's test store, loses the answer to its receipt, and expects the cans
 * after a reload. The balance is the proof that nothing is credited twice, and a second purchase
 * shows that the pack can be bought again.
 */
import type { Page } from '@playwright/test';
import { button, expect, test } from './journey';

/** Pays for the recommended pack in the store's own window. */
async function buyCans(page: Page) {
  await button(page, 'Purchase').first().click();
  await button(page, 'Buy').click();
  const payment = page.getByRole('dialog', { name: 'Test store' });
  await expect(payment).toContainText('$4.99');
  await payment.getByRole('button', { name: 'Buy', exact: true }).click();
}

test('cans whose receipt got no answer are there after the next start, and only once', async ({
  backend,
  member,
}) => {
  const email = 'plain@orlem.example';
  const { id } = await backend.control<{ id: number }>('token', { email });
  // An odd balance makes the sums plain: 7 + 300 = 307 after the first pack, and 607 after the
  // second. A double credit would show 607 too early.
  const fields = { coin: 7, tabs: ['match', 'personal'], default_tab: 'personal' };
  await backend.control('set', { id, fields });
  const page = await member(id);

  await backend.control('fault', { route: 'POST /mobileapi/receipt', lost: true });
  await buyCans(page);
  await expect(page.getByRole('dialog', { name: 'Payment received' })).toBeVisible();

  await backend.control('mend');
  await page.reload();
  await expect(page.getByRole('dialog', { name: /purchased 300 cans/ })).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('307', { exact: true })).toBeVisible();
  // Once the receipt has its answer, the pack is for sale again.
  const waiting = () => page.evaluate(() => localStorage.getItem('FAIL_RECEIPT_ITEMS'));
  // The second purchase waits until the stored list of unanswered receipts is empty.
  await expect.poll(waiting).toBe('[]');
  await buyCans(page);
  await expect(page.getByRole('dialog', { name: /purchased 300 cans/ })).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('607', { exact: true })).toBeVisible();
});
