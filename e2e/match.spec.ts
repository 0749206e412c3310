/*
 * Takes members through the line for a random match: waiting, being matched, leaving, and losing
 * the partner. Every test sets with `keepWaiting` or `sendResident` how soon a resident comes
 * before anyone presses start, as this decides whether a place in line can be seen at all. A
 * member on the matching tab goes straight into the call, while one on another tab is asked in a
 * dialog first.
 */
import type { Page } from '@playwright/test';
import {
  button,
  expect,
  holdTime,
  type MemberOptions,
  mainTabs,
  matchable,
  SAM,
  test,
} from './journey';
import { keepWaiting, listen, sendResident } from './matchNews';

/**
 * More than one button may bear this name, and a click on a locator with several matches fails, so
 * the last is taken.
 */
const start = (page: Page) => button(page, 'Start Chat').last().click();
const place = (page: Page) => page.getByText(/You are currently No\.1 In line/);

/** The dialog with a partner. It is open for ten seconds, which a busy machine may need: the time is held before. */
const foundPartner = (page: Page) => page.getByRole('dialog', { name: "You've got a match!" });
/**
 * Starts on an empty page so that `listen` can be attached before the app opens its socket. A
 * socket that is already open would not be heard.
 */
const blank: MemberOptions = { ...matchable, address: 'about:blank' };

test('a resident meets a member who waits alone', async ({ backend, member }) => {
  await keepWaiting(backend);
  const page = await member(101, blank);
  const news = listen(page);
  await page.goto('/');
  await start(page);
  await expect(place(page)).toBeVisible();
  // Compares the whole list, so a second join would fail here as much as a wrong position.
  await news('join').toEqual([
    expect.objectContaining({ lat: 25.04, lon: 121.53, flying_mode: false, fast: false }),
  ]);
  await sendResident(backend);
  await expect(mainTabs(page)).toBeHidden();
  await news('match').toHaveLength(1);
});

test('a member whom nobody fits is asked whether others will do', async ({ backend, member }) => {
  // The resident doesn't fit this range, so even one who is sent at once brings no call until the
  // member drops the limit.
  await backend.control('set', { id: SAM, fields: { favor_age_min: 50, favor_age_max: 54 } });
  await sendResident(backend);
  const page = await member(SAM, matchable);
  await start(page);
  await button(page, 'Any age is fine').click();
  await expect(page.getByRole('timer')).toBeVisible();
});

test('a member leaves the line, and a partner who is found elsewhere waits for an answer', async ({
  backend,
  member,
}) => {
  await keepWaiting(backend);
  const page = await member(101, blank);
  const news = listen(page);
  await page.goto('/');
  await start(page);
  await expect(place(page)).toBeVisible();
  await button(page, 'Leave').click();
  await expect(button(page, 'Start Chat').last()).toBeVisible();
  await news('leave').toEqual([{ action: 'cancel' }]);

  await start(page);
  await expect(place(page)).toBeVisible();
  await page.getByRole('tab', { name: 'Forum' }).click();
  // Has to come before the resident is sent, because the dialog's ten seconds begin with the
  // match.
  await holdTime(page);
  await sendResident(backend);
  const skip = foundPartner(page).getByRole('button', { name: 'Skip' });
  await expect(skip).toBeVisible();
  // Otherwise another resident could come right after the skip, and the text about the new search
  // might be gone before it is seen.
  await keepWaiting(backend);
  await skip.click();
  await expect(page.getByText('Searching for a new match...')).toBeVisible();
  // One join for each of the two presses on start, and one for the search that follows the skip.
  await news('join').toHaveLength(3);
  await news('stop_connecting').toHaveLength(1);
  await news('hangup').toEqual([expect.objectContaining({ type: 'shake', reason: 'skip' })]);
});

test('nobody is led into a call that the partner has left', async ({ backend, member }) => {
  await keepWaiting(backend);
  const [atTab, away] = await Promise.all([member(101, matchable), member(103, matchable)]);
  await start(away);
  await expect(place(away)).toBeVisible();
  // Leaving the tab is what makes this member get the dialog, and so leaves time for the partner
  // to go.
  await away.getByRole('tab', { name: 'Forum' }).click();
  await holdTime(away);
  await start(atTab);
  // This member is in the call already and ends it while the other has yet to answer.
  await button(atTab, 'End').click();
  await foundPartner(away).getByRole('button', { name: 'Start Chat' }).click();
  await expect(away.getByText(/The other user has left/)).toBeVisible();
  await expect(mainTabs(away)).toBeVisible();
  await button(away, 'Confirm').click();
  await expect(button(away, 'Matching')).toBeVisible();
});

test('nobody goes on talking to a partner whose app has gone', async ({ backend, member }) => {
  await keepWaiting(backend);
  const [one, other] = await Promise.all([member(101, matchable), member(103, matchable)]);
  await start(one);
  await expect(place(one)).toBeVisible();
  await start(other);
  for (const page of [one, other]) await expect(page.getByRole('timer')).toBeVisible();
  // The page goes without a press on End, so the partner's side has to notice the loss by itself.
  await other.reload();
  await expect(one.getByText('Call Ended')).toBeVisible();
  await expect(mainTabs(other)).toBeVisible();
});

test('a search over all tabs can be left only on purpose', async ({ backend, member }) => {
  await keepWaiting(backend);
  const fields = { background_waiting_config: { enabled: true, price: 0 } };
  await backend.control('set', { id: 101, fields });
  const page = await member(101, { ...matchable, address: '/?phone=ios' });
  await start(page);
  await expect(place(page)).toBeVisible();
  await button(page, 'Minimize').click();
  await expect(page.getByRole('dialog', { name: '😢' })).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  // The question is answered both ways: Cancel must keep the place in line, and OK must give it
  // up.
  const leaving = page.getByRole('dialog', { name: /leave Random Match/ });
  await button(page, 'Leave').click();
  await leaving.getByRole('button', { name: 'Cancel' }).click();
  await expect(place(page)).toBeVisible();
  await button(page, 'Leave').click();
  await leaving.getByRole('button', { name: 'OK' }).click();
  await expect(place(page)).toBeHidden();
  await expect(button(page, 'Start Chat').last()).toBeVisible();
});
