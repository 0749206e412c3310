/*
 * Holds the table of region ids and their names, which the region sheet lists and the titles of
 * live pages are looked up in.
 */
import { Strings } from '@/i18n/Strings';

/** The regions by which live rooms can be filtered, with the service's language ids. */
export const liveRegions = () => [
  { id: 0, name: Strings.liveStreamingTabGlobal_all },
  { id: 2, name: Strings.liveStreamingTabGlobal_zh },
  { id: 10, name: Strings.liveStreamingTabGlobal_kr },
  { id: 1, name: Strings.liveStreamingTabGlobal_en },
  { id: 6, name: Strings.liveStreamingTabGlobal_ja },
  { id: 26, name: Strings.liveStreamingTabGlobal_th },
  { id: 3, name: Strings.liveStreamingTabGlobal_hk },
  { id: 27, name: Strings.liveStreamingTabGlobal_in },
  { id: 19, name: Strings.liveStreamingTabGlobal_ar },
  { id: 999, name: Strings.liveStreamingTabGlobal_other },
];

/**
 * An id of 10 gives the liveStreamingTabGlobal_kr text. One that is not in the table gives
 * undefined.
 */
export const nameOfRegion = (id: number) => liveRegions().find((region) => region.id === id)?.name;
