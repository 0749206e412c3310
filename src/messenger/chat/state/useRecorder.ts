import { useRef, useState } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { useChat } from '../ChatContext';
import { useGates } from './useGates';
import type { VoiceFile } from './VoiceFile';

/** The chat's recorder: whether it is open, and what becomes of its voice. */
export function useRecorder(onOpen: () => void) {
  const { model, player, navigator } = useChat();
  const passes = useGates();
  const [phase, setPhase] = useState<'closed' | 'recording' | 'sending'>('closed');
  // The latest wish counts, since the microphone's permission may take its time.
  const isWanted = useRef(false);

  function close() {
    isWanted.current = false;
    setPhase('closed');
  }

  return {
    isOpen: phase !== 'closed',
    isSending: phase === 'sending',
    close,
    async toggle() {
      if (isWanted.current) return close();
      if (!passes('verification', 'hostPrice')) return;
      isWanted.current = true;
      const isAllowed = await NativeBridge.recordAndStoragePermisions(() =>
        PresetDialogs.micAndStorageDialog(navigator),
      );
      if (!isWanted.current) return;
      if (!isAllowed) return close();
      player.stop();
      onOpen();
      setPhase('recording');
    },
    /** The voice follows through `finish`. A finger that was faster than the microphone sends nothing. */
    send: () => (phase === 'closed' ? close() : setPhase('sending')),
    finish(voice?: VoiceFile) {
      close();
      if (voice) model.uploadAudio(voice);
    },
  };
}
