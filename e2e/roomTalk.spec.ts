/*
 * Brings members straight into Olivia's live room by a stored deep link and tries the talk there:
 * reading back, paid comments that fly by, and use by keyboard. Where two pages are open, one
 * writes and the other reads, or both watch the same comment. In the paid test the fault is set
 * for one reply, so the first attempt fails and the second goes through.
 */
import { ALEX, button, expect, type MemberOptions, reach, SAM, test } from './journey';

const OLIVIA = '110';

/** Opens the app by the news that Olivia is live. */
const invited: MemberOptions = {
  permissions: ['microphone'],
  storage: {
    DEEP_LINK_KEY: JSON.stringify({ additionalData: { pnType: 'radio_live', user_id: OLIVIA } }),
  },
};

test('a member who scrolls back in a live room reads undisturbed, returns to the newest line, and answers it', async ({
  backend,
  member,
}) => {
  // The lines of others would push away what is looked for.
  await backend.control('silence');
  const [sam, alex] = await Promise.all([member(SAM, invited), member(ALEX, invited)]);
  const field = alex.getByRole('textbox', { name: 'Say Hello!' });
  const line = (text: string) => sam.getByRole('log').getByText(text);
  await expect(button(sam, 'Minimize')).toBeVisible();
  for (let number = 1; number <= 20; number += 1) {
    await field.fill(`This is line ${number}.`);
    await field.press('Enter');
    // Waiting for the empty field keeps the next `fill` from meeting a line that is still being
    // sent.
    await expect(field).toHaveValue('');
  }
  await expect(line('line 20.')).toBeInViewport();

  await sam.getByRole('log').hover();
  await reach(sam, line('line 9.'), -100);
  const place = await line('line 9.').boundingBox();
  await field.fill('You missed this.');
  await field.press('Enter');
  await button(sam, 'Newest messages').waitFor();
  // The new line must not push the old one by a single pixel while the reader is away from the
  // end.
  expect(await line('line 9.').boundingBox()).toEqual(place);
  await button(sam, 'Newest messages').click();
  await expect(line('You missed this.')).toBeInViewport();

  // At its end, since a press on the name leads to the member.
  const { width = 0, height = 0 } = (await line('You missed this.').boundingBox()) ?? {};
  // The position counts from the upper left corner of the line: one of 200 by 40 is pressed at
  // 192, 32.
  await line('You missed this.').click({ position: { x: width - 8, y: height - 8 } });
  await expect(sam.getByRole('textbox', { name: 'Say Hello!' })).toBeFocused();
  await expect(sam.getByRole('textbox', { name: 'Say Hello!' })).toHaveValue('@Alex ');
});

test('a comment that flies through a live room keeps its words until it is taken, and is paid once', async ({
  backend,
  member,
}) => {
  const route = 'POST /api/professions/bullet_comment';
  // Six cans pay for one comment at 5 and leave 1, so a charge for the refused attempt would show.
  await backend.control('set', { id: SAM, fields: { coin: 6 } });
  const [sam, alex] = await Promise.all([member(SAM, invited), member(ALEX, invited)]);
  await expect(button(alex, 'Minimize')).toBeVisible();
  await button(sam, 'Bullet comment').click();
  const field = sam.getByRole('textbox', { name: '5 cans to send a Bullet Comment' });
  await field.fill('What a voice');
  await backend.control('fault', { route, reply: { error: { message: 'Not now' } }, times: 1 });
  await button(sam, 'Send').click();
  await expect(sam.getByText('Not now')).toBeVisible();
  await button(sam, 'OK').click();
  await expect(field).toHaveValue('What a voice');

  // It is gone after fifteen seconds.
  const seen = [sam, alex].map((page) => expect(page.getByText('What a voice')).toBeVisible());
  await button(sam, 'Send').click();
  // Both checks have been running since before the press; begun one after the other now, the
  // second could come too late.
  await Promise.all(seen);
  await expect(field).toHaveValue('');
  expect(await backend.control('token', { id: SAM })).toMatchObject({ coin: 1 });
  // One can is too little for another one: the member is shown where there are more.
  await field.fill('Again');
  await button(sam, 'Send').click();
  await expect(sam.getByRole('dialog')).toBeVisible();
  await expect(field).toHaveValue('Again');
});

test('a member with a keyboard writes in a live room, and reaches its buttons by the keys', async ({
  backend,
  member,
}) => {
  await backend.control('silence');
  const sam = await member(SAM, invited);
  const field = sam.getByRole('textbox', { name: 'Say Hello!' });
  const line = (text: string) => sam.getByRole('log').getByText(text);
  // Each call moves the focus by one stop, so a row of them checks the order as well: an extra
  // stop in between fails.
  const goOn = async (name: string) => {
    await sam.keyboard.press('Tab');
    await expect(button(sam, name)).toBeFocused();
  };
  await expect(line('Joined')).toBeVisible();
  await field.focus();
  await sam.keyboard.type('First');
  await sam.keyboard.press('Enter');
  await expect(line('First')).toBeVisible();
  // The next line follows at once, and is sent by the button.
  await sam.keyboard.type('Second');
  // While there are words in the field, 'More' is out of sight, and Tab leads to 'Send' instead.
  await expect(button(sam, 'More')).not.toBeInViewport();
  await goOn('Send');
  await sam.keyboard.press('Enter');
  await expect(line('Second')).toBeVisible();
  await expect(field).toBeFocused();

  // From the field, where the focus has returned, three presses of Tab meet these three in turn.
  for (const name of ['More', 'Most Active Viewers', 'Go On-Air']) await goOn(name);
  await expect(button(sam, 'Go On-Air')).toBeInViewport();
  // One step back from 'Go On-Air' is 'Most Active Viewers', which Enter opens and to which Escape
  // returns the focus.
  await sam.keyboard.press('Shift+Tab');
  await sam.keyboard.press('Enter');
  await expect(sam.getByRole('dialog')).toBeVisible();
  await sam.keyboard.press('Escape');
  await expect(button(sam, 'Most Active Viewers')).toBeFocused();
});
