import { EventBus } from '@/core/EventBus';
import { NativeBridge } from '@/core/NativeBridge';
import { liveRoom } from '@/core/session/liveRoom';
import { Strings } from '@/i18n/Strings';
import { AudioType } from '@/media/AudioManager';
import { useTake } from '@/media/recorder/useTake';
import type { Voice } from '@/models/user/personFields';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { VOICE_FILE } from './useDraft';

interface VoiceIntro {
  voice?: Voice;
  onRecordFinished: (voice?: Voice) => void;
  navigator: Navigator;
}

/** The member's voice: the one that they have, or the one that they record now. */
export function useVoiceIntro({ voice, onRecordFinished, navigator }: VoiceIntro) {
  const take = useTake({
    file: VOICE_FILE,
    isOpenEnded: true,
    voice,
    endsWithCall: true,
    onKept: onRecordFinished,
    onFailed: () => Alerts.alert(Strings.recordingFailed, undefined, Strings.ok),
  });

  async function begin() {
    const isAllowed = await NativeBridge.recordAndStoragePermisions(() =>
      PresetDialogs.micAndStorageDialog(navigator),
    );
    if (!isAllowed) return;
    // Another voice would be heard in the recording.
    EventBus.emit(AudioType.End);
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
