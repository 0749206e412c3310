import { ApiClient } from '@/api/ApiClient';
import type { RadioCampaign } from '@/api/routes/sideServices';
import { createPagedList, type PagedList } from '@/core/createPagedList';
import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { hasRoom } from '@/core/hasRoom';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { getFavorLanguages } from '@/core/session/languages';
import { addTopics } from '@/live/rooms';
import type { User } from '@/models/User';

const client = () => ApiClient.sharedInstance();

/** Followed hosts who are on air. */
export const followedOnAir: PagedList<User> = createPagedList<User>({
  async fetch() {
    const hosts = await client().fetchfollowingStreamers({ limit: 100, offset: 0 });
    const rows = (hosts ?? []).filter(hasRoom);
    quietly(() => addTopics(followedOnAir, rows));
    return { rows, cursor: null };
  },
  keyOf: ({ id }) => id,
});

/** The campaigns in the live rooms of the member's language. Old ones stay until new ones have loaded. */
export const radioCampaignBanner = createStore<readonly RadioCampaign[]>([]);

async function loadBanners() {
  radioCampaignBanner.set(await client().fetchRadioCampaign({ regionId: getFavorLanguages() }));
}

/** Loads the parts beside the main list of live rooms, in parallel. */
export function loadLiveCompanions(): void {
  void followedOnAir.refetch();
  quietly(loadBanners);
}

forgetAtLogout(() => {
  followedOnAir.clear();
  radioCampaignBanner.set([]);
});
EventBus.addListener('RadioListRefresh', (id) => followedOnAir.remove(id));
EventBus.addListener('updateFollowingStreamer', (gone) => {
  if (gone !== undefined) followedOnAir.remove(gone);
  else if (followedOnAir.get().status === 'ready') void followedOnAir.refetch();
});
