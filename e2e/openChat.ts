import type { Page } from '@playwright/test';
import { expect } from './journey';

/** Where a message is written. */
export const messageField = (page: Page) =>
  page.getByRole('textbox', { name: 'Type a message...' });

/** From the main screen to the chat with a friend. */
export async function openChat(page: Page, name: string) {
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('tab', { name: 'Friends' }).click();
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
  await expect(messageField(page)).toBeVisible();
}
