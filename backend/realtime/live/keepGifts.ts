/*
 * Shares the state of two sorts of gifts: how far a member's growing gifts are, and how many of
 * each limited gift remain. Growth is stored per member, while the remaining numbers go to every
 * region alike. When the last piece of a limited gift is given, each room on air hears who gave
 * it, in the language of its host.
 */
import type { Member } from '../../world/Member';
import type { Present } from '../../world/presents';
import type { World } from '../../world/World';
import { readerOf, say, wordsFor } from '../../world/words';
import type { Database } from '../database/Database';
import { announceIn } from './rooms';

const lastOne = ({ name }: Member, { title }: Present) =>
  say(
    `${name} has given the last ${title.en}!`,
    `${name} 送出了最後一個${title.zh}！`,
    `${name}님이 마지막 ${title.ko} 선물을 보냈어요!`,
  );

const regions = ['en', 'zh', 'hk', 'jp', 'ko', 'th'];

/** Tells live rooms how far each member is with the gifts that grow, and of which gifts there are only a few left. */
export function keepGifts({ events, files, gifts, streams }: World, live: Database): void {
  const count = () => {
    const remaining = [...gifts.remaining].map(([name, available]) => [name, { available }]);
    for (const region of regions)
      live.set(`radio_config/g_ban_present/${region}`, Object.fromEntries(remaining));
  };
  // Writes the numbers once before anything is given, so that devices find them from the start.
  count();
  events.on('grown', ({ member }) =>
    live.set(`radio_room_users/${member.id}/upgradeGiftsCount`, { garden: gifts.growthOf(member) }),
  );
  events.on('limitedGift', ({ by, present, remaining }) => {
    count();
    // Ordinary sales just renew the numbers; the announcement waits until none is left.
    if (remaining > 0) return;
    for (const stream of streams.onAir)
      announceIn(live, stream, {
        type: 'g_ban_last_hit',
        room_id: stream.id,
        named: [by.id],
        text: wordsFor(readerOf(stream.host), lastOne(by, present)),
        url: files.address('/event/gifts'),
      });
  });
}
