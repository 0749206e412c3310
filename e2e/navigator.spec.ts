/*
 * Drives the gallery to check that stacked screens, dialogs and notices close in the right order.
 * The first two tests go back through the browser's history, one step at a time and then two at
 * once, while the third moves a clock that is installed before the page loads. Headings tell which
 * screen is on top.
 */
import { expect, freeze, test } from './journey';

test('the back button and Escape close lightbox, modals and pushed screens one by one', async ({
  phone,
}) => {
  const page = await phone({ address: '/gallery' });
  const title = (text: string) => page.getByRole('heading', { name: text, exact: true });
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  await press('Navigation');
  await press('Modal');
  await expect(title('Modal')).toBeVisible();
  await press('Push');
  await expect(title('Pushed')).toBeVisible();
  await press('Modal');
  await expect(title('Modal')).toBeVisible();
  await press('Lightbox');
  await expect(page.getByText('A lightbox')).toBeVisible();

  // Five layers lie on the gallery by now: Navigation, Modal, Pushed, Modal, Lightbox. Three steps
  // back take off the upper three, and Escape the other two.
  await page.goBack();
  await expect(page.getByText('A lightbox')).toBeHidden();
  await expect(title('Modal')).toBeVisible();
  await page.goBack();
  await expect(title('Pushed')).toBeVisible();
  await page.goBack();
  await expect(title('Modal')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(title('Navigation')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(title('Gallery')).toBeVisible();
  // Focus must return to the button that opened the first layer.
  await expect(page.getByRole('button', { name: 'Navigation', exact: true })).toBeFocused();
});

test('presses of the back button that come faster than the page answers do not leave the app', async ({
  phone,
}) => {
  const page = await phone({ address: '/gallery' });
  await page.getByRole('button', { name: 'Navigation', exact: true }).click();
  await page.getByRole('button', { name: 'Push', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Pushed', exact: true })).toBeVisible();
  const browser = await page.context().newCDPSession(page);
  const { currentIndex, entries } = await browser.send('Page.getNavigationHistory');
  // Both steps are sent before the first is answered. From entry 4, say, they ask for entries 3
  // and 2.
  await Promise.all(
    [1, 2].map((step) =>
      browser.send('Page.navigateToHistoryEntry', {
        entryId: entries[currentIndex - step]?.id ?? 0,
      }),
    ),
  );
  // Either screen will do, as the two steps may count as one or as two.
  await expect(page.getByRole('heading', { name: /^(Navigation|Gallery)$/ })).toBeVisible();
});

test('a notice closes by time and by replacement, and stays over a changed screen', async ({
  phone,
}) => {
  const page = await phone({ address: 'about:blank' });
  await page.clock.install();
  await page.goto('/gallery');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  await press('Navigation');
  await expect(page.getByRole('button', { name: 'Bottom notice' })).toBeVisible();
  // From here the notices age only by `runFor`, however long the presses take.
  await freeze(page);
  await press('Bottom notice');
  await press('Top notice');
  await press('Push');
  await expect(page.getByRole('heading', { name: 'Pushed', exact: true })).toBeVisible();
  await press('Top notice');
  // The second top notice takes the place of the first. The lower one has other words and isn't
  // counted.
  await expect(page.getByText('A notice')).toHaveCount(1);
  await page.clock.runFor(3000);
  await expect(page.getByText('A notice')).toBeHidden();
  await expect(page.getByText('A lower notice')).toBeVisible();
});
