/*
 * Joins several parts of the room's state into one description of the shop, and loads the offer
 * after mounting and again if gifts is replaced.
 */
import { useEffect } from 'react';
import { useRoom } from '../../room/useRoom';
import type { RoomGift } from '../giftRules';
import type { Shop } from './offer';

/** The gifts on offer in the room. */
export function useRoomShop(): { shop: Shop; isSoldOut: (gift: RoomGift) => boolean } {
  const { about, campaigns: events, gifts, host, pk } = useRoom();
  const regionId = about.usePart((room) => room.regionId);
  const { groups, upgrades, limited } = gifts.offer.use();
  const campaigns = events.usePart(({ radioCampaignList }) => radioCampaignList);
  const onPK = pk.usePart(({ contest }) => contest !== undefined);
  useEffect(() => gifts.offer.load(), [gifts]);
  return {
    shop: { place: 'live', regionId, hostId: host.id, campaigns, groups, upgrades, onPK },
    isSoldOut({ name }) {
      const present = limited?.[name];
      // A gift without an entry in limited isn't sold out. Number() also reads text, so '3' is
      // available, while 0 or a missing count is sold out because NaN > 0 is false.
      return present !== undefined && !(Number(present.available) > 0);
    },
  };
}
