/*
 * Measures a chat of 5000 entries on a phone at full speed. The entries are written straight into
 * the world before the phone opens, so the app meets them as history. Older pages are then pulled
 * in, and only after that are pictures counted and sending timed, since both are to meet a list
 * that is already long.
 */
import type { Page } from '@playwright/test';
import type { Figures, Ground } from './ground';
import { openPhone, ownerOf } from './phone';
import { watchPictures } from './pictures';

const ENTRIES = 5000;
const PAGE = 50;
const SENT = 20;
const WHEEL_MS = 16;

const lines = [
  'Yes!',
  'Did you hear that song again today? It was on in the little café at the corner.',
  'I think so.\nLet me ask my sister.',
  'Good night, sleep well',
];

/** Two friends who have written to each other for years: one scrolls back through all of it, and writes. */
export async function longChat(ground: Ground): Promise<Figures> {
  const { backend, seconds } = ground;
  const { world } = backend;
  const me = ownerOf(backend);
  const friend = world.members.all.find(({ name }) => name === 'Alex');
  if (!friend) throw new Error('The friend is not there');
  const room = world.rooms.befriend(me, friend);
  for (let place = 0; place < ENTRIES; place += 1) {
    const message = `${lines[place % lines.length]} ${place}`;
    world.rooms.write(room, place % 3 ? me : friend, 'message', { message });
  }
  const { start, close } = await openPhone(ground, undefined);
  const page = await start();
  await openChat(page);
  const loaded = await loadAll(page);

  const drawn = await watchPictures(page);
  await scroll(page, Math.min(seconds, 20));
  const { count, late, longest } = await drawn();
  const delays = await write(page);
  const figures = {
    'entries in the chat': loaded,
    'drawn at once': await page.locator('li').count(),
    'pictures while scrolling': count,
    'of them late': late,
    'longest without a new one': `${Math.round(longest)} ms`,
    'from the press to the own message, half of them': `${delays[SENT / 2]} ms`,
    'the slowest': `${delays.at(-1)} ms`,
  };
  await close();
  return figures;
}

async function openChat(page: Page) {
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('tab', { name: 'Friends' }).click();
  await page.getByRole('button', { name: /^Alex/ }).click();
  await page.locator('li').last().waitFor();
}

/** The list that holds the entries. */
const listOf = () => {
  let node = document.querySelector('li')?.parentElement;
  while (node && getComputedStyle(node).overflowY !== 'auto') node = node.parentElement;
  return node as HTMLElement;
};

/** Older pages come when the first entry is near. Answers how many entries are there in the end. */
async function loadAll(page: Page): Promise<number> {
  let count = PAGE;
  // The first page is taken as loaded, so 99 replies lead from 50 to 5000. Replies are counted,
  // not entries; ten seconds without one end the loop with the number reached.
  for (; count < ENTRIES; count += PAGE) {
    // Waiting starts before the scroll, or a quick reply could be missed.
    const reply = page.waitForResponse(/room\/histories/, { timeout: 10_000 });
    // The function travels as source text, so it can use nothing from this module.
    await page.evaluate(`(${listOf})().scrollTop = 0`);
    if (!(await reply.catch(() => undefined))) break;
    await page.waitForTimeout(50);
  }
  return count;
}

/** As a finger does it: fast, and down again. */
async function scroll(page: Page, seconds: number): Promise<void> {
  await page.mouse.move(200, 400);
  const end = Date.now() + seconds * 1000;
  for (let step = 0; Date.now() < end; step += 1) {
    // Sixty steps go down, about a second at 16 ms a step, then sixty up: step 59 gives 0 and
    // turns by 400, step 60 gives 1 and turns by -400.
    await page.mouse.wheel(0, Math.floor(step / 60) % 2 ? -400 : 400);
    await page.waitForTimeout(WHEEL_MS);
  }
}

async function write(page: Page): Promise<number[]> {
  const delays: number[] = [];
  for (let place = 0; place < SENT; place += 1) {
    // The numbers must rise: a search for "new 1" would also find "new 12" if that were already
    // there.
    const text = `new ${place}`;
    await page.getByRole('textbox').last().fill(text);
    await page.evaluate(watchFor, text);
    await page.getByRole('button', { name: 'Send', exact: true }).click();
    await page.waitForFunction(() => 'shownAfter' in globalThis);
    delays.push(
      await page.evaluate(() => (globalThis as unknown as { shownAfter: number }).shownAfter),
    );
  }
  // Sorted for the caller, which takes index 10 of 20 as the middle and the last as the slowest.
  return delays.sort((a, b) => a - b);
}

/** From the next press until the text has been painted. */
function watchFor(text: string) {
  const found = globalThis as { shownAfter?: number };
  // Otherwise the wait for this key would end at once with the previous figure.
  delete found.shownAfter;
  addEventListener(
    'pointerdown',
    ({ timeStamp }) => {
      const look = () => {
        const entries = [...document.querySelectorAll('li')];
        // An entry found in this callback is drawn after it, so the time is taken in the next one.
        if (entries.some(({ textContent }) => textContent?.includes(text)))
          requestAnimationFrame(() => {
            found.shownAfter = Math.round(performance.now() - timeStamp);
          });
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    },
    { once: true, capture: true },
  );
}
