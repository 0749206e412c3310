/*
 * Draws one song with two ways to start it: the picture for a preview and the button for the whole
 * room. Both go through `start`, which reports the press and hands the song to the room's music.
 */
import { getTheme } from '@/core/Theme';
import { LiveMusicPanelBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import type { Song } from '../createMusic';
import { MusicRow } from './MusicRow';

/** The picture plays a preview for the host; Play is for everybody. */
export function SongRow({ song }: { song: Song }) {
  const { music } = useRoom();
  const report = useButtonReport();
  const { name, img_url, music_url } = song;
  // True only during a preview. While the room hears this song, its picture still offers a
  // preview, and pressing it ends the public playback first.
  const isTried = music.usePart(
    ({ musicPlaying }) => musicPlaying?.item.music_url === music_url && !musicPlaying.publish,
  );
  const start = (publish: boolean) => {
    report(`${LiveMusicPanelBtn.PlayMusic}_${name}`);
    void music.play(song, publish);
  };
  const press = {
    label: isTried ? Strings.stopMusic : Strings.formatString(Strings.tryMusic, name),
    isPlaying: isTried,
    // A second press ends the preview, without a report.
    run: () => (isTried ? music.stop() : start(false)),
  };
  return (
    <MusicRow name={name} picture={img_url ? { uri: img_url } : undefined} press={press}>
      <Button
        tone="plain"
        textStyle={blue}
        text={Strings.angelRadioView_playBackgroundMusic}
        onPress={() => start(true)}
      />
    </MusicRow>
  );
}

const blue = { color: getTheme().linkBlue };
