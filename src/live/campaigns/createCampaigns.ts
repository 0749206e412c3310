/*
 * Keeps the region's list of campaigns and the name of the one this room is in. The list is
 * fetched when the room opens, the name arrives with RadioCampaign events, and current() joins the
 * name with what the room's entry already knew.
 */
import { ApiClient } from '@/api/ApiClient';
import type { RadioCampaign } from '@/api/routes/sideServices';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { servedAs } from '@/core/session/regions';
import { ignoringNull, type LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    campaigns: ReturnType<typeof createCampaigns>;
  }
}

/** The region's current events, and the one that the room takes part in. */
export function createCampaigns(room: LiveRoom) {
  const state = createSlice({
    radioCampaign: undefined as string | undefined,
    radioCampaignList: [] as readonly RadioCampaign[],
  });
  room.hear({
    RadioCampaign: ignoringNull(({ name_id }) => state.change({ radioCampaign: name_id })),
  });
  room.whenOpen(() =>
    quietly(async () => {
      const { regionId } = room.about.get();
      const list = await ApiClient.sharedInstance().fetchRadioCampaign({
        regionId: servedAs(regionId),
      });
      // An empty answer becomes an empty list, so readers can loop over it without a check.
      state.change({ radioCampaignList: list ?? [] });
    }),
  );
  return {
    ...state,
    /** Hosts know theirs before the room does. */
    current: () => {
      // The entry's name stands in only while the state is undefined. A null would not be
      // replaced, and the typeof check would turn it into undefined.
      const { radioCampaign = room.entry.radioCampaign?.name_id } = state.get();
      return typeof radioCampaign === 'string' ? { name_id: radioCampaign } : undefined;
    },
  };
}
