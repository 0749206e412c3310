/*
 * Takes a finished studio through the permissions to an open room. Voice needs the microphone and
 * opens the room directly; video also needs a verified phone and the camera, and then shows a
 * preview that opens the room later. After slow steps the code asks isWanted again before it shows
 * a dialog or goes further.
 */
import { getRadioRoomStickerDefaultText } from '@/core/config/stickers';
import { NativeBridge } from '@/core/NativeBridge';
import { session } from '@/core/session/state';
import { LiveStreamStickerBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { ViewFrom } from '@/models/ViewFrom';
import type { Navigator } from '@/platform/navigator/types';
import { requestPermission } from '@/platform/permissions';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { hostAngelRadio } from '../../openLiveRoom';
import type { Studio } from './createStudio';
import { ownSticker } from './ownSticker';

interface Stream {
  navigator: Navigator;
  viewFrom?: ViewFrom;
  report: (button: string) => void;
  /** Whether the start screen is still open: no stream begins after the host has left it. */
  isWanted: () => boolean;
}

async function stickerFor({ get }: Studio, report: Stream['report']) {
  // A sticker set in the studio spares the reading of the stored one. The copy keeps the studio's
  // object apart from the one sent.
  const sticker = { ...(get().sticker ?? (await ownSticker())) };
  if (sticker.text) report(`${LiveStreamStickerBtn.UseLiveStreamSticker}_${sticker.text}`);
  return sticker.hostText === ''
    ? { ...sticker, hostText: getRadioRoomStickerDefaultText() }
    : sticker;
}

/** Answers whether the room opens; if not, the host was told why. */
async function host(studio: Studio, stream: Stream, isVideoStreaming: boolean): Promise<boolean> {
  const { navigator, viewFrom, report, isWanted } = stream;
  // Success without a picture still gives an object, so undefined here means a failed upload and
  // not that none was chosen.
  const background = await studio.background.publish().catch(() => undefined);
  // This stands before the alert, so a host who has left isn't told about an upload that failed
  // behind them.
  if (!isWanted()) return false;
  if (!background) {
    Alerts.alert('', Strings.forumCreate_failedToUploadPictureDesc, Strings.ok);
    return false;
  }
  const selectedSticker = await stickerFor(studio, report);
  // Read only after the upload and the sticker, so a topic changed in the meantime still counts.
  const { topic, category, campaign: radioCampaign } = studio.get();
  const room = { navigator, viewFrom, isWanted, topic, category, radioCampaign, selectedSticker };
  const isTaken = await hostAngelRadio({ ...room, ...background, isVideoStreaming });
  // The studio stops counting as unsaved if the room opened.
  studio.change({ isTaken });
  return isTaken;
}

async function maySpeak({ navigator, isWanted }: Stream): Promise<boolean> {
  const isAllowed = await NativeBridge.recordPermission();
  if (!isWanted()) return false;
  if (!isAllowed) PresetDialogs.micDialog(navigator);
  return isAllowed;
}

async function mayBeSeen({ navigator, isWanted }: Stream): Promise<boolean> {
  // Loaded first because both refusals below take their dialog from it.
  const dialogs = await catalog();
  if (!isWanted()) return false;
  // An unverified member is turned away before the camera is asked for.
  if (!session.user?.phoneVerified) {
    dialogs.matchSMSVerificationDialog(
      navigator,
      Strings.matchSMSVerificationDialog_videoStreaming_title,
      Strings.matchSMSVerificationDialog_videoStreaming_desc,
    );
    return false;
  }
  // Any answer but 'granted' counts as a refusal.
  const isAllowed = (await requestPermission('camera')) === 'granted';
  if (!isWanted()) return false;
  if (!isAllowed) dialogs.cameraPermissionDialog(navigator);
  return isAllowed;
}

export async function startWithVoice(studio: Studio, stream: Stream): Promise<void> {
  if (await maySpeak(stream)) await host(studio, stream, false);
}

/** Starts with a preview for the host. */
export async function startWithVideo(studio: Studio, stream: Stream): Promise<void> {
  // The microphone is settled first; if it is refused, neither the phone nor the camera is looked
  // at.
  if (!(await maySpeak(stream)) || !(await mayBeSeen(stream))) return;
  // No room opens yet. The preview receives createStreaming and passes its own isWanted, which
  // replaces the one of the start screen, since the host is now on the preview.
  stream.navigator.push({
    screen: 'views.VideoPreviewView',
    navigatorStyle: { navBarHidden: true, disabledBackGesture: true },
    passProps: { createStreaming: (isWanted) => host(studio, { ...stream, isWanted }, true) },
  });
}
