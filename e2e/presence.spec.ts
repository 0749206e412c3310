/*
 * Follows two members who watch each other's presence, each on a page of their own.
 */
import { expect, test } from './journey';

test('members see each other come and go', async ({ backend, phone, member }) => {
  // Signs in by hand with a token from the backend, and returns the page with the line that tells
  // of the other member.
  const open = async (id: number, other: number) => {
    const { token } = await backend.control<{ token: string }>('token', { id });
    const page = await phone({ address: '/gallery' });
    await page.getByRole('button', { name: 'Presence' }).click();
    await page.getByLabel('Member', { exact: true }).fill(String(id));
    await page.getByLabel('Token').fill(token);
    await page.getByRole('button', { name: 'Come online' }).click();
    await page.getByLabel('Other member').fill(String(other));
    return { page, other: page.getByRole('status') };
  };
  const ann = await open(101, 102);
  await expect(ann.other).toHaveText('Offline');
  const bob = await open(102, 101);
  await expect(ann.other).toHaveText('Online');
  await expect(bob.other).toHaveText('Online');

  await bob.page.close();
  await expect(ann.other).toHaveText('Offline');
  // This time Bob comes online by opening the app, not through the gallery's form.
  await member(102);
  await expect(ann.other).toHaveText('Online');
});
