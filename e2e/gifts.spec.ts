import type { Page } from '@playwright/test';
import { ALEX, button, expect, mainTabs, requests, SAM, settle, test } from './journey';

const OLIVIA = 110;
const COOKIE = 10;
const COMMENT = 5;

/** Olivia's room is on air in every new world, and she lets everybody speak. */
async function enterRoom(page: Page) {
  await mainTabs(page).getByRole('tab', { name: 'Live' }).click();
  await page.getByRole('button', { name: /Bedtime stories/ }).click();
  // A click that has to wait for its button scrolls to it in several ways, and one of them swipes to the next room.
  await expect(button(page, 'Go On-Air')).toBeEnabled();
}

test('a gift in a live room is paid once, and goes to whom it was chosen for while they are there', async ({
  backend,
  member,
}) => {
  const [sam, alex] = [await member(SAM), await member(ALEX)];
  const given = requests(sam, /POST .*\/give_present$/, (request) => {
    const { name, other_user_id } = request.postDataJSON();
    return [name, Number(other_user_id)];
  });
  let answers = 0;
  sam.on('requestfinished', (request) => {
    if (request.url().endsWith('/give_present')) answers += 1;
  });
  /** While a gift is on its way, the next press gives none. */
  const answered = async (count: number) => {
    await expect.poll(() => answers).toBe(count);
    await settle(sam);
  };
  const cans = async () => (await backend.control<{ coin: number }>('token', { id: SAM })).coin;
  const before = await cans();
  await Promise.all([sam, alex].map(enterRoom));
  await button(alex, 'Go On-Air').click();
  await expect(sam.getByText('Alex').first()).toBeVisible();

  // The day's free gifts come first, and cost nothing.
  const free = button(sam, 'Free gift to support the streamer!').last();
  for (const rest of [1, 0]) {
    await free.click();
    await answered(2 - rest);
  }
  // Frequent givers are shown what there is to buy.
  await button(sam, 'Close').click();
  await button(sam, 'Support the streamer!').last().click();
  expect(await cans()).toBe(before);

  const cookie = sam.getByRole('button', { name: /^Cookie/ });
  await sam.getByRole('radio', { name: 'Alex' }).click();
  // Its answer gets lost, and it is asked for again.
  const route = 'POST /api/professions/give_present';
  await backend.control('fault', { route, lost: true, times: 1 });
  await cookie.dblclick();
  await answered(3);
  expect(await cans()).toBe(before - COOKIE);

  await button(alex, 'Leave the microphone').click();
  await expect(sam.getByRole('radio', { name: 'Alex' })).toBeHidden();
  await cookie.click();
  await given.toEqual([
    ['evening_star', OLIVIA],
    ['evening_star', OLIVIA],
    ['cookie', ALEX],
    ['cookie', ALEX],
    ['cookie', OLIVIA],
  ]);
});

test('a live room sees what was paid for now, whatever was paid before an answer got lost', async ({
  backend,
  member,
}) => {
  await backend.control('silence');
  // Otherwise the day's free gift comes before all others.
  const free = 'POST /api/professions/draw_free_daily_present';
  await backend.control('fault', { route: free, reply: {} });
  const [sam, alex] = [await member(SAM), await member(ALEX)];
  const cans = async () => (await backend.control<{ coin: number }>('token', { id: SAM })).coin;
  const before = await cans();
  await Promise.all([sam, alex].map(enterRoom));
  await button(alex, 'Go On-Air').click();

  /** A cookie for somebody, and an envelope for all. */
  async function give(receiver: string, amount: string, end: () => Promise<void>) {
    await button(sam, 'Support the streamer!').last().click();
    await sam.getByRole('radio', { name: receiver }).click();
    await sam.getByRole('button', { name: /^Cookie/ }).click();
    await end();
    await sam.getByRole('button', { name: /^Send Raffles/ }).click();
    await button(sam, amount).click();
    await button(sam, 'Submit').click();
    await end();
  }
  async function comment(words: string) {
    await button(sam, 'Bullet comment').click();
    await sam.getByRole('textbox', { name: /to send a Bullet Comment/ }).fill(words);
    await button(sam, 'Send').click();
  }

  // The answers get lost, and nobody can be asked what has come of it.
  const answers = ['bullet_comment', 'give_present', 'send_red_envelope'].map(
    (name) => `POST /api/professions/${name}`,
  );
  const question = 'DELETE /api/requests';
  for (const route of answers) await backend.control('fault', { route, lost: true });
  await backend.control('fault', { route: question, cut: true });
  async function readFailure() {
    await expect(sam.getByText('Failed to connect to server')).toBeVisible();
    await button(sam, 'OK').click();
  }
  await give('Olivia', '100', readFailure);
  await button(sam, 'Close').click();
  await comment('What a vioce');
  await readFailure();
  const first = COOKIE + 100 + COMMENT;
  expect(await cans()).toBe(before - first);

  // The app has ended by the time the service can be asked: otherwise it would ask at once, and show what it had sent.
  await sam.goto('about:blank');
  for (const route of [...answers, question]) await backend.control('mend', { route });
  await sam.goto('/');
  await expect(sam.getByText(/it has worked after all/)).toBeVisible();
  await enterRoom(sam);
  await give('Alex', '300', () => settle(sam));
  const line = (text: string) => expect(alex.getByRole('log').getByText(text)).toBeVisible();
  await Promise.all(['Alex Cookie(10)', 'Raffles(300)'].map(line));
  await comment('What a voice');
  await expect(alex.getByText('What a voice')).toBeVisible();
  for (const old of ['What a vioce', 'Olivia Cookie', 'Raffles(100)'])
    await expect(alex.getByText(old)).toBeHidden();
  expect(await cans()).toBe(before - first - COOKIE - 300 - COMMENT);
});
