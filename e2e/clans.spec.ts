/*
 * Takes two members through the life of a clan on two pages: Sam founds it, Alex finds it by name
 * and asks to join, Sam accepts and then gives cans. Alex's page opens after the founding, since
 * the search needs a clan to find. Sam's coins are set at the start and followed through the whole
 * test. The presses that cost something are double clicks, and the requests are counted to show
 * that they are paid once.
 */
import { choosePicture } from './choosePicture';
import { ALEX, button, expect, mainTabs, requests, SAM, test } from './journey';

test('a member founds a clan and lets another one in, and both see what is given', async ({
  backend,
  member,
}) => {
  const coin = () =>
    backend.control<{ coin: number }>('token', { id: SAM }).then((record) => record.coin);
  await backend.control('set', { id: SAM, fields: { coin: 1300 } });
  const sam = await member(SAM);
  await mainTabs(sam).getByRole('tab', { name: 'Explore' }).click();
  await button(sam, 'Clan').click();
  await button(sam, 'Create clan').click();
  await choosePicture(sam, 'Clan Photo');
  await expect(sam.getByText('Reviewing')).toBeVisible();
  await sam.getByText('Please enter the clan name').click();
  await sam.getByRole('textbox').fill('Quiet Corner');
  await button(sam, 'Submit').click();
  await sam.getByText('Please enter the clan description').click();
  await sam.getByRole('textbox').fill('Bring a book.');
  await sam.goBack();
  // Recording starts before the press. The length is checked once the clan is on the screen, and
  // has to be 1 in spite of the double click.
  const founded = requests(sam, /^POST .*\/api\/groups$/);
  await button(sam, 'Confirm (1,000 cans)').dblclick();
  await expect(sam.getByRole('heading', { name: 'Quiet Corner' })).toBeVisible();
  await founded.toHaveLength(1);
  // 1300 less the price of 1000 leaves 300.
  expect(await coin()).toBe(300);

  const alex = await member(ALEX);
  await mainTabs(alex).getByRole('tab', { name: 'Explore' }).click();
  await button(alex, 'Clan').click();
  await button(alex, 'Search').click();
  await alex.getByRole('textbox').fill('Quiet Corner');
  await alex.getByRole('textbox').press('Enter');
  await button(alex, /^Quiet Corner/).click();
  await button(alex, 'Join request').click();
  await expect(button(alex, 'Requested')).toBeDisabled();

  await button(sam, 'Apply').click();
  // Residents ask to join, too.
  const request = sam
    .locator('div')
    .filter({ has: button(sam, /^Alex/) })
    .filter({ has: button(sam, /^Accept/) })
    .last();
  // The last matching div is the innermost one that holds both Alex's name and the button, and so
  // Alex's own row. The row is looked up anew each time, and its pattern /^Accept/ fits "Accepted"
  // too, so it is still found after the press.
  await button(request, 'Accept').click();
  await expect(button(request, 'Accepted')).toBeDisabled();
  // Who looks at the clan meanwhile sees that they belong to it.
  await expect(alex.getByText('2/30')).toBeVisible();
  await sam.goBack();
  // From the clan and the search back to the clan screen, which looks again.
  await alex.goBack();
  await expect(button(alex, /^Quiet Corner/)).toBeVisible();
  await alex.goBack();
  await expect(alex.getByRole('heading', { name: 'Quiet Corner' })).toBeVisible();

  // Each matching request is noted as the same word, so the list ['donation'] below stands for
  // exactly one.
  const given = requests(sam, /\/groups\/donate$/, () => 'donation');
  await button(sam, /^Donate cans/)
    .first()
    .click();
  await sam.getByPlaceholder('Cans').fill('120');
  await button(sam, 'Confirm').dblclick();
  await expect(sam.getByText('Donation Successful')).toBeVisible();
  // The treasury, this week and overall. The next tab, which waits beside it, counts as well.
  await expect(alex.getByText('120', { exact: true }).filter({ visible: true })).toHaveCount(3);
  await given.toEqual(['donation']);
  // 300 less 120 leaves 180; a donation paid twice would leave 60.
  expect(await coin()).toBe(180);
});
