/*
 * Picks one popular host with a room at random, preferring those under contract.
 */
import { ApiClient } from '@/api/ApiClient';
import { getRadioGiftTabsSpecifyStreamers } from '@/core/config/gifts';
import { hasRoom } from '@/core/hasRoom';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { shuffled } from '@/core/shuffled';
import type { User } from '@/models/User';

/** Any of the popular hosts on air; those with a contract come first. */
export async function findHotStreamer(): Promise<User | undefined> {
  const popular = await ApiClient.sharedInstance().fetchProfessionHotStreamers({
    use_favor_languages: true,
    exclude_pin_streamers: true,
    plan_id: 3,
    gender: session.user?.gender,
    limit: 100,
    offset: 0,
  });
  // Hosts named in this setting are never picked, even when no one else is left.
  const spared = getRadioGiftTabsSpecifyStreamers();
  const hosts = shuffled(
    (popular ?? []).filter((host) => hasRoom(host) && !spared.some((id) => sameId(id, host.id))),
  );
  // The list is already shuffled, so the first match is a random one. Of D without a contract and
  // E with one, E wins in either order; an empty list gives undefined.
  return hosts.find(({ streamerLevelInfo }) => streamerLevelInfo?.isContracted) ?? hosts[0];
}
