/*
 * Keeps a paged list of members to show as faces, filtered on the server by the star filter and
 * location, then here by picture and busy state. A block removes that member from the list, and
 * logout empties it.
 */
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { EventBus } from '@/core/EventBus';
import { fetchLocation } from '@/core/location';
import { forgetAtLogout } from '@/core/session/forget';
import { shuffled } from '@/core/shuffled';
import type { User } from '@/models/User';
import { filterParams, loadStarFilter } from '@/star/starFilter';

const members = createPagedList<User>({
  async fetch(page) {
    // Filter and location are read anew for each page, so a later page follows a changed filter.
    const [found] = await ApiClient.sharedInstance().fetchProfession({
      ...page,
      ...filterParams(await loadStarFilter()),
      ...(await fetchLocation()),
      use_party_filter: true,
    });
    // Mixes members within a page; the pages keep their order.
    return shuffled(found);
  },
  keyOf: ({ id }) => id,
  shows: ({ profilePicture, busy }) => Boolean(profilePicture) && !busy,
});
EventBus.addListener('blockUserChanged', members.remove);
forgetAtLogout(members.clear);

/** Members online and free to talk, in no particular order. */
export const useOnlineMembers = () => members.use();

/** Failures are ignored: the faces are only decoration. */
export const loadOnlineMembers = () => void members.load();
