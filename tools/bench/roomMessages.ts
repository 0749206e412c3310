/*
 * Measures how messages reach a browser that listens in a live room. The listener enters first,
 * then the writer sends texts that carry their own number and sending time. Loss, repeats, order
 * and delay can thus be worked out from what the page has heard, without any record on the
 * sender's side.
 */
import type { Page } from '@playwright/test';
import type { Backend } from '../../backend/server';
import type { Figures, Ground } from './ground';
import { ownerOf } from './phone';
import { writeMessages } from './roomWriter';

/** One member writes, a browser listens. */
export async function roomMessages({ backend, browser, seconds }: Ground): Promise<Figures> {
  const [stream] = backend.world.streams.onAir;
  if (!stream) throw new Error('No live room is on air');
  const page = await browser.newPage();
  await listen(page, backend, stream.id);
  const sent = await writeMessages(backend, stream, {
    node: 'messages',
    seconds,
    text: (place) => `${place} ${Date.now()}`,
  });
  // Later messages count as lost.
  await page.waitForTimeout(1000);

  const { heard, pauses } = await page.evaluate(() => {
    const { heardMessages, longPauses } = globalThis as unknown as {
      heardMessages: { message: { text?: string }; at: number }[];
      longPauses: number[];
    };
    // Other talk drops out because its words are no numbers, and a comparison with NaN is false.
    // "7 1000" heard at 1012 becomes place 7 with a delay of 12.
    return {
      // Others in the room have something to say as well.
      heard: heardMessages
        .map(({ message: { text = '' }, at }) => ({ words: text.split(' ').map(Number), at }))
        .flatMap(({ words: [place = Number.NaN, sentAt = Number.NaN], at }) =>
          at >= sentAt ? { place, delay: at - sentAt } : [],
        ),
      pauses: longPauses,
    };
  });
  await page.close();
  const delays = heard.map(({ delay }) => delay).sort((a, b) => a - b);
  // Of 1000 sorted delays, the part 0.99 picks index 989, as 0.99 times 999 is 989.01.
  const delayOf = (part: number) => `${delays[Math.floor(part * (delays.length - 1))]} ms`;
  const places = heard.map(({ place }) => place);
  // Places 0, 2, 1, 1 out of four sent mean one lost, one received twice and one out of order: a
  // place counts as that when it is lower than the one heard just before.
  return {
    'messages sent': sent,
    lost: sent - new Set(places).size,
    'received twice': places.length - new Set(places).size,
    'out of order': places.filter((place, i) => place < (places[i - 1] ?? 0)).length,
    'on the way, half of them': delayOf(0.5),
    'on the way, 99 of 100': delayOf(0.99),
    'longest pause of the main thread': `${Math.max(0, ...pauses)} ms`,
  };
}

/** Browsers report every pause of more than 50 ms. */
async function listen(page: Page, backend: Backend, room: number) {
  const { id, token } = ownerOf(backend);
  await page.goto(`${backend.origin}/gallery`);
  await page.getByRole('button', { name: 'Room messages' }).click();
  await page.getByLabel('Member').fill(String(id));
  await page.getByLabel('Token').fill(token);
  await page.getByRole('button', { name: 'Come online' }).click();
  await page.getByLabel('Room').fill(String(room));
  await page.getByRole('button', { name: 'Enter' }).click();
  await page.waitForTimeout(1000);
  // Watching begins after the room has been entered, so the pauses of loading the page do not
  // count.
  await page.evaluate(() => {
    const longPauses: number[] = [];
    Object.assign(globalThis, { longPauses });
    new PerformanceObserver((list) => {
      longPauses.push(...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: 'longtask' });
  });
}
