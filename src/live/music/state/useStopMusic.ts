/*
 * Gives a handler that ends the active background sound and reports the press. Phone sound is
 * checked first and stops without a question; for music, a stored flag decides between stopping at
 * once and asking in a dialog.
 */
import { setAsyncStorageItem } from '@/core/keep';
import { LiveMusicPanelBtn, SystemAudioSourceBtn } from '@/core/tracking/ButtonNames';
import { storage } from '@/platform/storage';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';

const ASKED_KEY = 'ShowedPreventStopMusicHint';

/** Ends the background sound. The first time a dialog asks the host. */
export function useStopMusic() {
  const { music, seats, navigator } = useRoom();
  const report = useButtonReport();

  return async (): Promise<void> => {
    if (music.get().playingFromPhoneSource) {
      report(SystemAudioSourceBtn.StopSystemAudioSource);
      if (seats.get().onAirFeature) report(SystemAudioSourceBtn.StopSystemAudioSourceWhileOnAir);
      return music.stopPhone();
    }
    // A failed read counts as already asked, so the music stops instead of the dialog coming back
    // at each press.
    if (await storage.get(ASKED_KEY).catch(() => 'true')) {
      report(LiveMusicPanelBtn.StopMusic);
      return music.stop();
    }
    // Set before the dialog shows, so the question isn't repeated even if the music plays on after
    // it.
    setAsyncStorageItem(ASKED_KEY, 'true');
    (await catalog()).stopLiveBackgroundMusic(navigator, () => {
      report(LiveMusicPanelBtn.StopMusicByDialogButton);
      music.stop();
    });
  };
}
