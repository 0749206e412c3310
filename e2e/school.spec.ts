/*
 * Leads member 101 through the school form with three attempts: no school chosen, an address that
 * does not belong to the chosen school, and one that does. The flag and the field are set before
 * the page is opened, as the form is the first thing the test meets there.
 */
import { button, expect, mainTabs, test } from './journey';

test('a student proves their school with an address of that school and no other', async ({
  backend,
  member,
}) => {
  await backend.control('fault', {
    route: 'GET /remote_flags.json',
    reply: { enable_back_to_school_campaign: '1' },
  });
  const fields = { register_flow_add_school_verification: true };
  await backend.control('set', { id: 101, fields });
  const page = await member(101);
  const said = page.getByRole('dialog');
  const address = page.getByPlaceholder('Email');

  await address.fill('me@any.edu.tw');
  await button(page, 'Continue').click();
  await expect(said).toContainText('Please select your school');
  await button(page, 'OK').click();
  await button(page, 'Please select your school').click();
  await page.getByRole('radio', { name: 'Riverside University' }).click();
  await button(page, 'Confirm').click();
  // The address typed before is still in the field: it looks like that of a school, but not of
  // Riverside University.
  await button(page, 'Continue').click();
  await expect(said).toContainText('Verification failed');
  await button(page, 'OK').click();

  await address.fill('me@riverside.example.tw');
  await button(page, 'Continue').click();
  await expect(said).toContainText('Verification submitted');
  await button(page, 'Got it').click();
  await expect(mainTabs(page)).toBeVisible();
});
