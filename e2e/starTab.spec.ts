/*
 * Follows members over the tab with the lists of people: waving, calling from a profile, unlocking
 * lists by a purchase, and the layout of a host's tile. Each test opens the page with the same
 * stored values, which put the member on that tab. Positions are measured as boxes on the screen,
 * both for the return to a list and for the words on a face.
 */
import type { Page } from '@playwright/test';
import { button, counting, expect, idOf, reach, test } from './journey';

const onTheTab = { SEGMENT_KEY: '1', firstTimeClickLike: 'true', last_expose_users_prompt: '2999' };
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

test('a member looks for people, waves, calls, and comes back to where they were', async ({
  backend,
  member,
}) => {
  await backend.control('residents');
  const page = await member(await idOf(backend, 'Kit'), {
    permissions: ['microphone'],
    storage: onTheTab,
  });
  await button(page, 'Wave: Mia').click();
  await page.getByRole('textbox').fill('Hello there');
  await page.getByRole('dialog').getByRole('button', { name: 'Wave' }).click();
  await expect(button(page, 'Sent: Mia')).toBeVisible();

  const ava = page.getByRole('button', { name: /^Ava\b/ });
  await page.mouse.move(200, 400);
  // The list is scrolled until she is reached, so that there is a position to lose when her
  // profile opens.
  await reach(page, ava, 600);
  // The page comes to rest where she can be pressed.
  await ava.click({ trial: true });
  // Measured after the trial click, which waits until she no longer moves. A box taken during the
  // scrolling would not match the one after the return.
  const before = await ava.boundingBox();
  await ava.click();
  await button(page, 'Free Call').click();
  await expect(page.getByRole('timer')).toHaveText(counting);
  await button(page, 'End').click();
  await button(page, 'Back').click();
  await expect(ava).toBeInViewport();
  // Being in view is not enough: the list has to stand exactly where it stood, which may take a
  // moment.
  await expect.poll(() => ava.boundingBox()).toEqual(before);

  // A tab waits for nothing, and each is found as it was left.
  await page.context().setOffline(true);
  // From here on there is no connection, so each tab has to show itself from what the page already
  // holds.
  await tab(page, 'My visitors').click();
  await expect(ava).toBeHidden();
  await tab(page, 'Forum').click();
  await tab(page, 'Active').click();
  // My visitors was chosen before the change to Forum, and is still the selected one after the
  // return to Active.
  await expect(tab(page, 'My visitors')).toHaveAttribute('aria-selected', 'true');
  await tab(page, 'All').click();
  await expect(ava).toBeInViewport();
});

test('the lists behind a mask open with the membership', async ({ backend, member }) => {
  const ellis = await idOf(backend, 'Ellis');
  const page = await member(ellis, { storage: onTheTab });
  await tab(page, 'My visitors').click();
  await expect(button(page, 'Unlock to view')).toBeVisible();
  await tab(page, 'Nearby').click();
  await button(page, "See Who's Nearby").click();
  await button(page, 'Try it for free').click();
  const store = page.getByRole('dialog', { name: 'Test store' });
  await store.getByRole('button', { name: 'Buy', exact: true }).click();
  await button(page, 'OK').click();
  await expect(button(page, /^Wave: /).first()).toBeVisible();
  await tab(page, 'My visitors').click();
  // One purchase, made from Nearby, has to open the visitors as well, without a reload between.
  await expect(button(page, 'Unlock to view')).toHaveCount(0);
  await expect(button(page, /^Wave: /).first()).toBeVisible();
});

test('the words about a host stand above their face, also where a press on it calls them', async ({
  backend,
  member,
}) => {
  const id = await idOf(backend, 'Drew');
  const grid = { enabled: true, call_directly: true };
  await backend.control('set', { id, fields: { premium_chat_grid_config: grid } });
  const page = await member(id, { storage: onTheTab });
  const face = button(page, /^Call: /).first();
  const state = face.getByText(/^(Active|Busy)$/);
  const [around, chip] = [await face.boundingBox(), await state.boundingBox()];
  // Both boxes are measured from the top of the window: a face at 300 and words at 312 give 12,
  // which passes. If either box is missing the value is null, and the comparison fails.
  expect(chip && around && chip.y - around.y).toBeLessThan(20);
});
