import { useEffect } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { useReply } from '@/core/useReply';
import { useRoom } from '../../room/useRoom';
import type { RoomGift } from '../giftRules';
import type { Shop } from './offer';

const client = ApiClient.sharedInstance();
const HONG_KONG = 3;
const CHINESE = 2;

/** What the service adds to a room's gifts. Any of it may be missing: the others can be given all the same. */
export function useRoomShop(): { shop: Shop; isSoldOut: (gift: RoomGift) => boolean } {
  const { about, campaigns: events, gifts, host, pk } = useRoom();
  const regionId = about.usePart((room) => room.regionId);
  const { upgrades, limited } = gifts.offer.use();
  const campaigns = events.usePart(({ radioCampaignList }) => radioCampaignList);
  const onPK = pk.usePart(({ contest }) => contest !== undefined);
  const { value: groups } = useReply(async () =>
    regionId
      ? client.fetchGashaponPresents({ region_id: regionId === HONG_KONG ? CHINESE : regionId })
      : undefined,
  );
  const isKnown = upgrades !== undefined;
  useEffect(() => {
    // The answer comes through the room's database.
    if (!isKnown) quietly(() => client.fetchUpgradePresents());
  }, [isKnown]);
  return {
    shop: { place: 'live', regionId, hostId: host.id, campaigns, groups, upgrades, onPK },
    isSoldOut({ name }) {
      const present = limited?.[name];
      return present !== undefined && !(Number(present.available) > 0);
    },
  };
}
