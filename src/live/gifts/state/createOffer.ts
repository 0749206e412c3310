import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { servedAs } from '@/core/session/regions';
import { HOUR } from '@/core/time/units';
import { runningTime } from '@/platform/runningTime';
import { ignoringNull, type LiveRoom } from '../../room/Room';
import type { GiftGroups } from './offer';

/** The service's data about a room's gifts. Where a part is missing, the other gifts still work. */
interface Offer {
  /** The possible results of random gifts. */
  groups?: GiftGroups;
  /** The member's progress with upgradable gifts. */
  upgrades?: GiftGroups;
  /** Gifts in limited numbers, by name. */
  limited?: Readonly<Record<string, { available?: unknown }>>;
}

const client = ApiClient.sharedInstance();

const HOLD_MS = HOUR;
/** The results of random gifts are equal in all rooms of a region. */
const known = new Map<number, { groups: GiftGroups; since: number }>();

export function createOffer(room: LiveRoom) {
  const offer = createSlice<Offer>({ groups: undefined, upgrades: undefined, limited: undefined });
  room.hear({
    RadioRoomUserUpgradeGifts: ignoringNull((upgrades) =>
      offer.change({ upgrades: upgrades as Offer['upgrades'] }),
    ),
    RadioRoomGbanPresent: ignoringNull((limited) =>
      offer.change({ limited: Object(limited) as Offer['limited'] }),
    ),
  });

  let isAsking = false;
  async function loadGroups(): Promise<void> {
    const { regionId } = room.about.get();
    if (!regionId || isAsking || offer.get().groups) return;
    const region_id = servedAs(regionId);
    const { groups: kept, since = 0 } = known.get(region_id) ?? {};
    if (runningTime() - since < HOLD_MS) return offer.change({ groups: kept });
    isAsking = true;
    try {
      const groups = await client.fetchGashaponPresents({ region_id });
      known.set(region_id, { groups, since: runningTime() });
      offer.change({ groups });
    } finally {
      isAsking = false;
    }
  }
  /** Loads missing parts before the panel opens, so that no gift moves under the finger. */
  function load(): void {
    quietly(loadGroups);
    // The answer comes through the room's node.
    if (!offer.get().upgrades) quietly(() => client.fetchUpgradePresents());
  }
  room.whenOpen(load);
  return { ...offer, load };
}
