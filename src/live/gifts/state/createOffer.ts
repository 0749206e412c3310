import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { servedAs } from '@/core/session/regions';
import { HOUR } from '@/core/time/units';
import { runningTime } from '@/platform/runningTime';
import { ignoringNull, type LiveRoom } from '../../room/Room';
import type { GiftGroups } from './offer';

/** What only the service knows of a room's gifts. Any of it may be missing: the others can be given all the same. */
interface Offer {
  /** What may come out of the gifts that are drawn. */
  groups?: GiftGroups;
  /** How far the member is with the gifts that grow. */
  upgrades?: GiftGroups;
  /** Gifts of which there are only so many, by name. */
  limited?: Readonly<Record<string, { available?: unknown }>>;
}

const client = ApiClient.sharedInstance();

const HOLD_MS = HOUR;
/** What may come out of the gifts that are drawn is the same in all rooms of a region. */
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
  /** Asks for what is not here yet. It is here before the panel opens, so that no gift moves under the finger. */
  function load(): void {
    quietly(loadGroups);
    // The answer comes through the room's database.
    if (!offer.get().upgrades) quietly(() => client.fetchUpgradePresents());
  }
  room.whenOpen(load);
  return { ...offer, load };
}
