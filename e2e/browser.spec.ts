/*
 * Opens event pages in a frame within the app and checks what passes between the two: which pages
 * may ask for something, how a school address is confirmed and sent, and where the way back leads
 * after a failure or a link. Each test starts from the gallery.
 */
import { button, expect, requests, settle, test } from './journey';

test('only the service’s own pages can ask something of the app', async ({ phone }) => {
  const page = await phone({ address: '/gallery' });
  // A locator searches anew at each use, so this one serves for the event page and later for the
  // stranger's.
  const petition = page.frameLocator('iframe').getByRole('button', { name: 'Petition' });
  const asked = page.getByText('Enter the name of your school');
  await button(page, 'Browser').click();

  await button(page, 'Event page').click();
  await petition.click();
  await expect(asked).toBeVisible();
  await page.goBack();
  await expect(asked).toBeHidden();
  await page.goBack();

  await button(page, 'Page of a stranger').click();
  await petition.click();
  // Without this wait the next check would pass at once, before the app could have reacted.
  await settle(page);
  await expect(asked).toBeHidden();
});

test('a school address is verified from an event page', async ({ phone }) => {
  const page = await phone({ address: '/gallery' });
  // Collects from here on. The single entry expected at the end thus also shows that "abc" was
  // never sent.
  const sent = requests(page, /verify_school_email/);
  // Both requests are answered here, with an address that does not count as verified yet.
  await page.route('**/api/me/check_school_email_verify*', (route) =>
    route.fulfill({ json: { verified: false } }),
  );
  await page.route('**/api/me/verify_school_email', (route) => route.fulfill({ json: {} }));
  const typeAddress = async (address: string) => {
    await page.frameLocator('iframe').getByRole('button', { name: 'School' }).click();
    await button(page, 'Verify Now').click();
    await page.getByRole('textbox').fill(address);
    await button(page, 'Submit').click();
  };
  await button(page, 'Browser').click();
  await button(page, 'Event page').click();

  await typeAddress('abc');
  await page.getByRole('dialog', { name: 'Failed to submit' }).getByRole('button').click();

  const address = 'firstname.lastname@example-university.edu';
  await typeAddress(address);
  const confirmation = page.getByRole('dialog', { name: 'Is this email correct?' });
  await expect(confirmation).toContainText(address);
  await confirmation.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Check your mailbox')).toBeVisible();
  await sent.toEqual([
    expect.objectContaining({ school_name: 'Riverside University', school_email: address }),
  ]);
});

test('a page that failed to load is loaded again, and after its links the way back still leads out', async ({
  phone,
}) => {
  const page = await phone({ address: '/gallery' });
  const title = (name: string) => page.getByRole('heading', { name, exact: true });
  const schedule = '**/Web/event/schedule/**';
  await button(page, 'Browser').click();
  await button(page, 'Event page').click();
  // Loading fails only until the route is taken away, so Retry can succeed.
  await page.route(schedule, (route) => route.abort());
  await button(page, 'Event Schedule').click();
  await expect(page.getByText('Failed to connect to server')).toBeVisible();
  await page.unroute(schedule);
  await button(page, 'Retry').first().click();

  await page.frameLocator('iframe').last().getByRole('link', { name: 'Night of Lanterns' }).click();
  await expect(title('Night of Lanterns')).toBeVisible();
  // The link has added a step within the frame. Close has to leave the whole page, not just undo
  // that step.
  await button(page, 'Close').click();
  await expect(title('Event page')).toBeVisible();
  await page.goBack();
  await expect(title('Browser')).toBeVisible();
});
