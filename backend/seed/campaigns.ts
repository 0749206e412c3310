import { DAY } from '@/core/time/units';
import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { languageFor, say, wordsFor } from '../world/words';

/** The presents of the event stand on the page of this category. */
export const CAMPAIGN = 'special';

/** The event in live rooms, whose rounds end at midnight. */
export const campaigns = ({ clock, files, midnight }: World, member: Member) => {
  const name = wordsFor(member, say('Night of Lanterns', '燈籠之夜', '등불의 밤'));
  const end_at = clock.text(Date.parse(midnight()) + 6 * DAY);
  return [
    {
      name_id: CAMPAIGN,
      name,
      title: name,
      float_url: files.address('/pictures/emoji/red-paper-lantern.webp'),
      banner: files.address(`/pictures/strip/lanterns-${languageFor(member)}.webp`),
      event_page_url: files.address('/event/lanterns'),
      main_campaign: true,
      // It stands in the rooms, and not above the list of them.
      gift_panel_only: true,
      duration: { end_at, ends_at: end_at },
      nearest_ranking: { end_at: midnight() },
    },
  ];
};
