import { useRef } from 'react';
import { EventBus } from '@/core/EventBus';
import { NativeBridge } from '@/core/NativeBridge';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { AudioType } from '@/media/AudioManager';
import { useTake } from '@/media/recorder/useTake';
import { useUpload } from '@/media/recorder/useUpload';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';

/** As long as the member likes. */
const any = { shortest: 0 };

/**
 * A voice as a comment. A call, or leaving the app, ends it without sending it; it is kept until it has been sent, or
 * the member drops it.
 */
export function useCommentVoice(navigator: Navigator, send: (voice: Id) => Promise<boolean>) {
  const isWanted = useRef(false);
  /** The service has the voice already, but not the comment. */
  const uploaded = useRef<Id>(undefined);
  const take = useTake({
    limits: any,
    endsWithCall: true,
    onKept: (voice) => voice && isWanted.current && void ship(),
    onFailed: () => Alerts.alert(Strings.recordingFailed, undefined, Strings.ok),
  });
  const { upload, progress } = useUpload(({ id }) => {
    uploaded.current = id;
  });

  async function ship() {
    isWanted.current = false;
    const isThere = uploaded.current !== undefined || (await upload());
    if (isThere && uploaded.current !== undefined && (await send(uploaded.current))) take.remove();
  }

  return {
    isOpen: take.isRecording || take.kept !== undefined,
    isRecording: take.isRecording,
    seconds: take.kept?.voice.duration ?? take.seconds,
    /** How much has been uploaded, while it is. */
    progress,

    async open() {
      const isAllowed = await NativeBridge.recordAndStoragePermisions(() =>
        PresetDialogs.micAndStorageDialog(navigator),
      );
      if (!isAllowed) return;
      // Another voice would be heard in this one.
      EventBus.emit(AudioType.End);
      isWanted.current = false;
      uploaded.current = undefined;
      take.start();
    },
    close: () => (take.isRecording ? take.cancel() : take.remove()),
    send() {
      if (take.kept) return void ship();
      isWanted.current = true;
      take.stop();
    },
  };
}
