/*
 * Presses the same spot twice in quick succession and checks that the second press does not hit
 * what came up in between: no post is published, no search ended, nothing paid twice. `tapTwice`
 * does the pressing in both tests; each case gives it the button and a sign that the next thing is
 * there. What was really done is then read from the requests, the news the page sends or the
 * backend's own record.
 */
import type { Locator, Page } from '@playwright/test';
import { button, expect, mainTabs, matchable, requests, SAM, settle, test } from './journey';
import { keepWaiting, listen } from './matchNews';
import { openChat } from './openChat';

type Box = Record<'x' | 'y' | 'width' | 'height', number>;

/**
 * Taps twice on one place, the second time when `next` has come up. However slow the machine is, that is within the half
 * second in which it takes no press.
 */
async function tapTwice(page: Page, pressed: Locator, next: Locator) {
  // A trial waits until the button can be pressed but does not press it; the bare mouse presses
  // below have no such wait.
  await pressed.click({ trial: true });
  const time = await page.context().newCDPSession(page);
  await time.send('Animation.enable');
  // At rate 0 the page's animations stand still, so the half second cannot run out while the test
  // waits for `next`.
  await time.send('Animation.setPlaybackRate', { playbackRate: 0 });
  // Measured once, before the first tap: by the second one the button may be gone, and the same
  // point is wanted. At x 20 and width 100 both taps land at 70.
  const { x, y, width, height } = (await pressed.boundingBox()) as Box;
  const tap = () => page.mouse.click(x + width / 2, y + height / 2);
  await tap();
  await expect(next).toBeVisible();
  await tap();
  await settle(page);
  await time.send('Animation.setPlaybackRate', { playbackRate: 1 });
}

test('a second tap is not meant for what has come up under the finger', async ({
  backend,
  member,
}) => {
  await keepWaiting(backend);
  // Starts on an empty page, so that `listen` is in place before the app loads.
  const page = await member(101, { ...matchable, address: 'about:blank' });
  const news = listen(page);
  await page.goto('/');
  const posts = requests(page, /POST .*\/api\/articles$/, () => 'post');

  await test.step('it publishes no post', async () => {
    await page.getByRole('tab', { name: 'Forum' }).click();
    await button(page, 'Create Post').click();
    await button(page, 'Accept').click();
    await page.getByRole('textbox').fill('Just a thought.');
    await tapTwice(page, button(page, 'Next Step'), button(page, 'Publish'));
    await posts.toEqual([]);
    // A later press has to work, so the button is not dead for good, and the list then holds
    // exactly one post.
    await button(page, 'Publish').click();
    await expect(page.getByText('Just a thought.')).toBeVisible();
    await posts.toEqual(['post']);
  });

  await test.step('it neither ends the search nor explains it', async () => {
    await mainTabs(page).getByRole('tab', { name: 'Random' }).click();
    const place = page.getByText(/You are currently No\.1 In line/);
    await tapTwice(page, button(page, 'Start Chat').last(), place);
    await news('leave').toEqual([]);
    await expect(page.getByRole('dialog')).toBeHidden();
  });
});

test('two taps pay once, also where the next offer stands ready', async ({ backend, member }) => {
  const sam = { id: SAM };
  await backend.control('set', { ...sam, fields: { coin: 6000, pearl: 50 } });
  // Reads the purse from the backend, so that a check does not rely on what the page shows.
  const own = () => backend.control<Record<'token' | 'coin' | 'pearl', never>>('token', sam);
  const { token } = await own();
  const ask = async (path: string, fields: object = {}) => {
    const reply = await fetch(`${backend.origin}/api/groups${path}`, {
      method: 'POST',
      body: JSON.stringify({ token, ...fields }),
    });
    return reply.json();
  };
  await ask('', { name: 'Quiet Corner' });
  const [{ id: group_id }] = await ask('/search', { keyword: 'Quiet Corner' });
  // Enough for two more levels.
  await ask('/donate', { group_id, coin: 3000 });
  const page = await member(SAM);

  await mainTabs(page).getByRole('tab', { name: 'Explore' }).click();
  await button(page, 'Pearl Gacha').click();
  const machine = page.frameLocator('iframe');
  const open = machine.getByRole('button', { name: 'Open one for 10 pearls' });
  await tapTwice(page, open, machine.getByText('You have 40 pearls'));
  // 50 pearls less 10 are 40; a second opening would leave 30.
  expect(await own()).toHaveProperty('pearl', 40);
  await page.goBack();

  await button(page, /^Clan/).click();
  await tapTwice(page, button(page, 'Upgrade'), page.getByText('Upgrade Successful!'));
  // The donation would pay for level 3 as well, so level 2 shows that the second tap bought
  // nothing.
  expect(await ask('/search', { keyword: 'Quiet Corner' })).toMatchObject([
    { level_skin_info: { level: 2 } },
  ]);
  await page.goBack();

  await openChat(page, 'Mia');
  await button(page, 'Mia').first().click();
  await button(page, /^Guardian Knight/).click();
  // Read just before the purchase, since the clan and its donation may have changed the sum set at
  // the start.
  const { coin } = await own();
  await tapTwice(page, button(page, 'Steal'), page.getByText(/Spend just 110 cans/));
  // The first price is 100 and the next offer 110, so a second purchase would take 210 in all.
  expect(await own()).toHaveProperty('coin', coin - 100);
  // The knight is asked whether they want to outbid themselves.
  await button(page, 'Steal').click();
  await expect(page.getByRole('dialog')).toContainText('already');
});
