import { ApiClient } from '@/api/ApiClient';
import type { ShareType } from '../DeepLinkParser';
import type { Id } from '../session/state';
import { settings } from '../settings';

interface Shared {
  userId?: Id;
  /** Of a live room. */
  shareId?: string;
  campaignUrl?: string;
}

/** How the app that opens the link is told what was shared: the link's kind, and the key of the id or address. */
const kinds = {
  profile: { pnType: 'share_profile', key: 'userId', from: 'userId' },
  streamer: { pnType: 'share_streamer', key: 'streamerId', from: 'userId' },
  radio: { pnType: 'radio_share_live', key: 'share_id', from: 'shareId' },
  campaign: { pnType: 'live_share_campaign', key: 'campaignUrl', from: 'campaignUrl' },
} as const satisfies Record<ShareType, { pnType: string; key: string; from: keyof Shared }>;

/** The links of members, by path. */
const made = new Map<string, string>();

/** A short link that opens the shared thing in the app; empty when none can be made. */
export async function generateShareLink(kind: ShareType, shared: Shared): Promise<string> {
  const { pnType, key, from } = kinds[kind];
  const value = shared[from];
  if (!value) return '';
  // The service decodes the path once, which turns "%26" into the "&" between the fields.
  const path = `pnType=${pnType}%26${key}=${encodeURIComponent(value)}`;
  const link = made.get(path) ?? (await shorten(path).catch(() => ''));
  if (link && from === 'userId') made.set(path, link);
  return link;
}

async function shorten(path: string) {
  const { code } = await ApiClient.sharedInstance().encodeAppLink({ path });
  return code ? settings.APP_LINK_URL + code : '';
}
