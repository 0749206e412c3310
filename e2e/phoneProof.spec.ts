/*
 * Takes members through proof of their phone number, once among the questions for a newcomer and
 * once in a form inside an iframe. Both tests ask for a code on the page, wait until the page
 * shows that it was sent, and then fetch it from the backend with `codes`.
 */
import type { Page } from '@playwright/test';
import { button, expect, freeze, mainTabs, test } from './journey';

/** Two taps within no time, however slow the machine is. */
async function tapTwice(page: Page, name: string) {
  // Waits while the clock still runs, as a page that needs its timers to get here could not do so
  // once they stand still.
  await expect(button(page, name)).toBeVisible();
  await freeze(page);
  await button(page, name).dblclick();
  await page.clock.resume();
}

const form = (page: Page) => page.frameLocator('iframe');

test('in Taiwan a verified phone leads to the next question, and two quick taps pass over none', async ({
  backend,
  member,
}) => {
  await backend.control('country', { country: 'TW' });
  const fields = {
    name: null,
    sms_phone_verified: false,
    sms_verification_config: { enabled: true, group: 'C' },
  };
  const { id } = await backend.control<{ id: number }>('add', { fields });
  await backend.control('set', { id, fields });
  const page = await member(id, { address: 'about:blank', storage: { ATT_KEY: '' } });
  // The clock must be in place before the page's scripts run, hence the start at `about:blank` and
  // the visit to `/` only afterwards.
  await page.clock.install();
  await page.goto('/');

  await page.getByLabel('Nickname').fill('Lea');
  await page.keyboard.press('Enter');
  await page.getByRole('radio', { name: 'Female' }).click();
  await button(page, 'Continue').click();
  await button(page, 'Select your birthday').click();
  await button(page, 'OK').click();
  // If the second tap reached the next screen, the question about the voice would be gone before
  // the check below.
  await tapTwice(page, 'Continue');
  await expect(page.getByText('Specify your voice type.')).toBeVisible();
  await tapTwice(page, 'Skip');
  await expect(page.getByText('Tips for choosing your profile photo:')).toBeVisible();
  await button(page, 'Skip').click();

  await page.getByPlaceholder('09').fill('0912345678');
  await button(page, '獲取驗證碼').click();
  await expect(page.getByText('重新發送')).toBeVisible();
  // `keyboard.type` writes wherever the focus is, so the field needs it first.
  await page.getByRole('textbox').first().click();
  const codes = await backend.control<Record<string, string>>('codes');
  // The key lacks the leading zero that was typed: `0912345678` is found under `912345678`.
  await page.keyboard.type(codes['912345678'] ?? '');
  await button(page, '送出驗證').click();
  await expect(page.getByText('Specify your purpose.')).toBeVisible();
});

test('a refused phone number can be followed by another one', async ({ backend, member }) => {
  await backend.control('country', { country: 'KR' });
  await backend.control('set', { id: 101, fields: { country: 'KR', forum_phone_verified: false } });
  const page = await member(101);
  await button(page, 'Login with Phone Number').click();

  const prove = async (number: string) => {
    await form(page).getByLabel('Phone number').fill(`+82${number}`);
    await form(page).getByRole('button', { name: 'Send code' }).click();
    const code = form(page).getByLabel('Code');
    await expect(code).toBeVisible();
    const codes = await backend.control<Record<string, string>>('codes');
    await code.fill(codes[`+82${number}`] ?? '');
    await form(page).getByRole('button', { name: 'Verify' }).click();
  };
  // The fault is used up by the first number, so the second call of `prove` gets the backend's own
  // reply.
  await backend.control('fault', {
    route: 'POST /api/me/phone_numbers/verify_firebase',
    reply: { error: { message: 'Another member has this number' } },
    times: 1,
  });
  await prove('1012345678');
  await expect(page.getByRole('dialog')).toContainText('Another member has this number');
  await button(page, 'OK').click();
  await prove('1087654321');
  await expect(mainTabs(page)).toBeVisible();
});
