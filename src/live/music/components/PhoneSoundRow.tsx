/*
 * Draws the row for sharing the phone's own sound. The picture opens the tutorial and the button
 * starts the sharing itself; both actions get the room and the button report from here.
 */
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { ImageAssets } from '@/ui/images';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import { openTutorial, playPhoneSound } from '../state/phoneSound';
import { MusicRow } from './MusicRow';

/** Shares the phone's own sound with the room. */
export function PhoneSoundRow() {
  const room = useRoom();
  const report = useButtonReport();
  // There is no `isPlaying` here, so the picture never shows a pause sign: pressing it explains
  // the sharing and stops nothing.
  const press = {
    label: Strings.angelRadioView_playPhoneAudioSourceDesc,
    run: () => openTutorial(room, report),
  };
  return (
    <MusicRow
      name={Strings.angelRadioView_phoneAudioSource}
      picture={ImageAssets.icon_music}
      press={press}
    >
      <Button
        tone="plain"
        textStyle={blue}
        text={Strings.angelRadioView_playBackgroundMusic}
        onPress={() => void playPhoneSound(room, report)}
      />
    </MusicRow>
  );
}

const blue = { color: getTheme().linkBlue };
