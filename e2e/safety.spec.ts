/*
 * Tries what members do to keep others away or to leave: unfollowing, blocking, barring, deleting
 * the account, and also answering a survey shown in a frame. Several requests are made to fail
 * once before they succeed, and the page must keep its old state until the service agrees. Where a
 * list is checked for somebody missing, somebody else or another button is awaited first, so that
 * a page not yet drawn cannot pass.
 */
import type { Page } from '@playwright/test';
import { type Backend, button, expect, idOf, reach, requests, settle, test } from './journey';
import { openChat } from './openChat';

/**
 * Spread into a fault on some route: one request there gets this error, and the one after it goes
 * through.
 */
const refusal = { reply: { error: { message: 'Not now' } }, times: 1 };

/** Follows 51 members, is followed by 50, has blocked three and barred three others from his live rooms. */
const sage = async (backend: Backend) =>
  (await backend.control<{ id: number }>('token', { email: 'king@orlem.example' })).id;

test('the list of followed members loses only those who are unfollowed, on any screen', async ({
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
  // Set up before the press, so that the check below can prove that one press sends one request.
  const unfollowed = requests(page, /DELETE .*followed_users/, (request) => request.url());
  await button(page, 'Following').click();
  await expect(button(page, 'Follow')).toBeVisible();
  await unfollowed.toHaveLength(1);
  await button(page, 'Back').click();
  // Robbie stays in this list because it shows who follows the member, which unfollowing them does
  // not change.
  await expect(button(page, 'Robbie')).toBeVisible();

  await following.click();
  await expect(button(page, '阿明')).toBeVisible();
  await expect(button(page, 'Robbie')).toBeHidden();
  // The page that follows has moved by one.
  await page.mouse.move(200, 500);
  // After the loss of one, those behind stand one place earlier: who was 31st is 30th. A next page
  // asked for by the old count would jump over somebody, and Mia has to be found all the same.
  await reach(page, button(page, 'Mia'), 5000);
});

test('a block is lifted when the service has agreed, and a bar comes back', async ({
  backend,
  member,
}) => {
  const page = await member(await sage(backend));
  await button(page, 'Settings').click();
  await button(page, 'Privacy').click();
  await button(page, 'Block List').click();
  await button(page, 'Indra').click();
  // Works from the page of the blocked member. That page stays open after a refusal, so this can
  // be called again without going back to the list.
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
  await button(page, 'Back').click();

  await button(page, 'Comment Block List').click();
  const bars = page.getByRole('button', { name: /^(Unblock|Block)$/ });
  await expect(bars).toHaveText(['Unblock', 'Unblock', 'Unblock']);
  await backend.control('fault', { route: 'DELETE /api/me/blocked_users', ...refusal });
  await bars.first().click();
  await button(page, 'OK').click();
  await expect(bars.first()).toHaveText('Unblock');
  await bars.first().click();
  // The row stays and changes its word, which lets the member put the bar back from the same
  // place.
  await expect(bars.first()).toHaveText('Block');
  // Waiting starts before the press, since an answer that comes quickly would otherwise be missed.
  const barred = page.waitForResponse(/add_to_stream_blacklist/);
  await settle(page);
  await bars.first().click();
  await barred;
  await settle(page);
  // The next live room begins with the list that is loaded anew.
  await button(page, 'Back').click();
  await button(page, 'Comment Block List').click();
  await expect(bars).toHaveText(['Unblock', 'Unblock', 'Unblock']);
});

test('a blocked member disappears from every list, and is no longer greeted as a friend', async ({
  backend,
  member,
}) => {
  // Goes from a name to an id and from there to the record, whose `token` is needed below to act
  // as that member.
  const record = async (name: string) =>
    backend.control<{ id: number; token: string }>('token', { id: await idOf(backend, name) });
  const [kit, alex, mia] = await Promise.all(['Kit', 'Alex', 'Mia'].map(record));
  if (!kit || !alex || !mia) throw new Error('Somebody has left.');
  await backend.control('residents');
  await backend.control('act', { action: 'message', id: alex.id, to: kit.id, text: 'hi' });
  // Alex and Mia each open Kit's profile, which puts both among the visitors checked at the end.
  for (const { token } of [alex, mia])
    await fetch(`${backend.origin}/api/professions/${kit.id}?view_from=star&token=${token}`);

  const his = await member(alex.id);
  await openChat(his, 'Kit');
  // Seen before the block, so that its absence at the end is a change and not a greeting that was
  // missing all along.
  const kindly = his.getByText("You're friends now!");
  await expect(kindly).toBeVisible();

  // Starts on an empty page so that the route below is in place before the app loads and asks for
  // recommendations.
  const page = await member(kit.id, { address: 'about:blank', storage: { SEGMENT_KEY: '1' } });
  // The reply is made from the two records, so the dialog has Alex to block and Mia to remain,
  // whoever the service would have chosen.
  await page.route('**/api/professions/promote_users*', (route) =>
    route.fulfill({ json: { data: [alex, mia] } }),
  );
  await page.goto('/');
  const recommended = page.getByRole('dialog', { name: 'Recommendations' });
  await recommended.getByRole('button', { name: /^Alex/ }).click();
  await button(page, 'Report').click();
  await button(page, 'Block This User').click();
  await button(page, 'Block').click();
  await button(page, 'OK').click();
  await expect(recommended.getByRole('button', { name: /^Mia/ })).toBeVisible();
  await expect(recommended.getByRole('button', { name: /^Alex/ })).toBeHidden();
  await button(recommended, 'Skip').click();
  await page.getByRole('tab', { name: 'My visitors' }).click();
  await expect(page.getByRole('button', { name: /^Mia/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Alex/ })).toBeHidden();

  // Alex's page is not reloaded: the news of the block has to reach it while the chat is open.
  await expect(his.getByText('You have been blocked')).toBeVisible();
  await expect(kindly).toBeHidden();
});

test('an account is deleted after a reason and a last question, and is gone then from every phone', async ({
  backend,
  member,
}) => {
  const { id, token } = await backend.control<{ id: number; token: string }>('token', {
    email: 'reader@orlem.example',
  });
  const [page, other] = await Promise.all([member(id), member(id)]);
  // Keeps the two fields that say why, so that the reasons sent can be compared at the end.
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
  // 'Cancel' has to drop this first reason: had it been sent, it would show up in `sent`.
  await answer('Cancel');

  await button(page, 'Other').click();
  await page.getByRole('textbox').fill('I miss the sea.');
  await backend.control('fault', { route: 'POST /api/me/delete_account', ...refusal });
  await leave.click();
  await answer('Delete Account');
  await expect(page.getByText('Not now')).toBeVisible();
  await backend.control('fault', { route: 'POST /api/me/delete_account', lost: true, times: 2 });
  await leave.click();
  await answer('Delete Account');
  // Only the phone on which nobody has asked for it says why.
  const reason = (phone: Page) => phone.getByRole('dialog', { name: 'Please sign in again.' });
  for (const phone of [page, other])
    await expect(phone.getByText('Voice-chat and meet new people')).toBeVisible();
  await expect(reason(other)).toBeVisible();
  // Gives the dialog time to come up; checked at once, its absence would prove little.
  await settle(page);
  await expect(reason(page)).toBeHidden();
  // Two confirmed attempts make three requests, so the app itself has asked once more, with the
  // same words and an empty code. The reason chosen before 'Cancel' is not among them.
  await sent.toEqual(Array(3).fill(['', 'I miss the sea.']));
  // The token from before the deletion must now be answered with an error.
  const reply = await fetch(`${backend.origin}/api/me?token=${token}`);
  expect(await reply.json()).toHaveProperty('error');
});

test('friends read that somebody has left, and the conversation goes', async ({
  backend,
  member,
}) => {
  const { id, token } = await backend.control<{ id: number; token: string }>('token', {
    email: 'reader@orlem.example',
  });
  const me = await idOf(backend, 'Sam');
  await backend.control('act', { id, to: me, action: 'message', text: 'See you there!' });
  const page = await member(me);
  await openChat(page, 'Noa');
  // Sent straight to the service, as if from Noa's own phone, while the other member has the chat
  // open.
  await fetch(`${backend.origin}/api/me/delete_account`, {
    method: 'POST',
    body: JSON.stringify({ token }),
  });
  await expect(page.getByText('This member has left Orlem')).toBeVisible();
  await expect(page.getByText('See you there!')).toBeHidden();
  // Only the way back is left.
  await expect(page.getByRole('button')).toHaveCount(1);
  await button(page, 'Back').click();
  await expect(button(page, /^Mia/)).toBeVisible();
  await expect(button(page, /^Noa/)).toBeHidden();
});

test('only the survey’s own page answers for the member, once', async ({ backend, member }) => {
  const { id } = await backend.control<{ id: number }>('token', { email: 'survey@orlem.example' });
  const page = await member(id);
  const sent = requests(page, /POST .*\/nps_survey/, (request) => request.postDataJSON().data);
  const frame = page.locator('iframe');
  // Looked up anew at each press, so it finds the button of whichever page the frame has been led
  // to.
  const send = frame.contentFrame().getByRole('button', { name: 'Send' });
  const leadTo = async (host: string) => {
    const address = `${backend.origin.replace('localhost', host)}/Web/survey/nps_tw?${host}`;
    await frame.evaluate((view: HTMLIFrameElement, src) => Object.assign(view, { src }), address);
    // Setting `src` returns before the frame has moved on; the poll waits until a frame bears the
    // new address.
    await expect.poll(() => page.frames().map((one) => one.url())).toContain(address);
  };
  // On another host the same page is not the service's.
  await leadTo('127.0.0.1');
  await send.click();
  // Leaves time for an answer to be passed on, without which the empty list would prove nothing.
  await settle(page);
  await sent.toEqual([]);

  await leadTo('localhost');
  await send.dblclick();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText('Satisfaction Survey')).toBeHidden();
  // One request with one list of answers, in spite of the double press: the score is 8, and the
  // words left out are null.
  await sent.toEqual([
    [
      { id: 'score', value: 8 },
      { id: 'words', value: null },
    ],
  ]);
  await page.reload();
  await expect(button(page, 'Settings')).toBeVisible();
  // The mark is still there after the reload, where the member meets the usual screen again.
  expect(await page.evaluate(() => localStorage.getItem('appNPSSurvey'))).toBe('done');
});
