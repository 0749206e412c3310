/*
 * Checks lists under strain. The conversations have to join what is told live with what is asked
 * for after a gap, the latest on top. The gallery's long list ends at Member 169 and has to
 * survive a page that fails to load, keep few rows in the document and remember its place.
 */
import { button, expect, idOf, reach, SAM, settle, test } from './journey';

test('the list of conversations loses nothing on a bad line', async ({ backend, member }) => {
  const write = async (name: string, text: string) =>
    backend.control('act', { action: 'message', id: await idOf(backend, name), to: SAM, text });
  await backend.control('residents');
  await write('Alex', 'Hello');
  const page = await member(SAM, { permissions: ['microphone'] });
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('tab', { name: 'Friends' }).click();
  const rows = page.getByRole('button', { name: /^(Alex|Mia|Theo) / });
  // Given an array, toHaveText checks the number and the order of the rows as well as their texts.
  await expect(rows).toHaveText([/^Alex.*Hello/, /^Mia/, /^Theo/]);

  // It isn't told what comes while another tab is open.
  await page.getByRole('tab', { name: 'Active', exact: true }).click();
  await write('Theo', 'Said elsewhere');
  await settle(page);
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await expect(rows).toHaveText([/^Theo.*Said elsewhere/, /^Alex/, /^Mia/]);

  const friends = /\/api\/rooms\?.*type=normal/;
  await backend.control('fault', { route: 'GET /api/rooms', late: 1000 });
  await backend.control('fault', { route: '/socket.io', cut: true });
  await write('Alex', 'Said in a tunnel');
  // Both waits are set up while the line is still cut, so the request that follows the mend can't
  // slip by. The delay of a second leaves room for Mia's message before the answer.
  const [asked, answered] = [page.waitForRequest(friends), page.waitForResponse(friends)];
  await backend.control('mend', { route: '/socket.io' });
  // The missed entries are on their way when the next one writes.
  await asked;
  await write('Mia', 'Said meanwhile');
  await answered;
  // The late answer brings Alex's missed text, but must not lift him above Mia, who wrote after
  // him.
  await expect(rows).toHaveText([
    /^Mia.*Said meanwhile.*2$/,
    /^Alex.*Said in a tunnel.*2$/,
    /^Theo/,
  ]);
});

test('a long list draws what is seen, asks again for a lost page, and is found where it was left', async ({
  phone,
}) => {
  const page = await phone({ address: '/gallery' });
  await button(page, 'Lists').click();
  await expect(page.getByText('Member 0', { exact: true })).toBeVisible();
  await page.mouse.move(200, 400);
  const scrollTo = (text: string) => reach(page, page.getByText(text, { exact: true }), 10_000);
  await scrollTo('Retry');
  await button(page, 'Retry').click();
  await scrollTo('That is everybody');
  await expect(page.getByText('Member 169', { exact: true })).toBeInViewport();

  await page.getByRole('tab', { name: 'Many' }).click();
  await expect(page.getByText('Member 0', { exact: true })).toBeVisible();
  // count() doesn't wait, so the check for Member 0 has to come first; an empty list would pass as
  // well.
  expect(await page.getByText(/^Member \d+$/).count()).toBeLessThan(50);
  await page.getByRole('tab', { name: 'Pages' }).click();
  await expect(page.getByText('Member 169', { exact: true })).toBeInViewport();
});
