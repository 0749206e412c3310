import { roomTalk } from '../../backend/seed/written/roomTalk';
import type { Figures, Ground } from './ground';
import { openPhone, phones, ready } from './phone';
import { watchPictures } from './pictures';
import { writeMessages } from './roomWriter';

/** The app has loaded by then what it expects to need. */
const CALM_MS = 6_000;
const ENGLISH = 1;
const talk = roomTalk[ENGLISH] ?? [];

/** Most stand in the conversation alone, some fill the stage. */
const gifts = ['coffee', 'rose', 'plush_bear', 'cookie', 'ice_cream', 'bouquet', 'cake'];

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
    await page.getByRole('button', { name: stream.title }).click();
    await page.getByRole('log').waitFor();
    await page.waitForTimeout(CALM_MS);

    // No host answers ten guests a second.
    backend.world.residentsTalk = false;
    const drawn = await watchPictures(page);
    await writeMessages(backend, stream, {
      node: 'messages_v2',
      seconds,
      guests: 8,
      text: (place) => talk[place % talk.length] ?? '',
      gifts,
    });
    const { count, late, longest } = await drawn();
    figures[`pictures a second${phone}`] = Math.round(count / seconds);
    figures[`of them late${phone}`] = `${Math.round((100 * late) / count)} %`;
    figures[`longest without a new one${phone}`] = `${Math.round(longest)} ms`;
    await close();
  }
  return figures;
}
