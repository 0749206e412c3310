/*
 * Gathers what a host sets before a stream in one slice and adds the background, which keeps its
 * own state. The screen's parts read and change the slice, and the start code takes the room's
 * data from it.
 */
import type { RadioCampaign } from '@/api/routes/sideServices';
import type { Sticker } from '@/core/config/stickers';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { type CampaignItem, fetchCampaigns, mainCampaign } from './campaigns';
import { createBackground } from './createBackground';

interface Choices {
  topic: string;
  category: string;
  campaigns: readonly CampaignItem[];
  campaign?: RadioCampaign;
  /** Missing until the host chooses one here. */
  sticker?: Sticker;
  /** The host is on air with these settings. */
  isTaken?: boolean;
}

/** The host's settings before a stream. */
export function createStudio() {
  const choices = createSlice<Choices>({ topic: '', category: 'chat', campaigns: [] });
  const background = createBackground();
  return {
    ...choices,
    background,
    load(): void {
      background.load();
      quietly(async () => {
        const campaigns = await fetchCampaigns();
        // List and preselected campaign change together, so the choice comes from the list on
        // offer.
        choices.change({ campaigns, campaign: mainCampaign(campaigns) });
      });
    },
    // A topic of spaces counts as none. A start that opens the room sets isTaken, and a refused
    // one leaves the settings unsaved.
    isUnsaved: () => Boolean(choices.get().topic.trim()) && !choices.get().isTaken,
    isReady: () => Boolean(choices.get().topic.trim() && choices.get().category),
  };
}

export type Studio = ReturnType<typeof createStudio>;
