/*
 * Records, picture by picture, where named things of a live room are drawn, and checks that they
 * do not shift while the room loads, is swiped to or is scrolled past. `watch` starts a loop in
 * the page and leaves a reader on `window`; `placesOf` calls that reader from the test. `watch`
 * therefore has to run after the last page load and before the step under test, as a new document
 * would have neither loop nor reader. Late replies stretch the time in which a shift could be
 * seen.
 */
import type { Page } from '@playwright/test';
import { hostRoom } from './hostRoom';
import { ALEX, button, expect, mainTabs, SAM, test } from './journey';

const microphone = { permissions: ['microphone'] };

/** From the first picture of a live room on, the page remembers where it has shown what is called so, or says so. */
const watch = (page: Page, names: readonly string[]) =>
  page.evaluate((watched) => {
    const seen = watched.map((name) => ({ name, places: new Set<string>() }));
    const look = () => {
      const all = [...document.querySelectorAll('[aria-label], [dir]')];
      const isOpen = all.some(({ ariaLabel }) => ariaLabel === 'Say Hello!');
      // Nothing is noted until something labelled 'Say Hello!' is there, so the same names in the
      // list of rooms do not count as places.
      for (const { name, places } of isOpen ? seen : []) {
        // The log is left out since names stand in its lines too, and those move as it grows. Of
        // several matches the last in the document counts.
        const one = all.findLast(
          (element) =>
            (element.ariaLabel ?? element.textContent) === name && !element.closest('[role=log]'),
        );
        // As text, two equal rectangles are one entry of the set. What stands still has one place
        // however many pictures pass; a shift from y 100 to y 101 makes two.
        if (one) places.add(JSON.stringify(one.getBoundingClientRect()));
      }
      // Asks for the next look before the next repaint, so that places held for a short moment are
      // noted as well.
      requestAnimationFrame(look);
    };
    look();
    // The texts become plain objects again, which `evaluate` can hand over to the test; the sets
    // stay in the page.
    const read = () => seen.map(({ places }) => [...places].map((place) => JSON.parse(place)));
    Object.assign(window, { placesOf: read });
  }, names);

const placesOf = (page: Page): Promise<DOMRect[][]> =>
  page.evaluate(() => Object(window).placesOf());

for (const [width, height] of [
  [390, 844],
  [360, 640],
] as const)
  test(`host, seats and buttons of a live room stand still from the first picture on, at ${width} by ${height}`, async ({
    backend,
    member,
  }) => {
    await backend.control('silence');
    // The room answers late, as on a bad connection.
    await backend.control('fault', { route: 'POST /api/room_histories', late: 1500 });
    const sam = await member(SAM, { ...microphone, viewport: { width, height } });
    await mainTabs(sam).getByRole('tab', { name: 'Live' }).click();
    await button(sam, /Bedtime stories/).waitFor();
    const names = [
      'Olivia',
      'Mic 2',
      'Mic 8',
      'Nice to meet you!',
      'Say Hello!',
      'More',
      'Go On-Air',
    ];
    await watch(sam, names);
    await button(sam, /Bedtime stories/).click();
    await expect(sam.getByRole('log').getByText('Joined')).toBeVisible();
    const places = await placesOf(sam);
    // The name beside the count makes a failure readable: ['More', 2] has moved, ['More', 0] was
    // not seen at all.
    expect(places.map((seen, i) => [names[i], seen.length])).toEqual(
      names.map((name) => [name, 1]),
    );
  });

test('a host without guests sits on a low screen where they were seen before it was known', async ({
  backend,
  member,
}) => {
  await backend.control('silence');
  const low = { ...microphone, viewport: { width: 360, height: 640 } };
  const [sam, alex] = [await member(SAM, microphone), await member(ALEX, low)];
  await hostRoom(sam, 'Rain on the roof');
  await button(sam, 'Settings').click();
  await button(sam, 'Disable On-air Requests').click();
  await expect(sam.getByText('Mic 2')).toBeHidden();

  await backend.control('fault', { route: 'POST /api/room_histories', late: 1500 });
  await mainTabs(alex).getByRole('tab', { name: 'Live' }).click();
  await button(alex, /Rain on the roof/).waitFor();
  await watch(alex, ['Sam', 'Mic 2']);
  await button(alex, /Rain on the roof/).click();
  await expect(alex.getByRole('log').getByText('Joined')).toBeVisible();
  await expect(alex.getByText('Mic 2')).toBeHidden();
  // 'Mic 2' is hidden by now and yet has one place, so it was drawn before the answer came, and
  // 'Sam' did not move when it went.
  expect((await placesOf(alex)).map(({ length }) => length)).toEqual([1, 1]);
});

test('a swipe leads to a live room whose host sits where they were seen on the way', async ({
  member,
}) => {
  const sam = await member(SAM, microphone);
  await mainTabs(sam).getByRole('tab', { name: 'Live' }).click();
  await button(sam, /Learning Mandarin/).click();
  await expect(sam.getByRole('log').getByText('Joined')).toBeVisible();
  await watch(sam, ['Heidi']);
  await sam.mouse.move(200, 300);
  // The wheel acts on what lies under the pointer, which is why the mouse is moved first; 390
  // sideways and 0 down make the swipe.
  await sam.mouse.wheel(390, 0);
  await button(sam, 'Heidi').first().waitFor();
  await expect(sam.getByRole('log').getByText('Joined')).toBeVisible();
  const [places = []] = await placesOf(sam);
  // Several places mean that the host was seen sliding in; a single y among them means that they
  // jumped neither up nor down on the way.
  expect(places.length).toBeGreaterThan(1);
  expect(new Set(places.map(({ y }) => y)).size).toBe(1);
});

test('a live room stays when the browser scrolls to words in the next one', async ({ member }) => {
  const sam = await member(SAM, microphone);
  await mainTabs(sam).getByRole('tab', { name: 'Live' }).click();
  await button(sam, /Bedtime stories/).click();
  await expect(sam.getByRole('log').getByText('Joined')).toBeVisible();
  const host = button(sam, 'Olivia').first();
  const across = async () => (await host.boundingBox())?.x;
  const place = await across();
  await watch(sam, ['Olivia']);
  const next = sam.getByText('Songs for a slow evening').last();
  await next.evaluate((words) => words.scrollIntoView({ inline: 'center' }));
  // First a second place has to turn up, which proves that the scrolling did move the room.
  // Without that wait the next line could pass before anything had happened.
  await expect.poll(async () => (await placesOf(sam))[0]?.length).toBeGreaterThan(1);
  await expect.poll(across).toBe(place);
});

test('the cat has room above the bubble of a live room, also on the lowest phones', async ({
  member,
}) => {
  const sam = await member(SAM, { ...microphone, viewport: { width: 320, height: 568 } });
  await mainTabs(sam).getByRole('tab', { name: 'Live' }).click();
  await button(sam, /Bedtime stories/).click();
  await button(sam, 'Minimize').click();
  await mainTabs(sam).getByRole('tab', { name: 'Random' }).click();
  await expect(button(sam, 'Olivia').last()).toBeVisible();
  const start = await button(sam, 'Start Chat').last().boundingBox();
  const cat = await sam.locator('img[src*=match_cat]').boundingBox();
  // Measured from the top, a cat at y 200 with a height of 120 ends at 320, and the upper edge of
  // the button has to lie below that.
  expect((cat?.y ?? 0) + (cat?.height ?? 0)).toBeLessThan(start?.y ?? 0);
});
