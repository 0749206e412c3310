/*
 * Checks that what a member picks in the settings reaches the service. The first two tests compare
 * the chosen place with the `join` message that starts a match, and the last one collects the
 * filter's PUT requests. The listeners must be attached before the app loads, so `traveller` opens
 * at `about:blank` and each test goes to `/` itself.
 */
import type { Page } from '@playwright/test';
import { button, expect, type MemberOptions, matchable, requests, test } from './journey';
import { listen } from './matchNews';

const home = { latitude: 25.04, longitude: 121.53 };
const traveller: MemberOptions = {
  ...matchable,
  address: 'about:blank',
  permissions: ['microphone', 'geolocation'],
  geolocation: home,
};

/** Earlier choices, as the phone has kept them. */
const picked = ['Tokyo', 'Seoul', 'Paris', 'Lima', 'Cairo'].map((adminArea, i) => ({
  lat: 10 + i,
  lon: 20 + i,
  info: { adminArea },
}));

const place = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const back = (page: Page) => button(page, 'Back').click();

async function openPlaces(page: Page) {
  await button(page, 'Settings').click();
  await button(page, /^Location/).click();
}

/**
 * Expects the page of places to be open: one step back leads to the settings, the next to the
 * screen with the button.
 */
async function start(page: Page) {
  await back(page);
  await back(page);
  await button(page, 'Start Chat').last().click();
}

test('a match begins at the place that was picked on the map', async ({ backend, member }) => {
  // A busy machine takes its time to draw the world.
  test.slow();
  await backend.control('set', { id: 101, fields: { membership: { is_match_premium: true } } });
  const storage = { ...matchable.storage, LOCATION_HISTORY: JSON.stringify(picked) };
  const page = await member(101, { ...traveller, storage });
  const news = listen(page);
  await page.goto('/');
  await openPlaces(page);
  await expect(place(page, 'My Current Location')).toBeChecked();

  await button(page, 'Add Location').click();
  const map = page.getByLabel('Please pick a location on the map.');
  await expect(map.locator('canvas').first()).toBeVisible();
  // Moves the pick south of `home`, which the check of the latitude below depends on.
  await map.press('ArrowDown');
  await expect(page.getByRole('status').filter({ hasText: 'Hualien' })).toBeVisible();
  await button(page, 'Confirm').click();

  // Five earlier places were stored, but with the new one in front only four of them remain:
  // `Cairo`, the last, has to go. The count proves that, as the loop only looks for those that
  // stay.
  const names = ['My Current Location', 'Hualien, Taiwan', 'Tokyo', 'Seoul', 'Paris', 'Lima'];
  await expect(page.getByRole('radio')).toHaveCount(names.length);
  for (const name of names) await expect(place(page, name)).toBeVisible();
  await expect(page.getByRole('radio').nth(1)).toBeChecked();
  // The newest place comes first in the history, so index 0 is the one just confirmed.
  const { lat, lon } = await page.evaluate(
    () => JSON.parse(localStorage.getItem('LOCATION_HISTORY') ?? '')[0],
  );
  expect(lat).toBeLessThan(home.latitude);
  await start(page);
  // Compared with the stored numbers and not with fixed ones, since the exact spot depends on how
  // far the key moves the map.
  await news('join').toEqual([expect.objectContaining({ lat, lon, flying_mode: true })]);
});

test('without the plan a member can still come home', async ({ member }) => {
  // The three entries have to agree. Index 1 in `picked` is Seoul, at 10 + 1 and 20 + 1, which
  // gives the 11 and 21 here.
  const storage = {
    ...matchable.storage,
    LOCATION_HISTORY: JSON.stringify(picked),
    MATCH_LOCATION_KEY: JSON.stringify({ match_latitude: 11, match_longitude: 21, index: 1 }),
    FLYING_MODE: 'true',
  };
  const page = await member(101, { ...traveller, storage });
  const news = listen(page);
  await page.goto('/');
  await openPlaces(page);
  await expect(place(page, 'Seoul')).toBeChecked();
  // Another distant place brings up the offer instead, and closing that must leave the earlier
  // choice as it was.
  await place(page, 'Tokyo').click();
  await expect(page.getByRole('heading', { name: 'Orlem Boost' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(place(page, 'Seoul')).toBeChecked();

  await place(page, 'My Current Location').click();
  await expect(place(page, 'My Current Location')).toBeChecked();
  await start(page);
  // Home is sent as the position that the browser reports, with `flying_mode` off.
  const { latitude: lat, longitude: lon } = home;
  await news('join').toEqual([expect.objectContaining({ lat, lon, flying_mode: false })]);
});

test('the filter is stored when its page goes out of view, also what was taken back', async ({
  backend,
  member,
}) => {
  const fields = { gender_ticket_config: { enabled: true }, gender_ticket: 0 };
  await backend.control('set', {
    id: 101,
    fields: { ...fields, membership: { is_premium: true } },
  });
  const page = await member(101, traveller);
  const saved = requests(
    page,
    /^PUT .*\/api\/me\/filter$/,
    (request) => request.postDataJSON().orientation,
  );
  // Ends by going back, as leaving the page is what stores the filter; without it nothing would be
  // sent.
  const choose = async (gender: string) => {
    await button(page, /^Gender/).click();
    await page.getByRole('radio', { name: gender, exact: true }).click();
    await back(page);
  };
  await page.goto('/');
  await button(page, 'Settings').click();
  await choose('Male');
  await choose('All');
  await choose('Female');
  await back(page);
  // Male is 1, All is 3 and Female is 2. The exact list also shows that leaving the settings
  // themselves sent nothing more.
  await saved.toEqual([1, 3, 2]);

  // Members with a plan need no ticket for this.
  await button(page, 'Start Chat').last().click();
  await expect(button(page, 'Leave')).toBeVisible();
});
