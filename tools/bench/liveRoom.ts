import type { Page } from '@playwright/test';
import type { Figures, Ground } from './ground';
import { openPhone, phones, ready } from './phone';
import { writeMessages } from './roomWriter';

/** The app has loaded by then what it expects to need. */
const CALM_MS = 6_000;
const ENGLISH = 1;
const PICTURE_MS = 1_000 / 60;

/** A member watches a lively evening: the room as it is, with 50 messages a second and ten gifts among them. */
export async function liveRoom(ground: Ground): Promise<Figures> {
  const { backend, seconds } = ground;
  const stream = backend.world.streams.onAir.find(({ host }) => host.languages?.[0] === ENGLISH);
  if (!stream) throw new Error('No live room is on air');
  const figures: Figures = {};
  for (const [phone, slowness] of Object.entries(phones)) {
    const { start, close } = await openPhone(ground, slowness);
    const page = await start();
    await ready(page);
    await page.waitForTimeout(CALM_MS);
    await page.getByRole('tab', { name: /^Live/ }).click();
    await page.getByRole('button', { name: new RegExp(`^${stream.host.name}, `) }).click();
    await page.getByRole('log').waitFor();
    await page.waitForTimeout(CALM_MS);

    await watchPictures(page);
    await writeMessages(backend, stream, { stream: 'messages_v2', seconds, giftsASecond: 10 });
    const { frames, longest, late } = await page.evaluate(() => Object(globalThis).pictures());
    figures[`pictures a second${phone}`] = Math.round(frames / seconds);
    figures[`of them late${phone}`] = `${Math.round((100 * late) / frames)} %`;
    figures[`longest without a new one${phone}`] = `${Math.round(longest)} ms`;
    await close();
  }
  return figures;
}

/** Notes when the browser draws. A picture is late when the one before stood for more than twice its time. */
const watchPictures = (page: Page) =>
  page.evaluate((ms) => {
    const times: number[] = [];
    const note = (time: number) => {
      times.push(time);
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
    const pictures = () => {
      const gaps = times.slice(1).map((time, i) => time - (times[i] ?? 0));
      return {
        frames: times.length,
        longest: Math.max(...gaps),
        late: gaps.filter((gap) => gap > 2 * ms).length,
      };
    };
    Object.assign(globalThis, { pictures });
  }, PICTURE_MS);
