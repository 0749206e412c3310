import { liveMessage } from '@/realtime/liveMessages';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { nodeOf } from './rooms';

/** As much as newcomers read to know what the talk is about. */
const TOLD_LINES = 20;

/** Not who has come, and who has given what. */
function isSaid(line: unknown): boolean {
  const kind = liveMessage(Object(line).type);
  return kind?.line === 'now' && !kind.comesBack;
}

/** Tells whoever comes into a live room what was said there before. */
export function keepHistory({ events }: World, live: Database): void {
  const renew = (stream: Stream) => {
    const place = `${nodeOf(stream)}/message_history`;
    const said = Object.entries(Object(live.read(`${nodeOf(stream)}/messages_v2`)))
      .filter(([, line]) => isSaid(line))
      .slice(-TOLD_LINES);
    // Everybody there hears of each change.
    const told = Object.keys(Object(live.read(place)));
    const changes = [
      ...told.filter((key) => !said.some(([kept]) => kept === key)).map((key) => [key, null]),
      ...said.filter(([key]) => !told.includes(key)),
    ];
    if (changes.length > 0)
      live.update(Object.fromEntries(changes.map(([key, line]) => [`${place}/${key}`, line])));
  };
  events.on('audience', ({ stream, leaver }) => {
    if (!leaver) renew(stream);
  });
}
