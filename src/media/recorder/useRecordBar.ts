import { NativeBridge } from '@/core/NativeBridge';
import { liveRoom } from '@/core/session/liveRoom';
import { Strings } from '@/i18n/Strings';
import type { Voice } from '@/models/user/personFields';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { AudioManager } from '../AudioManager';
import { useTake } from './useTake';

interface RecordBarOptions {
  /** The file in the documents folder, one per screen. */
  file: string;
  /** The member's existing recording. */
  voice?: Voice;
  /** The minimum length in milliseconds. */
  shortest?: number;
  /** The maximum length in milliseconds; unlimited by default. */
  longest?: number;
  onTooShort?: () => void;
  onRecordFinished: (voice?: Voice) => void;
  navigator: Navigator;
}

/** The state for `RecordBar` and `VoiceBar`: the existing recording, or the one that is being made. */
export function useRecordBar({
  file,
  voice,
  shortest = 0,
  longest,
  onTooShort,
  onRecordFinished,
  navigator,
}: RecordBarOptions) {
  const take = useTake({
    file,
    limits: { shortest, longest },
    voice,
    endsWithCall: true,
    onKept: onRecordFinished,
    onTooShort,
    onFailed: () => Alerts.alert(Strings.recordingFailed, undefined, Strings.ok),
  });

  async function begin() {
    const isAllowed = await NativeBridge.recordAndStoragePermisions(() =>
      PresetDialogs.micAndStorageDialog(navigator),
    );
    if (!isAllowed) return;
    // Its sound would be recorded, too.
    AudioManager.sharedInstance().endAudio();
    take.start();
  }

  /** A minimized live room uses the microphone, so the member is asked to leave it. */
  async function record() {
    if (liveRoom.get().phase !== 'minimized') return begin();
    const { dialogTemplates_radioRoomTitle, dialogTemplates_radioRoomDesc } = Strings;
    (await catalog()).leaveRadioRoomDialog(
      navigator,
      dialogTemplates_radioRoomTitle,
      dialogTemplates_radioRoomDesc,
      () => void begin(),
    );
  }
  return { ...take, record };
}
