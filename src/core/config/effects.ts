import { session } from '../session/state';
import { isKnown, isWithin } from './entries';

type EffectType = 'roomEffect' | 'backgroundEffect';
/** Addresses or names of pictures. */
type Pictures = string[];

/** A campaign that decorates a live room as its score rises. Kinds and thresholds stand in the same order. */
interface EffectCampaign {
  type?: EffectType;
  start_time?: string;
  end_time?: string;
  filter_languages?: number;
  version?: number;
  /** The campaign's event. */
  use_event?: string;
  rain_types?: string[];
  rain_type?: string;
  thresholds?: number[];
  threshold?: number;
  amount?: number;
  direction?: number;
  restart_effect?: boolean;
  elements?: Record<string, Pictures>;
  elements_v2?: Record<string, Pictures>;
  elements_v3?: Record<string, Pictures>;
  background_image?: Record<string, Pictures>;
  icon_text?: string;
}

/** What the room draws for one kind of effect. */
interface EffectElements {
  name_id?: string;
  rain_type?: string;
  threshold?: number;
  thresholds?: number;
  amount?: number;
  direction?: number;
  restart_effect?: boolean;
  element: Pictures;
  element_v3?: Pictures;
}

interface RoomEffect {
  name_id?: string;
  rain_type_v2?: string;
  amount?: number;
  direction?: number;
  background_image?: Pictures;
}

export interface EffectConfig {
  radio_rewards_room_effect?: EffectCampaign[];
  /** Written by the app, by kind of effect; logout sets the first to false. */
  radioCampaignRoomEffect?: Record<string, EffectElements> | false;
  radioCampaignBackgroundEffect?: Record<string, EffectElements>;
  background_effect_icon_text?: string;
}

/** The campaign that the room shows now. */
type Current = { name_id?: string } | undefined;

const NEWEST_EFFECT = 1;
/** Kinds made of several effects that rain together. */
const PARTIES = ['party8', 'party8-2'];

/** The campaign of the current event, else the last one that has an event. */
function getShowEffectCampaign(
  type: EffectType,
  language?: number,
  event?: string,
): EffectCampaign | undefined {
  const campaigns = (session.config?.radio_rewards_room_effect ?? []).filter(
    (campaign) =>
      campaign.type === type &&
      campaign.use_event &&
      campaign.filter_languages === language &&
      isKnown(campaign, NEWEST_EFFECT) &&
      isWithin(campaign.start_time, campaign.end_time),
  );
  return campaigns.find(({ use_event }) => use_event === event) ?? campaigns.at(-1);
}

/** The place of the last threshold that a score reaches, or -1. */
const reached = ({ thresholds = [] }: EffectCampaign, score: number) =>
  thresholds.findLastIndex((threshold) => score >= threshold);

/** The effect for a score; an empty record below the first threshold, false without a campaign. */
export function getRoomEffect(
  score: number,
  language?: number,
  current?: Current,
): RoomEffect | false {
  const campaign = getShowEffectCampaign('roomEffect', language, current?.name_id);
  if (!campaign?.rain_types) return false;
  const kind = campaign.rain_types[reached(campaign, score)];
  if (!kind) return {};
  return {
    name_id: campaign.use_event,
    rain_type_v2: kind,
    amount: campaign.amount,
    direction: campaign.direction ?? 0,
    background_image: campaign.background_image?.[kind] ?? [],
  };
}

export function getBackgroundEffect(
  score: number,
  language?: number,
  current?: Current,
): RoomEffect | false {
  const campaign = getShowEffectCampaign('backgroundEffect', language, current?.name_id);
  if (!campaign?.thresholds) return false;
  const index = reached(campaign, score);
  if (index < 0) return {};
  return { name_id: campaign.use_event, rain_type_v2: campaign.rain_types?.[index] };
}

/** Finds the room's effect campaign and keeps what its kinds draw. */
export function getRoomEffectEvent(language?: number, current?: Current): string | false {
  const campaign = getShowEffectCampaign('roomEffect', language, current?.name_id);
  if (!campaign || !session.config) return false;
  const { rain_types = [], elements_v2 = {}, elements_v3 = {}, restart_effect } = campaign;
  const { use_event: name_id, amount, direction, rain_type, threshold, thresholds } = campaign;
  const shared = { name_id, amount, direction, rain_type, threshold };
  const table = { ...getRadioCampaignRoomEffect() };
  for (const [index, kind] of rain_types.entries()) {
    if (!PARTIES.includes(kind)) continue;
    for (const [part, element] of Object.entries(elements_v2)) {
      table[part] = { ...shared, thresholds: thresholds?.[index], element };
    }
  }
  // After the parts of a party, since a kind's own record says more.
  for (const [index, kind] of rain_types.entries()) {
    table[kind] = {
      ...shared,
      restart_effect,
      thresholds: thresholds?.[index],
      element: elements_v2[kind] ?? [],
      element_v3: elements_v3[kind] ?? [],
    };
  }
  session.config.radioCampaignRoomEffect = table;
  return name_id ?? false;
}

/** The campaign whose effect plays behind the room, or false. Its effect goes into the session's configuration. */
export function getBackgroundEffectEvent(language?: number, current?: Current): string | false {
  const campaign = getShowEffectCampaign('backgroundEffect', language, current?.name_id);
  const { config } = session;
  if (!campaign || !config) return false;
  const { rain_types, use_event: name_id, rain_type, thresholds, elements } = campaign;
  if (rain_types) {
    const kinds = rain_types.map((kind, index) => [
      kind,
      { name_id, rain_type, thresholds: thresholds?.[index], element: elements?.[kind] ?? [] },
    ]);
    config.radioCampaignBackgroundEffect = {
      ...config.radioCampaignBackgroundEffect,
      ...Object.fromEntries(kinds),
    };
    config.background_effect_icon_text =
      campaign.icon_text || config.background_effect_icon_text || '';
  }
  return name_id ?? false;
}

export const getRadioCampaignRoomEffect = () => session.config?.radioCampaignRoomEffect || {};
