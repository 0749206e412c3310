import type { Member } from '../world/Member';
import { beginOf, SIX } from '../world/spans';
import type { World } from '../world/World';
import { languageFor, say, wordsFor } from '../world/words';
import { zoneOf } from '../world/zones';
import { languageOfCountry } from './written/names';

/** The presents of the event stand on the page of this category. */
export const CAMPAIGN = 'special';

/** When the event of this week began, or that of a later one: on Monday at six, when the last evening is over. */
export const beginOfEvent = (now: number, later = 0, zone?: string): number =>
  beginOf.week(now - SIX, later, zone) + SIX;

/** The zone of a region of live rooms, which is known by its language. */
function zoneOfRegion(language: number): string {
  const [country = 'US'] =
    Object.entries(languageOfCountry).find(([, own]) => own === language) ?? [];
  return zoneOf({ country });
}

/** The event in the live rooms of a region. */
export const campaigns = ({ clock, files }: World, member: Member, region: number) => {
  const name = wordsFor(member, say('Night of Lanterns', '燈籠之夜', '등불의 밤'));
  const end_at = clock.text(beginOfEvent(clock.now(), 1, zoneOfRegion(region)));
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
    },
  ];
};
