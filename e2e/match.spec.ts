import type { Page } from '@playwright/test';
import { expect, type MemberOptions, test } from './journey';

const here: MemberOptions = {
  permissions: ['microphone'],
  storage: { LOCATION_KEY: JSON.stringify({ latitude: 25.04, longitude: 121.53 }) },
};
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const start = (page: Page) => button(page, 'Start Chat').last().click();
const place = (page: Page) => page.getByText(/You are currently No\.1 In line/);

/** What the phone and the match server say to each other, by event. */
function listen(page: Page) {
  const heard: { event: string; payload: Record<string, unknown> }[] = [];
  const take = ({ payload }: { payload: string | Buffer }) => {
    const [, news] = /^42\d*(\[.*)$/.exec(String(payload)) ?? [];
    if (!news) return;
    const [event, body] = JSON.parse(news);
    heard.push({ event, payload: body });
  };
  page.on('websocket', (socket) => {
    socket.on('framesent', take);
    socket.on('framereceived', take);
  });
  return (event: string) =>
    heard.filter((one) => one.event === event).map(({ payload }) => payload);
}

test('whoever waits alone is met by a resident', async ({ member }) => {
  const page = await member(101, here);
  const news = listen(page);
  await page.reload();
  await start(page);
  await expect(place(page)).toBeVisible();
  expect(news('join')).toEqual([
    expect.objectContaining({ lat: 25.04, lon: 121.53, flying_mode: false, fast: false }),
  ]);
  await expect(page.getByRole('tablist')).toBeHidden({ timeout: 15_000 });
  expect(news('match')).toHaveLength(1);
});

test('two who press start meet each other', async ({ member }) => {
  const pages = await Promise.all([member(101, here), member(103, here)]);
  const news = pages.map(listen);
  await Promise.all(pages.map((page) => page.reload()));
  for (const page of pages) await start(page);
  for (const page of pages) await expect(page.getByRole('tablist')).toBeHidden();
  const [mine, theirs] = news.map((of) => Object(of('match')[0]?.mate));
  expect(mine.id).toBe(theirs.id);
  expect(mine.user.id).toBe(103);
});

test('a member leaves the line, and a partner who is found elsewhere waits for an answer', async ({
  member,
}) => {
  const page = await member(101, here);
  const news = listen(page);
  await page.reload();
  await start(page);
  await expect(place(page)).toBeVisible();
  await button(page, 'Leave').click();
  await expect(button(page, 'Start Chat').last()).toBeVisible();
  expect(news('leave')).toEqual([{ action: 'cancel' }]);

  await start(page);
  await expect(place(page)).toBeVisible();
  await page.getByRole('tab', { name: 'Forum' }).click();
  const found = page.getByRole('dialog', { name: "You've got a match!" });
  await expect(found).toBeVisible({ timeout: 15_000 });
  await found.getByRole('button', { name: 'Skip' }).click();
  await expect(page.getByText('Searching for a new match...')).toBeVisible();
  await expect.poll(() => news('join')).toHaveLength(3);
  expect(news('stop_connecting')).toHaveLength(1);
  expect(news('hangup')).toEqual([expect.objectContaining({ type: 'shake', reason: 'skip' })]);
});
