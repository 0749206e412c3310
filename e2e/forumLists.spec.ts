import { button, expect, reach, SAM, settle, test } from './journey';

test('members read, like and comment on posts, and find the lists as they left them', async ({
  backend,
  member,
}) => {
  const page = await member(101, { storage: { SEGMENT_KEY: '2' } });
  await expect(page.getByRole('heading', { name: 'Voice room' })).toBeVisible();
  await page.getByRole('tab', { name: 'Latest' }).click();
  const scrollTo = async (text: string | RegExp, distance = 500) => {
    await page.mouse.move(200, 400);
    await reach(page, page.getByText(text).last(), distance);
  };

  const words = page.getByText(/^My cat watched the rain/);
  await scrollTo(/^My cat watched the rain/);
  /** The count beside a sign below those words. */
  const sign = (name: string) =>
    words.locator(`xpath=following::*[@role="button"][contains(., "${name}")][1]`);
  const count = async (name: string) => Number(/\d+/.exec((await sign(name).textContent()) ?? ''));
  const [likes, comments] = [await count('Like'), await count('Comment')];
  await sign('Like').click();
  await expect(sign('Like')).toContainText(String(likes + 1));
  await words.click();
  const field = page.getByRole('textbox', { name: 'Reply...' });
  await field.fill('Mine, too!');
  await button(page, 'Send').click();
  await expect(field).toHaveValue('');
  await expect(page.getByText('Mine, too!', { exact: true })).toBeVisible();
  await button(page, 'Back').click();
  await expect(words).toBeInViewport();
  await expect(sign('Comment')).toContainText(String(comments + 1));
  await expect(sign('Like')).toHaveAttribute('aria-pressed', 'true');

  await page.getByRole('tab', { name: 'Trending' }).click();
  await backend.control('fault', { route: 'GET /api/articles/hot', cut: true });
  await scrollTo('Retry', 5_000);
  await backend.control('mend');
  await button(page, 'Retry').click();
  await scrollTo(/^He kept the umbrella/, 5_000);

  await button(page, 'Forum Settings').click();
  await button(page, /^Language/).click();
  await page.getByRole('radio', { name: '日本語' }).click();
  await button(page, 'Back').click();
  await button(page, 'Done').or(button(page, 'Save')).click();
  await expect(page.getByText(/^今日の失敗/)).toBeVisible();
});

test('a post that is deleted leaves every list, and its author stays where they are', async ({
  member,
}) => {
  const page = await member(101, { storage: { SEGMENT_KEY: '2' } });
  /** On the page that is open: the one beside it may still be in view. */
  const words = page
    .getByText(/^Somebody paid for the next/)
    .and(page.locator(':not([aria-hidden=true] *)'))
    .filter({ visible: true });
  await page.getByRole('tab', { name: 'Latest' }).click();
  await words.click();
  await expect(page.getByRole('textbox', { name: 'Reply...' })).toBeVisible();
  await page.getByRole('link', { name: '#goodnews' }).filter({ visible: true }).last().click();
  const tag = page.getByRole('heading', { name: '#goodnews' });
  await expect(tag).toBeVisible();
  await words.last().locator('xpath=preceding::*[@aria-label="More"][1]').click();
  await button(page, 'Delete Post').click();
  await button(page, 'Confirm').click();
  await expect(words).toHaveCount(0);
  await expect(tag).toBeVisible();
  // The post's own page has gone, too.
  await button(page, 'Back').click();
  await expect(page.getByRole('heading', { name: 'Forum' })).toBeVisible();
  await expect(words).toHaveCount(0);
});

test('a press buys the chosen picture, and none that comes up in its place', async ({
  backend,
  member,
}) => {
  const fields = { coin: 100, private_article_config: { enable: true, title: 'Look' } };
  await backend.control('set', { id: SAM, fields });
  const page = await member(SAM, {
    address: 'about:blank',
    storage: { SEGMENT_KEY: '2', forumAutomaticPayment: JSON.stringify({ auto: true }) },
  });
  await page.clock.install();
  await page.goto('/');
  const cans = () => backend.control('token', { id: SAM }).then((me) => Object(me).coin);
  await page.getByText('Private posts').click();
  await button(page, 'Picture, Olivia').click();
  await expect.poll(cans).toBe(70);

  const reader = page.getByRole('dialog');
  await reader.getByRole('button', { name: 'Olivia' }).click();
  await button(page, 'Report').click();
  await button(page, 'Block This User').click();
  await button(page, 'Block').click();
  await button(page, 'OK').click();
  await expect(reader.getByRole('button', { name: 'Mia' })).toBeVisible();
  await page.clock.runFor(2000);
  await settle(page);
  expect(await cans()).toBe(70);
  await button(page, 'Unlock, 20 cans').click();
  await expect.poll(cans).toBe(50);
});
