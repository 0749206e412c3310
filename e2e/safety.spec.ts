import { type Backend, button, expect, reach, requests, settle, test } from './journey';

const refusal = { reply: { error: { message: 'Not now' } }, times: 1 };

/** Follows 51 members, is followed by 50, has blocked three and barred three others from his live rooms. */
const sage = async (backend: Backend) =>
  (await backend.control<{ id: number }>('token', { email: 'king@orlem.example' })).id;

test('who is followed no longer leaves the list, wherever that was done, and nobody else does', async ({
  backend,
  member,
}) => {
  const page = await member(await sage(backend), { permissions: ['notifications'] });
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await button(page, 'Following').click();
  const following = page.getByRole('tab', { name: 'Following' });
  await expect(button(page, 'Robbie')).toBeVisible();

  await page.getByRole('tab', { name: 'Followers' }).click();
  await button(page, 'Robbie').click();
  const unfollowed = requests(page, /DELETE .*followed_users/, (request) => request.url());
  await button(page, 'Following').click();
  await expect(button(page, 'Follow')).toBeVisible();
  await unfollowed.toHaveLength(1);
  await button(page, 'Back').click();
  await expect(button(page, 'Robbie')).toBeVisible();

  await following.click();
  await expect(button(page, '阿明')).toBeVisible();
  await expect(button(page, 'Robbie')).toBeHidden();
  // The page that follows has moved by one.
  await page.mouse.move(200, 500);
  await reach(page, button(page, 'Mia'), 5000);
});

test('a block is lifted when the service has agreed, and a bar comes back', async ({
  backend,
  member,
}) => {
  const { id: indra } = await backend.control<{ id: number }>('token', {
    email: 'gem@orlem.example',
  });
  const page = await member(await sage(backend), {
    storage: { BLOCK_USERS_KEY_V2: `7,${indra}` },
  });
  await button(page, 'Settings').click();
  await button(page, 'Privacy').click();
  await button(page, 'Block List').click();
  await button(page, 'Indra').click();
  const unblock = async () => {
    await button(page, 'Report').click();
    await button(page, 'Unblock').click();
  };
  await backend.control('fault', { route: 'DELETE /api/me/blocked_users', ...refusal });
  await unblock();
  await button(page, 'OK').click();
  await unblock();
  await expect(button(page, 'Rowan')).toBeVisible();
  await expect(button(page, 'Robyn')).toBeVisible();
  await expect(button(page, 'Indra')).toBeHidden();
  // The device leaves nobody out on its own.
  expect(await page.evaluate(() => localStorage.getItem('BLOCK_USERS_KEY_V2'))).toBe('7');
  await button(page, 'Back').click();

  await button(page, 'Comment Block List').click();
  const bars = page.getByRole('button', { name: /^(Unblock|Block)$/ });
  await expect(bars).toHaveText(['Unblock', 'Unblock', 'Unblock']);
  await backend.control('fault', { route: 'DELETE /api/me/blocked_users', ...refusal });
  await bars.first().click();
  await button(page, 'OK').click();
  await expect(bars.first()).toHaveText('Unblock');
  await bars.first().click();
  await expect(bars.first()).toHaveText('Block');
  const barred = page.waitForResponse(/add_to_stream_blacklist/);
  await settle(page);
  await bars.first().click();
  await barred;
  await settle(page);
  // What is read anew is what the next live room begins with.
  await button(page, 'Back').click();
  await button(page, 'Comment Block List').click();
  await expect(bars).toHaveText(['Unblock', 'Unblock', 'Unblock']);
});

test('an account is deleted after a reason and a last question, and is gone then', async ({
  backend,
  member,
}) => {
  const { id, token } = await backend.control<{ id: number; token: string }>('token', {
    email: 'reader@orlem.example',
  });
  const page = await member(id);
  const sent = requests(page, /POST .*\/delete_account/, (request) => {
    const { reason_code, reason } = request.postDataJSON();
    return [reason_code, reason];
  });
  const leave = button(page, 'Submit and delete your account');
  const answer = (name: string) => page.getByRole('dialog').getByRole('button', { name }).click();
  await button(page, 'Settings').click();
  await button(page, 'Privacy').click();
  await button(page, 'Delete Account').click();
  await answer('Delete Account');
  await expect(leave).toBeDisabled();
  await page.getByRole('radio', { name: 'I just want to take a break.' }).click();
  await leave.click();
  await answer('Cancel');

  await button(page, 'Other').click();
  await page.getByRole('textbox').fill('I miss the sea.');
  await backend.control('fault', { route: 'POST /api/me/delete_account', ...refusal });
  await leave.click();
  await answer('Delete Account');
  await expect(page.getByText('Not now')).toBeVisible();
  await leave.click();
  await answer('Delete Account');
  await expect(page.getByText('Voice-chat and meet new people')).toBeVisible();
  await sent.toEqual([
    ['', 'I miss the sea.'],
    ['', 'I miss the sea.'],
  ]);
  const reply = await fetch(`${backend.origin}/api/me?token=${token}`);
  expect(await reply.json()).toHaveProperty('error');
});

test('only the survey’s own page answers for the member, once', async ({ backend, member }) => {
  const { id } = await backend.control<{ id: number }>('token', { email: 'survey@orlem.example' });
  const page = await member(id);
  const sent = requests(page, /POST .*\/nps_survey/, (request) => request.postDataJSON().data);
  const frame = page.locator('iframe');
  const send = frame.contentFrame().getByRole('button', { name: 'Send' });
  const leadTo = async (host: string) => {
    const address = `${backend.origin.replace('localhost', host)}/Web/survey/nps_tw?${host}`;
    await frame.evaluate((view: HTMLIFrameElement, src) => Object.assign(view, { src }), address);
    await expect.poll(() => page.frames().map((one) => one.url())).toContain(address);
  };
  // The same page on another host is another's.
  await leadTo('127.0.0.1');
  await send.click();
  await settle(page);
  await sent.toEqual([]);

  await leadTo('localhost');
  await send.dblclick();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText('Satisfaction Survey')).toBeHidden();
  await sent.toEqual([
    [
      { id: 'score', value: 8 },
      { id: 'words', value: null },
    ],
  ]);
  await page.reload();
  await expect(button(page, 'Settings')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('appNPSSurvey'))).toBe('done');
});
