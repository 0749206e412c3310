import { getEventScheduleName, getLiveTab } from '@/core/config/categories';
import { Strings } from '@/i18n/Strings';
import type { ContentType } from '../../state/contentTypes';
import { nameOfRegion } from './regions';

/** There are names for so many lists. */
const MOST = 11;

interface LivePage {
  /** The list on this page; the page of events counts as one. */
  contentType: ContentType;
  title: string;
  isEvents?: boolean;
  /** Its rooms are those of the region that the member has chosen. */
  isRegional?: boolean;
}

/** The pages of the live tab, in the service's order. In some languages the events stand before them. */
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
