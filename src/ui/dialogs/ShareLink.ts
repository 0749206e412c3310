import { Strings } from '@/i18n/Strings';

/** The text for each kind of link; {0} is the link. */
const texts = {
  streamerShare: 'shareStreamerLinkText',
  profileShare: 'shareProfileLinkText',
  tabShare: 'shareTabLinkText',
  eventShare: 'shareStreamerLinkText',
  matchShare: 'matchShareDownload',
} as const;

export type ShareOrigin = keyof typeof texts | 'live';

/** A link to share. */
export interface ShareLink {
  link: string;
  /** Runs when the link was copied and the dialog has closed. */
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
