/*
 * Takes one post with words, picture and recording through the whole composer while single
 * requests are made to fail, and checks that it is published once. The steps share one page and
 * one list of sent requests, so they have to run in this order. The draft lives through the
 * failures and a reload until the page learns that the post had arrived. A second test covers the
 * verification that stands before writing.
 */
import { choosePicture } from './choosePicture';
import { button, counting, expect, requests, test } from './journey';

const THEO = 102;
const WORDS = 'The last tram home. Somebody was humming, and by the third stop we all were.';

test('a post with picture and voice gets through on a bad line, once', async ({
  backend,
  member,
}) => {
  const storage = { FORUM_FILTER_KEY: JSON.stringify({ filterLanguages: [1], sortBy: 0 }) };
  const page = await member(THEO, { permissions: ['microphone'], storage });
  const sent = requests(
    page,
    /POST .*\/api\/(voices|articles)\b|POST .*\/user\/picture/,
    (request) => new URL(request.url()).pathname.split('/').at(-1),
  );
  const said = page.getByRole('dialog');
  const picture = button(page, 'Remove photo');
  const close = (name: string) => said.getByRole('button', { name, exact: true }).click();
  // The fault is spread last, so a caller can replace the single time, as the lost replies below
  // do with 2.
  const fail = (route: string, fault: object) =>
    backend.control('fault', { route, times: 1, ...fault });

  await test.step('it begins with the rules, and with words', async () => {
    await page.getByRole('tab', { name: 'Forum' }).click();
    await button(page, 'Create Post').click();
    await expect(said).toContainText('Community Guidelines');
    await close('Accept');
    // Spaces and a line break alone count as no content.
    await page.getByRole('textbox').fill(' \n ');
    await button(page, 'Next Step').click();
    await expect(said).toContainText('Enter content first');
    await close('OK');
    // One character more than the 2,000 allowed.
    await page.getByRole('textbox').fill('a'.repeat(2001));
    await button(page, 'Next Step').click();
    await expect(said).toContainText('at most 2,000 characters');
    await close('OK');
    await page.getByRole('textbox').fill(WORDS);
    await page.getByRole('textbox').blur();
  });

  await test.step('a picture that shows too much stays out', async () => {
    await fail('POST /prod/image-moderation/info', { reply: { rate: 0.98, label: 0 } });
    await choosePicture(page, 'Select Photo');
    await expect(said).toContainText('seems to contain nudity');
    await close('OK');
    await expect(picture).toBeHidden();
    // The fault was used up by the first try, so the same picture gets through now.
    await choosePicture(page, 'Select Photo');
    await expect(picture).toBeVisible();
  });

  await test.step('what is being recorded goes along', async () => {
    await button(page, 'Record A Voice Message').click();
    await expect(page.getByRole('timer')).toHaveText(counting);
    // Pressed while the timer is still running: the composer has to end the recording and keep it.
    await button(page, 'Next Step').click();
    await expect(page.locator(':focus')).toContainText('up to 3 hashtags');
    await page.getByRole('textbox').fill('tram');
  });

  await test.step('each step that fails says so, and ends the attempt', async () => {
    // The recording goes out first. When it fails the attempt ends, and the picture and the post
    // are not sent.
    await fail('POST /api/voices', { status: 400, reply: 'No room left' });
    await button(page, 'Publish').click();
    await expect(said).toContainText('Your recording could not be sent');
    await close('OK');
    // This attempt sends the recording again, gets past it and ends at the picture.
    await fail('POST /mobileapi/user/picture', { status: 413 });
    await button(page, 'Publish').click();
    await expect(said).toContainText('image file too large');
    await close('OK');
    // The service has the post, but its replies are lost.
    await fail('POST /api/articles', { lost: true, times: 2 });
    // Cut without a limit, so the page cannot find out what became of its post until 'mend'. It
    // has to keep the draft, though the post has arrived.
    await backend.control('fault', { route: 'DELETE /api/requests', cut: true });
    await button(page, 'Publish').click();
    await expect(said).toContainText('Your post is kept');
    await close('OK');
    // The first attempt sent voices; the second voices and picture; the third voices, picture and
    // the post twice, as its first reply was lost. That makes 1 + 2 + 4 = 7.
    const steps = ['voices', 'voices', 'picture', 'voices', 'picture', 'articles', 'articles'];
    await sent.toEqual(steps);
  });

  await test.step('it is still there when the page is opened anew', async () => {
    // A reload drops what the page had in memory, so words, picture and recording have to come
    // from storage.
    await page.reload();
    await expect(page.getByRole('textbox')).toHaveValue(WORDS);
    await expect(picture).toBeVisible();
    await expect(page.getByRole('timer')).toBeVisible();
  });

  await test.step('it has arrived before, and is told of as soon as the service can be asked', async () => {
    await backend.control('mend');
    // The faults were at the backend and the browser itself did not go offline, so the event that
    // makes the page ask again is sent by hand.
    await page.evaluate(() => dispatchEvent(new Event('online')));
    await expect(page.getByText('it has worked after all')).toBeVisible();
    await expect(button(page, 'Next Step')).toBeHidden();
    await expect(page.getByText(WORDS)).toBeVisible();
    // Still the seven from before: the page has asked about the post and not sent it again.
    await sent.toHaveLength(7);
    const { token } = await backend.control<{ token: string }>('token', { id: THEO });
    const query = `favor_language=1&limit=100&token=${token}`;
    const { data } = await (await fetch(`${backend.origin}/api/articles?${query}`)).json();
    // Comparing the whole filtered list with a single entry shows that the repeated request made
    // no second post, and that tag, picture and recording came along.
    expect(data.filter(({ title }: { title: string }) => title === WORDS)).toEqual([
      expect.objectContaining({
        tag_names: ['tram'],
        picture: expect.anything(),
        voice: expect.anything(),
      }),
    ]);
  });
});

test('a member who is verified by Facebook may write', async ({ backend, member }) => {
  await backend.control('set', { id: THEO, fields: { forum_phone_verified: false } });
  const page = await member(THEO, { permissions: ['microphone'] });
  await page.getByRole('tab', { name: 'Forum' }).click();
  const ask = async () => {
    await button(page, 'Create Post').click();
    // The wait for the popup starts before the click that opens it, or the popup could appear
    // unnoticed.
    const consent = page.waitForEvent('popup');
    await button(page, 'Verify Now').click();
    return consent;
  };
  // The first window is closed without an answer; the member must be able to ask again, and the
  // second one is then confirmed.
  await (await ask()).close();
  await (await ask()).getByRole('button', { name: 'Mia Chen' }).click();
  await expect(page.getByText('Verified Successfully')).toBeVisible();
  await button(page, 'Create Post').click();
  await expect(page.getByRole('dialog')).toContainText('Community Guidelines');
});
