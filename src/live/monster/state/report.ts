/*
 * Turns a room message into the report about a killed monster. The fields are not trusted to have
 * the right type: `textOf` drops whatever isn't text, and `rankingOf` builds the three rankings
 * without blocked members.
 */
import { isBlocked } from '@/core/blocked';
import { isEventPage } from '@/core/eventPages';
import type { RoomMessage } from '../../messages/ChatLine';

interface Ranking {
  title?: string;
  names: string[];
}

/** The service's report about a killed monster. */
export interface MonsterReport {
  title?: string;
  ranking: Ranking;
  contribute: Ranking;
  room: Ranking;
  /** Only pages of the service are allowed. */
  url?: string;
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** The database may send a list as a record. */
const rankingOf = (title: unknown, entries: unknown): Ranking => ({
  title: textOf(title),
  names: Object.values(Object(entries)).flatMap((entry) => {
    // `Object` turns null into an empty object, so a broken entry doesn't throw here. Without a
    // text as its name, it is left out.
    const { id, name } = Object(entry);
    return isBlocked(id) ? [] : (textOf(name) ?? []);
  }),
});

export function reportOf(message: RoomMessage): MonsterReport {
  // `top_streamer_room` is a single entry and is wrapped in a list, so that it passes the same
  // checks as the others.
  const { title, url, ranking_title, ranking, contribute_title, contribute } = message;
  const address = textOf(url);
  return {
    title: textOf(title),
    ranking: rankingOf(ranking_title, ranking),
    contribute: rankingOf(contribute_title, contribute),
    room: rankingOf(message.contribute_streamer_room_title, [message.top_streamer_room]),
    url: address && isEventPage(address) ? address : undefined,
  };
}
