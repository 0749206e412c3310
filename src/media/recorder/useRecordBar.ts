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
  /** A name of the screen's own in the documents folder. */
  file: string;
  /** The voice that the member already has. */
  voice?: Voice;
  /** Milliseconds that a recording must have to be kept. */
  shortest?: number;
  /** Milliseconds; without it only the member ends a recording. */
  longest?: number;
  onTooShort?: () => void;
  onRecordFinished: (voice?: Voice) => void;
  navigator: Navigator;
}

/** What `RecordBar` and `VoiceBar` show: the voice that the member has, or the one that they record now. */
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
    // Another voice would be heard in the recording.
    AudioManager.sharedInstance().endAudio();
    take.start();
  }

  /** A minimized live room holds the microphone, so the member is asked to leave it. */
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
