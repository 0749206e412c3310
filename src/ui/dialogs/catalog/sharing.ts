/*
 * Opens the dialogs that offer a link to share. Every entry hands its title and tracking-free name
 * to one common setup, adds a single kind of share content with the link and the `onCopied`
 * callback, and shows the dialog at once. The entries keep no state, so a second call builds a
 * second dialog.
 */
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { DialogBuilder } from '../DialogBuilder';
import { DialogName } from './DialogName';
import type { Action } from './openDialog';

/**
 * Returns the builder before it is shown: the caller must still set the content and call `show`.
 * The Cancel action carries no `onPress`, so nothing of the caller's runs on it.
 */
const dialog = (navigator: Navigator, name: string, title: string) =>
  new DialogBuilder(navigator, {
    name,
    title,
    cancelable: true,
    actions: [{ text: Strings.cancel, tone: 'quiet' }],
  });

/** Dialogs for sharing a link. `onCopied` runs when it was copied. */
export const sharing = {
  shareDialog: (
    navigator: Navigator,
    link: string,
    onCopied?: Action,
    streamerName?: string,
    isRoyalRoom?: boolean,
  ) =>
    dialog(navigator, DialogName.StreamingShare, Strings.liveStreamingShareTitle)
      .setLiveShare(link, onCopied, streamerName, isRoyalRoom)
      .show(),

  shareTab: (navigator: Navigator, link: string, onCopied?: Action) =>
    dialog(navigator, DialogName.TabShare, Strings.shareTabText).setTabShare(link, onCopied).show(),

  // Has the same dialog name as `shareDialog` and `shareStreamer`; only the title and the content
  // tell them apart.
  shareProfile: (navigator: Navigator, link: string, onCopied?: Action) =>
    dialog(navigator, DialogName.StreamingShare, Strings.profileView_shareProfile)
      .setProfileShare(link, onCopied)
      .show(),

  shareStreamer: (navigator: Navigator, link: string, onCopied?: Action) =>
    dialog(navigator, DialogName.StreamingShare, Strings.streamerShareTitle)
      .setStreamerShare(link, onCopied)
      .show(),

  shareWithFriends: (navigator: Navigator, link: string, onCopied?: Action) =>
    dialog(navigator, DialogName.EventShare, Strings.shareWithFriends)
      .setEventShare(link, onCopied)
      .show(),

  shareMatch: (navigator: Navigator, link: string, onCopied?: Action) =>
    dialog(navigator, DialogName.MatchShare, Strings.matchShareTitle)
      .setMatchShare(link, onCopied)
      .show(),
};
