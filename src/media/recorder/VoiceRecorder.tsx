import { NativeBridge } from '@/core/NativeBridge';
import { Strings } from '@/i18n/Strings';
import type { Voice } from '@/models/user/personFields';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { AudioManager } from '../AudioManager';
import { usePlayback } from '../usePlayback';
import { Recorder } from './Recorder';
import { TakePlayer } from './TakePlayer';
import { useTake } from './useTake';
import { VoiceIntro } from './VoiceIntro';

export interface VoiceRecorderProps {
  /** `comment` shows only the microphone, `post` the microphone or the player, anything else the whole screen. */
  type?: string;
  /** The member's existing recording. */
  voice?: Voice;
  /** Reports the seconds of the running recording, and 0 at its end. */
  timer?: (seconds: number) => void;
  onFileExist?: (exists: boolean) => void;
  /** Receives the server's record of the uploaded voice. */
  save?: (voice: Voice) => void;
  close?: () => void;
  navigator: Navigator;
}

/** Records one voice, plays it back and, as a screen, uploads it. */
export default function VoiceRecorder(props: VoiceRecorderProps) {
  const { type, voice, timer, onFileExist, navigator } = props;
  const take = useTake({
    voice,
    endsWithCall: type !== 'post',
    onSeconds: timer,
    onFileExist,
    async onFailed() {
      const isAllowed = await NativeBridge.recordPermission();
      if (isAllowed) alert(Strings.somethingWrong);
      else PresetDialogs.micDialog(navigator);
    },
  });
  const playback = usePlayback(take.kept?.voice);

  const microphone = (
    <Recorder
      start={() => {
        // Its sound would be recorded, too.
        AudioManager.sharedInstance().endAudio();
        take.start();
      }}
      stop={take.stop}
      cancel={take.cancel}
      level={take.level}
      isRecording={take.isRecording}
    />
  );
  const player = take.kept && !take.isRecording && (
    <TakePlayer voice={take.kept.voice} playback={playback} onDelete={take.remove} />
  );
  if (type === 'comment') return microphone;
  if (type === 'post') return player || microphone;
  return (
    <VoiceIntro
      {...props}
      take={take}
      player={player}
      microphone={microphone}
      stopPlayer={playback.stop}
    />
  );
}
