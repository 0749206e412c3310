import { runningTime } from '@/platform/runningTime';
import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { EventBus } from './EventBus';
import { settings } from './settings';

/** What an opened link or notification asks for. The main screen decides what it opens. */
export interface DeepLinkPayload {
  additionalData: Readonly<Record<string, string>>;
}

declare module './EventBus' {
  interface Events {
    /** The member has opened a link or a notification. It stays stored until the main screen handles it. */
    OpenNotification: DeepLinkPayload;
  }
}

/** What the attribution service reports about a link that opened the app. */
export interface AttributionRecord {
  type?: string;
  shareId?: string;
  campaignUrl?: string;
  streamerId?: string;
  userId?: string;
  tab?: string;
}

/** The kinds of share link. */
const ShareTypes = {
  PROFILE: 'profile',
  STREAMER: 'streamer',
  RADIO: 'radio',
  CAMPAIGN: 'campaign',
} as const;
export type ShareType = (typeof ShareTypes)[keyof typeof ShareTypes];

interface AttributionType {
  pnType: string;
  field: keyof AttributionRecord;
  /** The field's name in the payload, where it differs. */
  key?: string;
  /** Without the field there is nothing to open. */
  required?: boolean;
}

const attributionTypes: Partial<Record<string, AttributionType>> = {
  livestream: {
    pnType: 'radio_share_live',
    field: 'shareId',
    key: 'share_id',
    required: true,
  },
  liveCampaign: { pnType: 'live_share_campaign', field: 'campaignUrl', required: true },
  streamer: { pnType: 'share_streamer', field: 'streamerId' },
  profile: { pnType: 'share_profile', field: 'userId' },
  tab: { pnType: 'tab', field: 'tab' },
};

function fromAttribution(record: AttributionRecord) {
  const kind = attributionTypes[record.type ?? ''];
  if (!kind) return undefined;
  const { pnType, field, key = field, required } = kind;
  const value = record[field];
  if (value) return { pnType, [key]: value };
  return required ? undefined : { pnType };
}

const appLinkOrigin = settings.APP_LINK_URL.split('/', 3).join('/');

const linkKeys = ['tab', 'action', 'forum_detail', 'code'];

const valueIn = (pair: string) => pair.slice(pair.indexOf('=') + 1);

function fromLink(link: string) {
  if (link.includes(appLinkOrigin)) return { code: link.replace(settings.APP_LINK_URL, '') };
  if (!link.includes('orlem://')) return undefined;
  const data: Record<string, string> = {};
  for (const part of link.split('?')[1]?.split('&') ?? []) {
    const key = linkKeys.find((one) => part.includes(`${one}=`));
    if (key) data[key] = valueIn(part);
  }
  return data;
}

/**
 * Stores what was opened, so that a main screen that is not there yet finds it, and announces it in the same moment:
 * one that comes while the phone is still storing would find it, and then hear of it, too.
 */
export function parkPayload(payload: DeepLinkPayload): Promise<void> {
  const stored = storage.set(Constants.DEEP_LINK_KEY, JSON.stringify(payload));
  EventBus.emit('OpenNotification', payload);
  return stored;
}

/** The phone and the attribution service may both tell of one opening, the latter a moment later. */
const REPEAT_MS = 3_000;
let last = { asked: '', at: 0 };

function isRepeated(additionalData: object): boolean {
  const before = last;
  last = { asked: JSON.stringify(additionalData), at: runningTime() };
  return last.asked === before.asked && last.at - before.at < REPEAT_MS;
}

export const DeepLinkParser = {
  /** Takes a link or an attribution record; anything else opens nothing. */
  parse(opened?: string | AttributionRecord | null): void {
    if (!opened) return;
    const additionalData = typeof opened === 'string' ? fromLink(opened) : fromAttribution(opened);
    if (!additionalData || isRepeated(additionalData)) return;
    // The storage may be full. The link is remembered as long as the app runs.
    parkPayload({ additionalData }).catch(() => {});
  },
};

/**
 * The keys and values of the path that the server keeps behind a short code. The address of a campaign takes
 * the whole rest, since it may have parameters of its own.
 */
export const readLinkPath = (path: string): Record<string, string> =>
  Object.fromEntries(
    path
      .split(/(?<!campaignUrl=.*)&/)
      .filter((pair) => pair.includes('='))
      .map((pair) => [pair.slice(0, pair.indexOf('=')), valueIn(pair)]),
  );
