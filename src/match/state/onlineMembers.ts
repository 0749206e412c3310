import { ApiClient } from '@/api/ApiClient';
import { createStore } from '@/core/createStore';
import { fetchLocation } from '@/core/location';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { shuffled } from '@/core/shuffled';
import type { User } from '@/models/User';
import { filterParams, loadStarFilter } from '@/star/starFilter';
import { ReportService } from '@/ui/members/ReportService';

const PAGE = 50;

const members = createStore<readonly User[]>([]);
forgetAtLogout(() => members.set([]));

/** Who is there and free to talk, in no particular order. */
export const useOnlineMembers = members.use;

/** They only enliven the tab: when they can't be loaded, it goes on as it is. */
export const loadOnlineMembers = () =>
  quietly(async () => {
    const [found] = await ApiClient.sharedInstance().fetchProfession({
      limit: PAGE,
      offset: 0,
      ...filterParams(await loadStarFilter()),
      ...(await fetchLocation()),
      use_party_filter: true,
    });
    const unblocked = await ReportService.filterStarList(found);
    members.set(shuffled(unblocked.filter((one) => one.profilePicture && !one.busy)));
  });
