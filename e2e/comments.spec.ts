/*
 * Writes, repeats, changes and deletes comments under a post and sends a present, while the
 * backend refuses or loses replies. The requests are recorded from the start and the list is not
 * emptied, so the later counts include the earlier ones. The member's coins are the second
 * measure: the present may lower them once, and a comment not at all. The order of the steps
 * matters for both.
 */
import { type Backend, button, expect, hold, requests, settle, test } from './journey';

const ME = 102;
const COMMENTS = /POST .*\/articles\/\d+\/comments$/;
const commentsRoute = 'POST /api/articles';
const refusal = { reply: { error: { message: 'Not now' } }, times: 1 };

/** A post of somebody else's, with comments. */
async function findPost(backend: Backend) {
  const { token } = await backend.control<{ token: string }>('token', { id: ME });
  const reply = await fetch(`${backend.origin}/api/articles?favor_language=1&token=${token}`);
  const { data } = await reply.json();
  // Without such a post the result is undefined, and the test stops where it reads post.id.
  return data.find(({ title }: { title: string }) => title.startsWith('Somebody paid'));
}

test('a comment stays in its field until it has arrived, and is changed and deleted; a present is paid once', async ({
  backend,
  member,
}) => {
  const post = await findPost(backend);
  await backend.control('set', { id: ME, fields: { coin: 50, enable_forum_donation: true } });
  const page = await member(ME, {
    address: `/?link=${encodeURIComponent(`orlem://open?forum_detail=${post.id}`)}`,
  });
  const sent = requests(page, COMMENTS, (request) => {
    const { message, present_name } = request.postDataJSON();
    return [message, present_name];
  });
  const field = page.getByRole('textbox', { name: 'Reply...' });
  const send = button(page, 'Send');
  /** Leaves out the field, which keeps the words until they have arrived. */
  const comment = (text: string) =>
    page.getByText(text, { exact: true }).and(page.locator(':not(textarea)'));
  await expect(comment('I would like to be that person once.')).toBeVisible();

  // The words of a refused comment are still there. When only the answer is lost, the comment is asked for again.
  await backend.control('fault', { route: commentsRoute, ...refusal });
  await field.fill('Nice');
  await send.click();
  await expect(page.getByText('Not now')).toBeVisible();
  await button(page, 'OK').click();
  await expect(field).toHaveValue('Nice');
  await backend.control('fault', { route: commentsRoute, lost: true, times: 1 });
  await send.click();
  await expect(comment('Nice')).toBeInViewport();
  await expect(field).toHaveValue('');
  // Send was pressed twice, but three requests went out: the refused one, the one whose reply was
  // lost and its repetition by the page. None of them names a present.
  await sent.toEqual(Array(3).fill(['Nice', undefined]));

  await button(page, 'Send Gift').click();
  // The answer is held back until both clicks are done. The second click thus falls into the time
  // when the present is still on its way, which is when it could be paid again.
  const answer = await hold(page, '**/articles/*/comments');
  await page.getByRole('button', { name: /^Rose/ }).dblclick();
  answer();
  await expect(comment('Sent Rose')).toBeInViewport();
  await settle(page);
  // A Rose costs 20, so 50 becomes 30, and a second one would leave 10. The page is left to settle
  // first, so that a late request would show in the sum.
  expect(await backend.control('token', { id: ME })).toMatchObject({ coin: 30 });

  // Later words cost nothing.
  await field.fill('Enjoy');
  await send.click();
  await expect(comment('Enjoy')).toBeVisible();
  // Three requests for Nice, one for the Rose and one for Enjoy.
  await sent.toHaveLength(5);
  expect(await backend.control('token', { id: ME })).toMatchObject({ coin: 30 });

  const choose = async (what: string) => {
    // The last menu belongs to the newest comment, here Enjoy. The Rose above it must therefore
    // still be there at the end.
    await button(page, 'More').last().click();
    await button(page, what).click();
  };
  await choose('Edit this comment');
  await expect(field).toBeFocused();
  await expect(field).toHaveValue('Enjoy');
  await field.fill('Enjoy it');
  await send.click();
  await expect(comment('Enjoy it')).toBeVisible();
  await choose('Delete Comment');
  await button(page, 'Confirm').click();
  await expect(comment('Enjoy it')).toBeHidden();
  await expect(comment('Sent Rose')).toBeVisible();
});
