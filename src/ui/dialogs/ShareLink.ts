import { Strings } from '@/i18n/Strings';

/** What each kind of link is announced with; {0} stands for the link. */
const texts = {
  streamerShare: 'shareStreamerLinkText',
  profileShare: 'shareProfileLinkText',
  tabShare: 'shareTabLinkText',
  eventShare: 'shareStreamerLinkText',
  matchShare: 'matchShareDownload',
} as const;

export type ShareOrigin = keyof typeof texts | 'live';

/** A link that the member can pass on. */
export interface ShareLink {
  link: string;
  /** Runs when the dialog has closed after the link was copied. */
  onCopied?: () => void;
  viewFrom: ShareOrigin;
  text: string;
}

export const shareText = (viewFrom: keyof typeof texts, link: string) =>
  Strings.formatString(Strings[texts[viewFrom]], link);

export function liveShareText(link: string, streamerName = '', isRoyalRoom = false) {
  if (!streamerName) return link;
  return isRoyalRoom
    ? `${Strings.shareGameLinkText}\n${link}`
    : Strings.formatString(Strings.shareLinkText, streamerName, link);
}
