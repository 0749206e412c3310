/*
 * Turns the sound state at a stream's end into button names for the given report function, and
 * sends nothing when the session's config doesn't enable music.
 */
import { session } from '@/core/session/state';
import { LiveMusicPanelBtn, SystemAudioSourceBtn } from '@/core/tracking/ButtonNames';
import type { LiveRoom } from '../room/Room';

/** Reports the background sound at the end of a stream. */
export function reportLastSound({ music }: LiveRoom, report: (button: string) => void): void {
  if (!session.config?.play_music_config?.enabled) return;
  const { playingFromPhoneSource, musicPlaying } = music.get();
  if (playingFromPhoneSource) report(SystemAudioSourceBtn.PlayingSystemAudioSourceWhileStreamEnded);
  else if (session.user?.canUseReplayKit())
    report(SystemAudioSourceBtn.StopSystemAudioSourceWhileStreamEnded);
  // Sent in addition to the phone sound's report: phone sound without published music gives two
  // reports.
  report(
    musicPlaying?.publish
      ? LiveMusicPanelBtn.PlayingMusicWhileStreamEnded
      : LiveMusicPanelBtn.StopMusicWhileStreamEnded,
  );
}
