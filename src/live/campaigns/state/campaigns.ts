import type { RadioCampaign } from '@/api/routes/sideServices';
import type { getRadioGiftTabs } from '@/core/config/gifts';
import { secondFormatter } from '@/core/time/clockTexts';
import { serviceNow } from '@/core/time/serviceClock';
import { DAY_S, HOUR_S } from '@/core/time/units';
import { Strings } from '@/i18n/Strings';

type GiftTab = ReturnType<typeof getRadioGiftTabs>[number];

interface Ends {
  end_at?: string;
  ends_at?: string;
}
/** The service uses either name for the end. */
const endOf = (period: unknown) => {
  const { end_at, ends_at } = Object(period) as Ends;
  return Date.parse(end_at ?? ends_at ?? '');
};

export const hasEnded = ({ duration }: RadioCampaign, now = serviceNow()) => endOf(duration) < now;

/** The time left of the campaign, or of its current part. Missing without an end. */
export function campaignCountDownText(
  { nearest_ranking, duration }: RadioCampaign,
  now = serviceNow(),
): string | undefined {
  const remaining = Math.floor((endOf(nearest_ranking ?? duration) - now) / 1000);
  if (Number.isNaN(remaining)) return undefined;
  if (remaining <= 0) return Strings.radioCampaign_campaignEnded;
  const [text, value] =
    remaining >= DAY_S
      ? [Strings.radioCampaign_campaignRamainDays, Math.floor(remaining / DAY_S)]
      : remaining >= DAY_S / 2
        ? [Strings.radioCampaign_campaignRamainDay, '']
        : remaining >= HOUR_S
          ? [Strings.radioCampaign_campaignRamainHours, Math.floor(remaining / HOUR_S)]
          : [Strings.radioCampaign_campaignCountDown, secondFormatter(remaining)];
  return Strings.formatString(text, value);
}

/** Campaigns with a picture and with own gifts in this region, in the order of the gifts. */
export const withGifts = (
  campaigns: readonly RadioCampaign[],
  tabs: readonly GiftTab[],
): RadioCampaign[] =>
  tabs.flatMap(({ event_name }) =>
    campaigns.filter(({ name_id, float_url }) => name_id === event_name && float_url),
  );

interface Situation {
  /** The room's own campaign. */
  radioCampaign?: string;
  onPK: boolean;
  /** There are others on the stage, or a video. */
  isCompact: boolean;
  /** The end of the hour, when its ranking matters most. */
  isLate: boolean;
}

/** The room's own campaign comes first, and sometimes alone. */
export function shownCampaigns(
  campaigns: readonly RadioCampaign[],
  { radioCampaign, onPK, isCompact, isLate }: Situation,
): readonly RadioCampaign[] {
  if (!radioCampaign && !isCompact) return campaigns;
  const isOwn = ({ name_id }: RadioCampaign) => name_id === radioCampaign;
  return [
    ...(onPK ? [] : campaigns.filter(isOwn)),
    ...(isCompact && isLate ? [] : campaigns.filter((one) => !isOwn(one))),
  ];
}
