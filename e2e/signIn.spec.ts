/*
 * Walks a browser page through the ways into the app: provider popups, a phone number verified in
 * an iframe, a stored token, and a password set from a mailed link. Each test first sets the
 * country, a fault or a member's fields on the backend, and then opens or reloads the page that is
 * to meet them. What counts as signed in is read from two places: the token in localStorage, and
 * the proofs that the login requests carried.
 */
import type { Page } from '@playwright/test';
import { button, expect, test } from './journey';

const LOGIN = 'POST /api/users/login';

const chooser = (page: Page) => page.getByText('Voice-chat and meet new people');
const launch = (page: Page) => page.getByAltText('Orlem', { exact: true });
const token = (page: Page) => page.evaluate(() => localStorage.getItem('USER_TOKEN'));

/** The proof in each sign-in request of the page. */
function watchSignIns(page: Page) {
  // The array is handed out at once and grows with each login request, so callers poll it. It
  // lives in the test and not in the page, and therefore keeps its entries over a reload.
  const seen: string[][] = [];
  page.on('request', (request) => {
    if (!request.url().endsWith('/api/users/login') || request.method() !== 'POST') return;
    const fields = Object.keys(request.postDataJSON());
    // A body with id_token and device_token is noted as ['id_token']. The device token matches the
    // pattern too, but proves nothing about the member, so it is left out.
    seen.push(
      fields.filter((field) => /token|email|apple_auth/.test(field) && field !== 'device_token'),
    );
  });
  return seen;
}

test('offers what members of the country use', async ({ backend, phone }) => {
  async function expectOffers(country: string, address: string, names: string[]) {
    // The country has to be set before the page opens, since the offers are compared on that first
    // view.
    await backend.control('country', { country });
    const page = await phone({ address });
    const labels = (buttons: Element[]) => buttons.map(({ ariaLabel }) => ariaLabel);
    // Names are compared as a whole list, so an extra button or another order fails as well as a
    // missing one.
    await expect.poll(() => page.getByRole('button').evaluateAll(labels)).toEqual(names);
  }
  await expectOffers('', '/', ['Continue with Google', 'Register', 'Email login']);
  await expectOffers('TW', '/?phone=ios', [
    'Continue with Apple',
    'Continue with Line',
    'Continue with Google',
    'Login with Phone Number',
    'More Options',
    'other',
  ]);
  await expectOffers('KR', '/', [
    'Login with Phone Number',
    'Continue with Kakao',
    'Continue with Google',
    'Register',
    'Email login',
  ]);
});

test('signs a stranger in through a provider, once they agree, and for good', async ({
  backend,
  phone,
}) => {
  await backend.control('country', { country: 'KR' });
  const page = await phone();
  const seen = watchSignIns(page);
  const ask = async (name: string) => {
    // The wait for the popup starts before the click. Begun afterwards, it could miss a popup that
    // had already opened.
    const [consent] = await Promise.all([page.waitForEvent('popup'), button(page, name).click()]);
    return consent;
  };

  // Closing the consent window without choosing an account has to end in a message, and no login
  // request may have gone out.
  await (await ask('Continue with Kakao')).close();
  await expect(page.getByRole('dialog')).toContainText('Login failed');
  expect(seen).toEqual([]);
  await button(page, 'OK').click();

  const refusal = { error: { message: 'Come back when you are 18', code: 2005 } };
  // The refusal is good for one request, so the same account gets through on the second try below.
  await backend.control('fault', { route: LOGIN, reply: refusal, times: 1 });
  await (await ask('Continue with Google')).getByRole('button', { name: 'Mia Chen' }).click();
  await expect(page.getByRole('dialog')).toContainText('Come back when you are 18');
  await button(page, 'OK').click();
  await expect(page.getByRole('progressbar')).toBeHidden();
  expect(await token(page)).toBeNull();

  await (await ask('Continue with Google')).getByRole('button', { name: 'Mia Chen' }).click();
  await expect(chooser(page)).toBeHidden();
  expect(await token(page)).toBeTruthy();

  await page.reload();
  // Three proofs in order: the refused try, the accepted one, and the stored token that the reload
  // sends without asking again.
  await expect.poll(() => seen).toEqual([['id_token'], ['id_token'], ['token']]);
  await expect(launch(page)).toBeHidden();
  await expect(chooser(page)).toBeHidden();
});

test('signs in with a phone number, and believes only the page that verified it', async ({
  backend,
  phone,
}) => {
  await backend.control('country', { country: 'TW' });
  const page = await phone();
  const seen = watchSignIns(page);
  await button(page, 'Login with Phone Number').click();
  const form = page.frameLocator('iframe');
  // As it is written at home.
  await form.getByLabel('Phone number').fill('0912 345 678');

  // A message that the page posts to itself has the form of a proof, but doesn't come from the
  // iframe. Had it been believed, its id_token would show up in the list at the end.
  await page.evaluate(() => {
    const stranger = encodeURIComponent(encodeURIComponent('{"id_token":"a stranger"}'));
    window.postMessage(stranger, '*');
  });
  await form.getByRole('button', { name: 'Send code' }).click();
  await expect(form.getByLabel('Code')).toBeVisible();
  const codes = await backend.control<Record<string, string>>('codes');
  // Codes are kept under the international number: 0912 345 678 loses its leading zero and gets
  // +886 in front. Without an entry the field stays empty.
  await form.getByLabel('Code').fill(codes['+886912345678'] ?? '');
  await form.getByRole('button', { name: 'Verify' }).click();
  await expect(page.locator('iframe')).toBeHidden();
  await expect.poll(() => token(page)).toBeTruthy();
  // Exactly one login, with the proof from the verification.
  expect(seen).toEqual([['firebase_id_token']]);
});

test('tells a lost connection from a refusal and from maintenance', async ({ backend, member }) => {
  // The fault is there before the member's page opens, so the very first login is cut off.
  await backend.control('fault', { route: LOGIN, cut: true });
  const page = await member(101);
  const question = page.getByRole('dialog');
  await expect(question).toContainText('Failed to connect to server');
  await expect(chooser(page)).toBeHidden();
  // Watching starts after the first failure, so the count below is about later tries.
  const seen = watchSignIns(page);
  await button(page, 'Retry').click();
  await expect.poll(() => seen.length).toBeGreaterThan(0);
  await expect(question).toBeVisible();

  // It goes on by itself, also where no phone or browser tells that the service is back.
  await backend.control('mend');
  // With the configuration a second late, the start still has to get past the launch picture and
  // the question without a press.
  await backend.control('fault', { route: '/config.json', delay: 1000 });
  await expect(launch(page)).toBeHidden();
  await expect(question).toBeHidden();
  await expect(chooser(page)).toBeHidden();

  await backend.control('fault', { route: LOGIN, status: 503 });
  await page.reload();
  await expect(page.getByRole('heading', { name: 'System Announcement' })).toBeVisible();

  await backend.control('mend');
  // An answer that carries an error is a refusal, unlike the 503 above: the member lands on the
  // sign-in choices with the message, and the token is still stored.
  await backend.control('fault', { route: LOGIN, reply: { error: 'Please sign in again.' } });
  await page.reload();
  await expect(chooser(page)).toBeVisible();
  await expect(page.getByRole('dialog', { name: 'Please sign in again.' })).toBeVisible();
  expect(await token(page)).toBeTruthy();
});

test('a member who is suspended is told again after each look at the contact form', async ({
  backend,
  member,
}) => {
  const fields = { banned_config: { is_soft_ban: true } };
  await backend.control('set', { id: 101, fields });
  const page = await member(101);
  // Two rounds and the check after the loop make three tellings, so coming back is tested after a
  // repeated visit too.
  for (const _ of [1, 2]) {
    await expect(page.getByRole('dialog')).toContainText('Unable To Login');
    await button(page, 'Contact Us').click();
    await button(page, 'Back').click();
  }
  await expect(page.getByRole('dialog')).toContainText('Unable To Login');
});

test('a new password waits for a connection', async ({ backend, phone }) => {
  // The mail is asked for straight from the backend. The page then begins where the mailed link
  // leads.
  await fetch(`${backend.origin}/mobileapi/password`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email: 'sam@orlem.example' }),
  });
  const [mail] = await backend.control<{ link: string }[]>('mails');
  const page = await phone({ address: mail?.link });
  await page.getByLabel('New password').fill('moonlight');
  // The connection goes only after the form is open and filled. The second press on Save fills
  // nothing in again, so the password has to outlast the failed try.
  await page.context().setOffline(true);
  await button(page, 'Save').click();
  await expect(page.getByRole('status')).toContainText('check your connection');
  await page.context().setOffline(false);
  await button(page, 'Save').click();
  await expect(page.getByRole('status')).toContainText('It is saved');
});
