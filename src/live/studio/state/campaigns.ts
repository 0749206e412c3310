/*
 * Finds the campaigns a host can join by pairing the gift tabs of a region with the campaigns
 * fetched for that same region. A tab without a matching campaign is dropped, and so is a campaign
 * without a tab.
 */
import { ApiClient } from '@/api/ApiClient';
import type { RadioCampaign } from '@/api/routes/sideServices';
import { getRadioGiftTabs } from '@/core/config/gifts';
import { getFavorLanguages } from '@/core/session/languages';
import { session } from '@/core/session/state';

type GiftTab = ReturnType<typeof getRadioGiftTabs>[number];

/** A campaign with gifts of its own. */
export type CampaignItem = GiftTab & { event: RadioCampaign };

export const campaignItems = (
  tabs: readonly GiftTab[],
  campaigns: readonly RadioCampaign[],
): CampaignItem[] =>
  tabs.flatMap((tab) => {
    // The result follows the order of the tabs, not that of the campaigns: tabs spring, summer
    // with campaigns summer, spring give spring, summer.
    const event = campaigns.find(
      ({ name_id, float_url }) => name_id === tab.event_name && float_url,
    );
    return event ? [{ ...tab, event }] : [];
  });

/**
 * If no campaign is marked as main, the first one counts; an empty list gives undefined.
 */
export const mainCampaign = (items: readonly CampaignItem[]): RadioCampaign | undefined =>
  (items.find(({ event }) => event.main_campaign) ?? items[0])?.event;

/** The campaigns that the member's stream can join. */
export async function fetchCampaigns(): Promise<CampaignItem[]> {
  const regionId = getFavorLanguages();
  const campaigns = await ApiClient.sharedInstance().fetchRadioCampaign({ regionId });
  return campaignItems(getRadioGiftTabs(regionId, session.user?.id), campaigns ?? []);
}
