/*
 * Turns the address of a campaign page into a share link, then offers it in a dialog or copies it.
 * Both ways wait for the link and end with an alert if it is empty, so an empty link is neither
 * shared nor copied.
 */
import { copyText } from '@/core/copyText';
import { withoutUserInfo } from '@/core/eventPages';
import { AppsFlyerManager } from '@/core/tracking/AppsFlyerManager';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import { toast } from '@/platform/toast';
import { catalog } from '../dialogs/catalog/catalog';

/** A link that opens the page in the app; empty after a failure. */
const linkTo = (url: string) =>
  AppsFlyerManager.sharedInstance().generateShareLink('campaign', {
    campaignUrl: withoutUserInfo(url),
  });

export async function shareCampaign(url: string, navigator: Navigator, onCopied: () => void) {
  const link = await linkTo(url);
  if (!link) return alert(Strings.somethingWrong);
  (await catalog()).shareWithFriends(navigator, link, onCopied);
}

export async function copyCampaignLink(url: string, navigator: Navigator) {
  const link = await linkTo(url);
  if (!link) return alert(Strings.somethingWrong);
  // Without a successful copy no hint appears, since it would tell the member something untrue.
  if (!(await copyText(link))) return;
  if (isAndroid) toast(Strings.clipboardHint);
  else (await catalog()).alert('', Strings.copyLinkHint, { text: Strings.ok }, navigator);
}
