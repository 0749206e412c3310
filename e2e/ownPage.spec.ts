/*
 * Takes one member through the settings page: linking a phone number, applying for verification,
 * turning on Safe Mode and logging out. The steps share one page and one account, so each starts
 * where the last one ended. Control calls set the backend up just before the steps that depend on
 * them.
 */
import { button, expect, test } from './journey';

test('members find their account on their own page, and leave from there', async ({
  backend,
  member,
}) => {
  await backend.control('country', { country: 'TW' });
  await backend.control('set', { id: 101, fields: { is_reality_identify: false } });
  const page = await member(101);
  await button(page, 'Settings').click();
  await button(page, /^Phone number/).click();
  // Looked up anew at each use, so the same locator serves the picture form further down.
  const form = page.frameLocator('iframe');
  await form.getByLabel('Phone number').fill('+886912345678');
  await form.getByRole('button', { name: 'Send code' }).click();
  const code = form.getByLabel('Code');
  await expect(code).toBeVisible();
  // Codes are keyed by the number exactly as typed, plus sign included.
  const codes = await backend.control<Record<string, string>>('codes');
  await code.fill(codes['+886912345678'] ?? '');
  await form.getByRole('button', { name: 'Verify' }).click();
  await expect(page.getByText('Linked', { exact: true })).toBeVisible();
  await expect(button(page, /^Phone number/)).toBeHidden();

  await button(page, 'Upgrade Verification').click();
  await form.getByLabel('Choose a picture').setInputFiles('docs/orlem.png');
  await form.getByRole('button', { name: 'Send application' }).click();
  await expect(form.getByText('We are checking your picture.')).toBeVisible();
  await button(page, 'Back').click();

  await button(page, 'Privacy').click();
  const safeMode = page.getByRole('switch', { name: 'Safe Mode' });
  const reply = { error: { message: 'Not now' } };
  // Only one request is refused: the first click must fall back to off, the second must hold.
  await backend.control('fault', { route: 'PUT /api/me', reply, times: 1 });
  await safeMode.click();
  await button(page, 'OK').click();
  await expect(safeMode).not.toBeChecked();
  await safeMode.click();
  await expect(safeMode).toBeChecked();
  await expect(safeMode).toBeEnabled();

  await button(page, 'Log Out').click();
  await expect(page.getByText('Voice-chat and meet new people')).toBeVisible();
});
