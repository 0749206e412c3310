import type { Page } from '@playwright/test';
import { button, expect, mainTabs } from './journey';

/** Opens a voice room of the member's own, in which others can sit down. */
export async function hostRoom(page: Page, topic: string) {
  await mainTabs(page).getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('tab', { name: 'Voice room' }).click();
  await button(page, /Open a Voice Room/).click();
  await page.getByRole('textbox').fill(topic);
  await button(page, 'Go Live').click();
  await isOpen(page);
}

/** Seats and buttons stand there before the service has opened the room. */
export const isOpen = (page: Page) => expect(button(page, 'Mute')).toBeEnabled();
