/*
 * Checks how the app starts: the first time, without a connection, with damaged side files, and in
 * a wide window. The tests hold, abort or falsify single answers, and then look at what stands on
 * the screen, the launch picture or the sign-in choices. Requests and analytics events are counted
 * besides, to show what was not sent.
 */
import type { Page, Request } from '@playwright/test';
import { button, expect, hold, mainTabs, requests, SAM, settle, test } from './journey';
import { openChat } from './openChat';

const REVIEW = '/api/common/valid_ios_version_in_review';
const launch = (page: Page) => page.getByRole('img', { name: 'Orlem', exact: true });
const chooser = (page: Page) => page.getByText('Voice-chat and meet new people');

test('the first start waits for the review question, and is reported once', async ({
  backend,
  phone,
}) => {
  const installs = async () => {
    const { events } = await backend.control<{ events: { event_name: string }[] }>('analytics');
    return events.filter(({ event_name }) => /first_?install/i.test(event_name));
  };
  // The blank page lets the watchers and the hold be in place before the app sends its first
  // request.
  const page = await phone({ address: 'about:blank' });
  const updates = requests(page, /update\.json/);
  // Sorted, so the comparison below doesn't depend on the order in which the app writes the
  // fields.
  const fieldsOf = (request: Request) => Object.keys(request.postDataJSON()).sort();
  const questions = requests(page, new RegExp(REVIEW), fieldsOf);
  const answer = await hold(page, `**${REVIEW}`);
  await page.goto('/');
  await questions.toEqual([
    [
      'app_version',
      'build_number',
      'device_model',
      'device_system_name',
      'device_system_version',
      'device_token',
      'locale',
    ],
  ]);
  // Time is given for a mistake to show. Without it, the empty list of installs would prove
  // little, as a report might still be on its way.
  await settle(page);
  await expect(launch(page)).toBeVisible();
  expect(await installs()).toEqual([]);
  // Lets the held answer go, and with it the start.
  answer();

  await expect(chooser(page)).toBeVisible();
  await expect.poll(installs).toHaveLength(2);
  expect(await installs()).toContainEqual(
    expect.objectContaining({ event_name: 'AppFirstInstall', user_id: null }),
  );

  // A second start, now with a failing review question, has to reach the choices all the same, and
  // the number of install reports stays at two.
  await backend.control('fault', { route: `POST ${REVIEW}`, status: 500, reply: { error: 'No' } });
  await page.reload();
  await expect(chooser(page)).toBeVisible();
  await settle(page);
  expect(await installs()).toHaveLength(2);
  // Covers both starts, as the watcher was set before the first.
  await updates.toEqual([]);
});

test('a start without connection says so and goes on by itself', async ({ phone }) => {
  const page = await phone();
  const words = /\/en-.*\.js$/;
  // The first start went well; it is the reload that lacks its English texts. Once the route is
  // lifted, nothing is pressed or reloaded, so the app has to try again itself.
  await page.route(words, (route) => route.abort());
  await page.reload();
  await expect(page.getByText('No connection')).toBeVisible();
  await expect(launch(page)).toBeVisible();
  await page.unroute(words);
  await expect(chooser(page)).toBeVisible();
});

test('the first dialog of a visit needs no connection', async ({ member }) => {
  const page = await member(SAM);
  const loaded = () =>
    page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .map(({ name }) => name)
        .join(),
    );
  // The dialog's code has to arrive unasked while there is a connection. Going offline before that
  // would fail for want of time.
  await expect.poll(loaded).toContain('OLActionSheet');
  await openChat(page, 'Mia');
  await page.context().setOffline(true);
  await button(page, 'More').click();
  await expect(page.getByText('Report this user')).toBeVisible();
});

test('on a wide window the app and what is fixed to it stand in a phone', async ({ phone }) => {
  const page = await phone({ viewport: { width: 1440, height: 1000 } });
  await expect(chooser(page)).toBeVisible();
  const frame = await page.locator('body').boundingBox();
  // The phone stands in the middle: (1440 - 390) / 2 = 525 and (1000 - 844) / 2 = 78.
  expect(frame).toEqual({ x: 525, y: 78, width: 390, height: 844 });
  const fixed = page.locator('#fixed');
  // A fixed layer with no inset normally fills the window, here 1440 by 1000. It gets the frame's
  // box only if the frame is what it is fixed to.
  await page.evaluate(() => {
    const layer = Object.assign(document.createElement('div'), { id: 'fixed' });
    layer.style.cssText = 'position: fixed; inset: 0';
    document.body.append(layer);
  });
  expect(await fixed.boundingBox()).toEqual(frame);
});

test('damaged side files keep nobody out', async ({ backend, phone, member }) => {
  // Each file is valid JSON with wrong shapes inside: null in a list or for a member, and a word
  // or a number where more is expected. Member 101 has entries of their own, so signing in as them
  // meets these too.
  const files = {
    '/config.json': { phone_verification: { allow_phone_register: [null] }, vip_footprint: 'on' },
    '/reward.json': { en: { 101: { badge: [null, { id: 1, url: 'badge.png' }], tag: 7 } } },
    '/custom_reward_setting.json': { en: { 101: null }, tw: 'none' },
  };
  for (const [route, reply] of Object.entries(files))
    await backend.control('fault', { route, reply });
  await expect(chooser(await phone())).toBeVisible();
  await expect(mainTabs(await member(101))).toBeVisible();
});
