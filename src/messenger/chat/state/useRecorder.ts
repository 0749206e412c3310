import { useRef, useState } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { useChat } from '../ChatContext';
import { Action, type VoiceFile } from './recording';
import { useGates } from './useGates';

/** The chat's recorder: whether it is open, and its orders. */
export function useRecorder(onOpen: () => void) {
  const { model, player, navigator } = useChat();
  const passes = useGates();
  const [action, setAction] = useState<Action>();
  // The latest press counts, since the question for the microphone takes time.
  const isWanted = useRef(false);

  function close() {
    isWanted.current = false;
    setAction(undefined);
  }

  return {
    /** Absent while the recorder is closed. */
    action,
    close,
    async toggle() {
      if (isWanted.current) return close();
      isWanted.current = true;
      if (!(await passes('verification', 'hostPrice'))) return close();
      const isAllowed = await NativeBridge.recordAndStoragePermisions(() =>
        PresetDialogs.micAndStorageDialog(navigator),
      );
      if (!isWanted.current) return;
      if (!isAllowed) return close();
      player.stop();
      onOpen();
      setAction(Action.Idle);
    },
    /** The voice follows through `finish`. Letting go before the recording has begun sends nothing. */
    send: () => (action === undefined ? close() : setAction(Action.Send)),
    finish(voice?: VoiceFile) {
      close();
      if (voice) model.uploadAudio(voice);
    },
  };
}
