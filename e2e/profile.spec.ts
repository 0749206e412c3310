/*
 * Follows members from a list or a chat to someone's profile, and checks what is shown, paid for
 * or withheld there. Answers are held back or made to fail on purpose, so that the moments between
 * a press and its reply can be checked.
 */
import type { Page } from '@playwright/test';
import { button, expect, hold, idOf, requests, SAM, test } from './journey';
import { openChat } from './openChat';

const title = (page: Page, name: string) => page.getByRole('heading', { name }).last();

test('a face leads to its profile at once, and one press follows them once', async ({
  backend,
  member,
}) => {
  const fields = { online_bar: { display: true, intent: 'profile' } };
  await backend.control('set', { id: SAM, fields });
  // Only one of those who are online speaks Thai.
  const storage = { STAR_FILTER_KEY: JSON.stringify({ filterLanguages: [26] }) };
  const page = await member(SAM, { storage });
  // Held before the press, so the title below can only come from what the page already knew.
  // `Wave` has to wait for the answer.
  const release = await hold(page, '**/api/professions/*view_from=star_list*');
  await button(page, 'Ploy').click();
  await expect(title(page, 'Ploy')).toBeVisible();
  await expect(button(page, 'Wave')).toBeHidden();
  release();
  await expect(button(page, 'Wave')).toBeVisible();

  const follows = requests(page, /POST .*followed_users/);
  const refusal = { reply: { error: { message: 'No' } }, times: 1 };
  await backend.control('fault', { route: 'POST /api/me/followed_users', ...refusal });
  // Keeps the first request open during both clicks; a second one would then show up in `follows`.
  const answer = await hold(page, '**/followed_users*');
  await button(page, 'Follow').dblclick();
  await follows.toHaveLength(1);
  answer();
  const refused = page.getByRole('dialog', { name: 'No', exact: true });
  await button(refused, 'OK').click();
  // The refusal was for one time only, so this press succeeds, and it shows that the button works
  // again after an error.
  await button(page, 'Follow').click();
  await expect(button(page, 'Following')).toBeVisible();
});

test('pictures of a friend open with the cans bought for them, and a blocked friend is gone from everywhere', async ({
  backend,
  member,
}) => {
  await backend.control('residents');
  const sam = { id: SAM };
  // With a plan for calls, pictures are open in the lists.
  await backend.control('set', {
    ...sam,
    fields: { coin: 10, membership: { is_premium: true } },
  });
  const page = await member(sam.id);
  await openChat(page, 'Mia');
  await button(page, 'Mia').first().click();
  const third = button(page, 'Picture 3 / 5');
  await expect(third).toBeAttached();
  const unlock = button(page, 'Unlock 30');
  // Finds the picture by its address, so a count of 0 means that the page doesn't have it, not
  // just that it is covered.
  const clear = third.locator('img[src*="hot-beverage"]');
  await expect(unlock).toBeHidden();
  await third.scrollIntoViewIfNeeded();
  await third.click({ position: { x: 40, y: 40 } });
  await expect(unlock).toHaveCount(2);
  // Not even its address was sent.
  await expect(clear).toHaveCount(0);

  // The pictures on the whole screen make room for the offer; those below open when the cans are there.
  await unlock.last().click();
  await button(page, 'Continue').click();
  await page
    .getByRole('dialog', { name: 'Test store' })
    .getByRole('button', { name: 'Buy', exact: true })
    .click();
  await button(page, 'OK').click();
  await expect(unlock).toHaveCount(0);
  await expect(clear).toHaveCount(1);
  const { coin } = await backend.control<{ coin: number }>('token', sam);
  // 10 + 100 - 30 leaves 80, and any other whole number of hundreds bought ends in 80 too. Paying
  // twice would end in 50.
  expect(coin % 100).toBe(80);

  await button(page, 'Report').click();
  await button(page, 'Block This User').click();
  await button(page, 'Block').click();
  await button(page, 'OK').click();
  // Waits for the list to be there first, as `Mia` would also be absent from an empty page.
  await expect(page.getByRole('button', { name: /^Theo/ })).toBeVisible();
  await expect(page.getByText('Mia')).toHaveCount(0);
});

test('only premium sees the profiles of friends where the service wants it so', async ({
  backend,
  member,
}) => {
  const fields = { profile_lock_config: { new_friend_premium_lock: true } };
  const ellis = await idOf(backend, 'Ellis');
  await backend.control('set', { id: ellis, fields });
  const page = await member(ellis);
  // Attached before the profile opens, so that a request for its articles can't go unnoticed.
  const posts = requests(page, /professions\/\d+\/articles/, (request) => request.url());
  await openChat(page, 'Mia');
  await button(page, 'Mia').first().click();
  await expect(page.getByText('Want more interactions?')).toBeVisible();
  await expect(page.getByText('Music, Coffee')).toBeHidden();
  // An empty list passes at once, so this comes after the offer is seen, when the profile has had
  // its chance to ask.
  await posts.toEqual([]);
});
