import { getEventScheduleName, getLiveTab } from '@/core/config/categories';
import { Strings } from '@/i18n/Strings';
import type { ContentType } from '../../state/contentTypes';
import { nameOfRegion } from './regions';

/** The number of lists that have a name. */
const MOST = 11;

interface LivePage {
  /** The page's list; the page of events counts as one. */
  contentType: ContentType;
  title: string;
  isEvents?: boolean;
  /** Shows only rooms of the chosen region. */
  isRegional?: boolean;
}

/** The pages of the live tab, in the service's order. Some languages have the events first. */
export function livePages(regionId: number): LivePage[] {
  const events = getEventScheduleName();
  const rooms = getLiveTab().map(({ default_text = '', category }) => {
    const isRegional = category === 'global';
    const region = regionId > 0 ? nameOfRegion(regionId) : undefined;
    return { title: (isRegional && region) || default_text, isRegional };
  });
  if (rooms.length === 0) return [{ contentType: 'live_0', title: Strings.tabLive }];
  return [...(events ? [{ title: events, isEvents: true }] : []), ...rooms]
    .slice(0, MOST)
    .map((page, place) => ({ ...page, contentType: `live_${place}` }));
}
