/*
 * Buys a spotlight and watches videos for cans as a member would, while the backend cuts a route,
 * moves its clock or changes the length of the videos, and checks that neither is counted twice.
 * The order of steps matters: each `backend.control` call comes before the press or reload that is
 * to meet its effect.
 */
import { button, expect, mainTabs, requests, SAM, test } from './journey';

test('a spotlight runs from its payment on, though nobody can say how long, and is not sold twice', async ({
  backend,
  member,
}) => {
  const page = await member(SAM);
  await mainTabs(page).getByRole('tab', { name: 'Active' }).click();
  const openSpotlight = () => button(page, 'Turn the Spotlight on').click();
  // Holds from 50:00 to 60:59, so a slow run still passes, whereas two hours sold in a row, 119:58
  // say, would not match.
  const left = page.getByText(/^(60|5\d):\d\d remaining$/);

  await backend.control('fault', { route: 'GET /api/me/spotlight_config_info', cut: true });
  await openSpotlight();
  await button(page, /^Turn Spotlight on for/).click();
  await button(page, 'Buy').click();
  const greeting = page.getByRole('dialog', { name: "You're in the Spotlight" });
  await greeting.getByRole('button', { name: 'OK' }).click();
  await openSpotlight();
  await expect(left).toBeVisible();

  await backend.control('mend');
  await page.reload();
  await openSpotlight();
  await expect(left).toBeVisible();

  // An hour is 3,600 seconds, so this jump leaves the spotlight 100 seconds past its end.
  await backend.control('clock', { seconds: 3_700 });
  await page.getByText('See your Spotlight report.').click();
  await expect(button(page, 'Light up again')).toBeEnabled();
});

test('a video brings its reward once, and nothing when it is closed early', async ({
  backend,
  member,
}) => {
  const lasts = (seconds: number) => backend.control('videos', { seconds });
  // Long enough that the video is still running when it is closed below.
  await lasts(600);
  const page = await member(SAM);
  await mainTabs(page).getByRole('tab', { name: 'Random' }).click();
  await button(page, 'Free Rewards').click();
  const claims = requests(page, /finish$/);
  const watch = button(page, 'Watch').first();
  await watch.click();
  await expect(page.getByText('Your reward comes in')).toBeVisible();
  // The next one is fetched as soon as this one closes.
  await lasts(1);
  await button(page, 'Close').click();
  await watch.click();
  await expect(page.getByText('You have your reward.')).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByRole('dialog', { name: 'Rewarded 5 Cans' })).toBeVisible();
  // Two viewings make one claim: the one that was closed early has sent none.
  await claims.toHaveLength(1);
});
