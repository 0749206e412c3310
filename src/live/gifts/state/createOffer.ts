import { createSlice } from '@/core/createSlice';
import { filled, type LiveRoom } from '../../room/Room';
import type { GiftGroups } from './offer';

/** What only the service knows of a room's gifts. */
interface Offer {
  /** How far the member is with the gifts that grow. */
  upgrades?: GiftGroups;
  /** Gifts of which there are only so many, by name. */
  limited?: Readonly<Record<string, { available?: unknown }>>;
}

export function createOffer(room: LiveRoom) {
  const offer = createSlice<Offer>({ upgrades: undefined, limited: undefined });
  room.hear({
    RadioRoomUserUpgradeGifts: filled((upgrades) =>
      offer.change({ upgrades: upgrades as Offer['upgrades'] }),
    ),
    RadioRoomGbanPresent: filled((limited) =>
      offer.change({ limited: Object(limited) as Offer['limited'] }),
    ),
  });
  return offer;
}
