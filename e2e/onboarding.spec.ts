/*
 * Takes newcomers through sign-up and its questions, and known members through permissions and
 * changed terms, until the main tabs show that they are in. One test goes the other way and ends
 * signed out. `signUp` leaves the focus in the nickname field, where the first test types on, and
 * `giveBirthday` serves both forms of the questions. Faults are set just before the press that is
 * to meet them, and reloads show what has been kept.
 */
import type { Page } from '@playwright/test';
import { button, expect, mainTabs, test } from './journey';

const REGISTER = 'POST /mobileapi/user/info/register';
const place = { latitude: 25.03, longitude: 121.56 };
/**
 * Grants everything ahead of time, since a test can't press the browser's own permission prompts.
 */
const agreeing = {
  permissions: ['geolocation', 'microphone', 'notifications'],
  geolocation: place,
};

const choose = (page: Page, name: string) => page.getByRole('radio', { name }).click();
const goOn = (page: Page) => button(page, 'Continue').click();
const nameField = (page: Page) => page.getByLabel('Nickname');

async function signUp(page: Page) {
  await button(page, 'Register').click();
  await page.getByLabel('Email Address').fill('lea@mail.example');
  await page.getByLabel('Password').fill('abcdefg1');
  await button(page, 'Sign Up').click();
  // Waits for the sign-up to go through as well, because the name is asked only after it.
  await expect(nameField(page)).toBeFocused();
}

async function giveBirthday(page: Page) {
  await button(page, 'Select your birthday').click();
  const lists = page.getByRole('dialog').getByRole('combobox');
  // The position in the array picks the list: 0 for the year, 1 for the month, 2 for the day.
  for (const [index, value] of ['1999', 'Apr', '7'].entries()) {
    await lists.nth(index).selectOption({ label: value });
  }
  await button(page, 'OK').click();
  // The focus returns to the button that opened the dialog, which now shows the date, with Apr
  // turned into 4.
  await expect(button(page, '1999 / 4 / 7')).toBeFocused();
}

test('a stranger signs up, answers the questions and stands on the main screen for good', async ({
  backend,
  phone,
}) => {
  await backend.control('country', { country: 'JP' });
  const page = await phone(agreeing);
  // The account is made, but the reply is lost.
  await backend.control('fault', { route: 'POST /api/users/register', lost: true });
  // Has to succeed in spite of the lost reply, so the app must find its way into the account that
  // was made.
  await signUp(page);
  const profiles: unknown[] = [];
  // Notes for each sign-in how many profiles had been sent by then. The `[2]` expected below means
  // one sign-in, after both the refused profile and its repetition. The listener starts after
  // `signUp`, so requests from there don't count.
  const signIns: unknown[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/info/register')) profiles.push(request.postDataJSON());
    if (request.url().endsWith('/users/login')) signIns.push(profiles.length);
  });

  // Typed without a click, which works only because the field has the focus. Spaces alone must not
  // pass for a name.
  await page.keyboard.type('   ');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog')).toContainText('Your name cannot be blank.');
  await button(page, 'OK').click();
  await nameField(page).fill('Lea');
  await page.keyboard.press('Enter');
  // Each question takes the focus.
  await page.keyboard.press('Tab');
  // Needs the exact name, since "Female" contains "male" and a loose match ignores case.
  await expect(page.getByRole('radio', { name: 'Male', exact: true })).toBeFocused();
  await choose(page, 'Female');
  await goOn(page);
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  // Two steps back must lose neither the name nor, on the way forward again, the choice that was
  // made.
  await expect(nameField(page)).toHaveValue('Lea');
  await goOn(page);
  await expect(page.getByRole('radio', { name: 'Female' })).toBeChecked();
  await goOn(page);
  await giveBirthday(page);
  await goOn(page);

  // Everybody in the country speaks the same language, so the voice comes next.
  await expect(page.getByText('Specify your voice type.')).toBeVisible();
  await button(page, 'Skip').click();
  // Set between the two skips, because the second one sends the profile. The refusal must not
  // throw the member back, as the next question shows.
  await backend.control('fault', {
    route: REGISTER,
    times: 1,
    reply: { error: { message: 'Please try again' } },
  });
  await button(page, 'Skip').click();
  await expect(page.getByRole('dialog')).toContainText('Please try again');
  await button(page, 'OK').click();

  // On the way back the member may verify a phone, or skip it.
  await expect(page.getByText('Specify your purpose.')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.frameLocator('iframe').getByLabel('Phone number')).toBeVisible();
  await button(page, 'Skip').click();
  await choose(page, 'Friends');
  await goOn(page);
  // Listed in the order in which the pages come, which `Object.entries` keeps. The key completes
  // the button's name, and the value is a part of the reason on the page.
  const pages = {
    Notifications: 'Turn on notifications',
    'Microphone Access': 'Turn on your mic',
    Location: 'Turn on location',
    Access: 'Get recommendations',
  };
  for (const [permission, reason] of Object.entries(pages)) {
    // The focus must land on the text first, so that it is read out before the button, which is
    // one Tab further.
    await expect(page.locator(':focus')).toContainText(reason);
    await page.keyboard.press('Tab');
    await expect(button(page, `Allow ${permission}`)).toBeFocused();
    await page.keyboard.press('Enter');
  }
  await choose(page, 'Advertisement');
  await page.getByText('Instagram', { exact: true }).click();
  // Waiting starts before the press, or the request could be over already. Requests without a body
  // give null here and count as no match.
  const survey = page.waitForRequest(
    (request) => request.postData()?.includes('survey_from') ?? false,
  );
  await goOn(page);
  expect((await survey).postDataJSON().survey_from).toBe('ad_instagram');

  const tabs = mainTabs(page);
  await expect(tabs).toBeVisible();
  // The session learns the member's name only after the profile has arrived.
  expect(signIns).toEqual([2]);
  // Looks at the second profile, as the first was refused. The languages are filled in although
  // nobody asked for them, and the skipped voice is sent as `false`.
  expect(profiles[1]).toMatchObject({
    name: 'Lea',
    birthday: '1999/4/7',
    gender: false,
    languages: [6],
    voice_type: false,
  });
  // No picture was given, so the field has to be left out altogether.
  expect(profiles[1]).not.toHaveProperty('profile_picture_id');

  await page.reload();
  await expect(tabs).toBeVisible();
});

test('a newcomer who is asked everything on one page is told what failed, and comes in', async ({
  backend,
  phone,
}) => {
  // Group B gets all questions on one page, and without the upload no picture is asked for.
  const fields = {
    new_register_flow_config: { group: 'B' },
    enable_signup_upload_avatar: false,
    login_mission_enabled_config: {},
  };
  const { token } = await backend.control<{ token: string }>('add', { fields });
  // The token of the account just added lets the phone start signed in, so this test needs no
  // `signUp`.
  const page = await phone({ ...agreeing, storage: { USER_TOKEN: token } });
  await nameField(page).fill('Lea');
  await choose(page, 'Female');
  await giveBirthday(page);
  await backend.control('fault', {
    route: REGISTER,
    times: 1,
    reply: { error: { message: 'Please try again' } },
  });
  // Done only opens a dialog, and the button in it sends the answers. The search is limited to the
  // dialog so that no button outside it can match.
  const register = async () => {
    await button(page, 'Done').click();
    await button(page.getByRole('dialog'), 'Register').click();
  };
  await register();
  await expect(page.getByRole('dialog')).toContainText('Please try again');
  await button(page, 'OK').click();
  // Nothing is filled in again, so the refusal must have left all answers in the form.
  await register();
  for (const name of ['Enable Microphone', 'Enable Notifications', 'Enable Location', 'Start Chat'])
    await button(page, name).click();
  await expect(mainTabs(page)).toBeVisible();
});

test('a newcomer who steps back from the first question is signed out', async ({ phone }) => {
  const page = await phone();
  await signUp(page);
  await button(page, 'Back').click();
  await expect(button(page, 'Register')).toBeVisible();
  // Seeing the first screen is not enough: a token left behind would sign the newcomer in again at
  // the next start.
  expect(await page.evaluate(() => localStorage.getItem('USER_TOKEN'))).toBeNull();
});

test('a member whose phone may not tell its place shows it on the map, and starts over when they leave before', async ({
  backend,
  member,
}) => {
  await backend.control('country', { country: 'TW' });
  const page = await member(101, { storage: { ATT_KEY: '' } });
  const notifications = button(page, 'Allow Notifications');
  await notifications.click();
  await button(page, 'Allow Microphone Access').click();
  await expect(button(page, 'Allow Location')).toBeVisible();
  // Leaves before the last permission is settled, so the questions must begin again with
  // notifications.
  await page.reload();
  await notifications.click();
  await button(page, 'Allow Microphone Access').click();

  await button(page, 'Allow Location').click();
  await button(page, 'Choose a location').click();
  // Confirms without having picked a place, which must be refused.
  await button(page, 'OK').click();
  await expect(page.getByRole('dialog')).toContainText('Please pick a location on the map.');
  // The map has an OK of its own, so the last one is taken, which is the dialog's.
  await button(page, 'OK').last().click();
  const map = page.getByLabel('Please pick a location on the map.');
  await expect(map.locator('canvas').first()).toBeVisible();
  await map.focus();
  // One press moves the place to 122.44 east, and the opposite press brings it back to Taipei.
  // This lets the map be tested by keyboard, without aiming at a pixel.
  await page.keyboard.press('ArrowRight');
  await expect(page.getByText('Your selected location is 25.04, 122.44')).toBeVisible();
  await page.keyboard.press('ArrowLeft');
  await expect(page.getByText('Your selected location is Taipei, Taiwan')).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'Confirm').click();

  await button(page, 'Allow Access').click();
  await expect(mainTabs(page)).toBeVisible();
  const stored = await page.evaluate(() => JSON.parse(localStorage.getItem('LOCATION_KEY') ?? ''));
  // One decimal allows a difference below 0.05, so a place that was still one key press away, at
  // 122.44, would fail.
  expect(stored.longitude).toBeCloseTo(121.56, 1);
});

test('changed terms hold everybody back until they have agreed', async ({ backend, member }) => {
  await backend.control('set', { id: 101, fields: { require_confirm_tos: true } });
  const page = await member(101);
  const notice = page.getByRole('dialog', { name: 'Terms Update Notice' });
  await page.getByText('Click to view the Terms of Service.').click();
  await expect(page.frameLocator('iframe').getByText('Be kind')).toBeVisible();
  await button(page, 'Back').click();
  await backend.control('fault', { route: 'POST /api/me/confirm_tos', cut: true });
  // Listens before the press, so that the failure can't slip by.
  const failure = page.waitForEvent('requestfailed');
  await goOn(page);
  await failure;
  await button(page, 'OK').click();
  // An agreement that never arrived must not count, so the notice stays until the second try gets
  // through.
  await expect(notice).toBeVisible();
  await backend.control('mend');
  await goOn(page);
  await expect(notice).toBeHidden();
  // Shows that the agreement was kept by the service and didn't merely close the notice.
  await page.reload();
  await expect(mainTabs(page)).toBeVisible();
  await expect(notice).toBeHidden();
});
