/*
 * Moves the focus through the page with key presses and checks after nearly each one where it has
 * landed. It starts deep in a feed, goes down to the tabs with Escape, picks another tab, then
 * walks with Tab and Shift+Tab between that tab, a row of faces and the chat button.
 */
import { button, expect, mainTabs, SAM, test } from './journey';

test('the Tab key stops once at tabs and at faces, the arrows lead through them, and Escape to the tabs below an endless page', async ({
  member,
}) => {
  const page = await member(SAM, { storage: { SEGMENT_KEY: '2' } });
  const press = (key: string) => page.keyboard.press(key);
  const tab = (name: string) => mainTabs(page).getByRole('tab', { name });

  await button(page, /^Comment/)
    .nth(2)
    .focus();
  await press('Escape');
  await expect(tab('Forum')).toBeFocused();
  await press('ArrowLeft');
  await expect(tab('Active')).toBeFocused();
  await press('ArrowLeft');
  await press('Enter');
  await expect(tab('Random')).toHaveAttribute('aria-selected', 'true');

  const start = button(page, 'Start Chat');
  const rows = page.locator('[data-one-stop]').filter({ visible: true });
  const faces = rows.getByRole('button');
  // The page before has several rows, and stands until this one has come.
  await expect(rows).toHaveCount(1);
  await expect(faces.first()).toBeVisible();
  await tab('Random').focus();
  await press('Shift+Tab');
  await expect(faces.first()).toBeFocused();
  // Two steps from index 0 reach index 2. Stopping away from the first face lets the later Tab
  // tell a remembered place from a plain return to the start.
  await press('ArrowRight');
  await press('ArrowRight');
  await expect(faces.nth(2)).toBeFocused();
  await press('Shift+Tab');
  await expect(start).toBeFocused();
  // The way back leads to the same face.
  await press('Tab');
  await expect(faces.nth(2)).toBeFocused();
  await press('Tab');
  await expect(tab('Random')).toBeFocused();
});
