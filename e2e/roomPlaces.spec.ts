import type { Page } from '@playwright/test';
import { button, expect, mainTabs, SAM, test } from './journey';

const microphone = { permissions: ['microphone'] };

/** From the first picture of a live room on, the page remembers where it has shown what is called so, or says so. */
const watch = (page: Page, names: readonly string[]) =>
  page.evaluate((watched) => {
    const seen = watched.map((name) => ({ name, places: new Set<string>() }));
    const look = () => {
      const all = [...document.querySelectorAll('[aria-label], [dir]')];
      const isOpen = all.some(({ ariaLabel }) => ariaLabel === 'Say Hello!');
      for (const { name, places } of isOpen ? seen : []) {
        const one = all.findLast(
          (element) =>
            (element.ariaLabel ?? element.textContent) === name && !element.closest('[role=log]'),
        );
        if (one) places.add(JSON.stringify(one.getBoundingClientRect()));
      }
      requestAnimationFrame(look);
    };
    look();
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
    const names = ['Olivia', 'Mic 2', 'Mic 8', 'Say Hello!', 'More', 'Go On-Air'];
    await watch(sam, names);
    await button(sam, /Bedtime stories/).click();
    await expect(sam.getByRole('log').getByText('Joined')).toBeVisible();
    const places = await placesOf(sam);
    expect(places.map((seen, i) => [names[i], seen.length])).toEqual(
      names.map((name) => [name, 1]),
    );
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
  await sam.mouse.wheel(390, 0);
  await button(sam, 'Heidi').first().waitFor();
  await expect(sam.getByRole('log').getByText('Joined')).toBeVisible();
  const [places = []] = await placesOf(sam);
  expect(places.length).toBeGreaterThan(1);
  expect(new Set(places.map(({ y }) => y)).size).toBe(1);
});
