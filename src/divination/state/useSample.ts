import { useState } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { liveRoom } from '@/core/session/liveRoom';
import { CLIP_FILE } from '@/forum/openComposer';
import { Strings } from '@/i18n/Strings';
import { AudioManager } from '@/media/AudioManager';
import { useTake } from '@/media/recorder/useTake';
import type { Voice } from '@/models/user/personFields';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import type { Game } from './useRun';

/** A whole voice, however short it is: how long it has to be is the game's affair. */
const limits = { shortest: 0 };

/** Records what the member says while they hold the button, and no longer. */
export function useSample({ get, happen }: Game, navigator: Navigator) {
  const [voice, setVoice] = useState<Voice>();
  const take = useTake({
    // A post about the result begins with it.
    file: CLIP_FILE,
    limits,
    endsWithCall: true,
    onKept: setVoice,
    onFailed() {
      happen('drop');
      Alerts.alert(Strings.recordingFailed, undefined, Strings.ok);
    },
  });

  return {
    voice,

    async press() {
      if (liveRoom.get().phase === 'minimized') {
        const { dialogTemplates_radioRoomTitle, dialogTemplates_radioRoomDesc } = Strings;
        (await catalog()).leaveRadioRoomDialog(
          navigator,
          dialogTemplates_radioRoomTitle,
          dialogTemplates_radioRoomDesc,
          () => {},
        );
        return;
      }
      happen('press');
      const { heldAt } = get();
      const isAllowed = await NativeBridge.recordAndStoragePermisions(() =>
        PresetDialogs.micAndStorageDialog(navigator),
      );
      // The phone's question takes the finger away: then nothing is recorded until the next press.
      if (get().heldAt !== heldAt) return;
      if (!isAllowed) return happen('drop');
      // Another voice would be heard in the recording.
      AudioManager.sharedInstance().endAudio();
      take.start();
    },

    release() {
      happen('release', take.isRecording);
      if (get().scenario === 'Loading_View') take.stop();
      else take.cancel();
    },
  };
}
