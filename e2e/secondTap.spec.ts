import type { Locator, Page } from '@playwright/test';
import { button, expect, mainTabs, matchable, requests, settle, test } from './journey';
import { keepWaiting, listen } from './matchNews';

type Box = Record<'x' | 'y' | 'width' | 'height', number>;

/**
 * Taps twice on one place, the second time when `next` has come up. However slow the machine is, that is within the half
 * second in which it takes no press.
 */
async function tapTwice(page: Page, pressed: Locator, next: Locator) {
  await pressed.click({ trial: true });
  const time = await page.context().newCDPSession(page);
  await time.send('Animation.enable');
  await time.send('Animation.setPlaybackRate', { playbackRate: 0 });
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
