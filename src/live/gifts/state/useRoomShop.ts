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
  const { about, gifts, host, pk } = useRoom();
  const regionId = about.usePart((room) => room.regionId);
  const { upgrades, limited } = gifts.offer.use();
  const onPK = pk.usePart(({ contest }) => contest !== undefined);
  const region_id = regionId === HONG_KONG ? CHINESE : regionId;
  const { value: groups } = useReply(async () =>
    region_id ? client.fetchGashaponPresents({ region_id }) : undefined,
  );
  const { value: campaigns } = useReply(() => client.fetchRadioCampaign({ regionId: region_id }));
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
