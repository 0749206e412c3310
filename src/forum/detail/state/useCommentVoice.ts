import { useRef } from 'react';
import type { Id } from '@/core/session/state';
import { useRecordBar } from '@/media/recorder/useRecordBar';
import { TAKE_FILE } from '@/media/recorder/useTake';
import { useUpload } from '@/media/recorder/useUpload';
import type { Navigator } from '@/platform/navigator/types';

/**
 * A voice as a comment. A call, or leaving the app, ends it without sending it; it is kept until it has been sent, or
 * the member drops it.
 */
export function useCommentVoice(
  navigator: Navigator,
  send: (voice: Id, arrive: () => void) => Promise<boolean>,
) {
  const isWanted = useRef(false);
  /** The voice is uploaded, the comment not sent yet. */
  const uploaded = useRef<Id>(undefined);
  const take = useRecordBar({
    file: TAKE_FILE,
    onRecordFinished: (voice) => voice && isWanted.current && void ship(),
    navigator,
  });
  const { upload, progress } = useUpload(({ id }) => {
    uploaded.current = id;
  });

  async function ship() {
    isWanted.current = false;
    if (uploaded.current === undefined) await upload();
    const voice = uploaded.current;
    if (voice === undefined) return;
    // It may arrive late, when the member has recorded another one.
    const finish = () => uploaded.current === voice && take.remove();
    if (await send(voice, finish)) finish();
  }

  return {
    isOpen: take.isRecording || take.kept !== undefined,
    isRecording: take.isRecording,
    seconds: take.kept?.voice.duration ?? take.seconds,
    /** The uploaded share, during an upload. */
    progress,

    open() {
      isWanted.current = false;
      uploaded.current = undefined;
      void take.record();
    },
    close: () => (take.isRecording ? take.cancel() : take.remove()),
    send() {
      if (take.kept) return void ship();
      isWanted.current = true;
      take.stop();
    },
  };
}
