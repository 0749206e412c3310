/*
 * Shows the sound that is playing, a song or the phone's own, with a button to stop it. Everything
 * comes from the room's music state, so the card follows changes made elsewhere. The phone's sound
 * gets a volume slider as well.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { ImageAssets } from '@/ui/images';
import { Slider } from '@/ui/Slider';
import { useRoom } from '../../room/useRoom';
import { useStopMusic } from '../state/useStopMusic';
import { MusicRow } from './MusicRow';

/** The current background sound. */
export function NowPlaying() {
  // Both can be set for a moment: a new song is stored at once, while the phone's flag falls only
  // when the end of the capture is reported. The phone's name and picture go first then.
  const { musicPlaying, playingFromPhoneSource } = useRoom().music.use();
  const stop = useStopMusic();
  const song = musicPlaying?.item;
  // Without an address there is no picture, and `MusicRow` draws its music icon instead.
  const picture = song?.img_url ? { uri: song.img_url } : undefined;
  return (
    <View style={styles.card}>
      <MusicRow
        name={playingFromPhoneSource ? Strings.angelRadioView_phoneAudioSource : (song?.name ?? '')}
        detail={song && Strings.angelRadioView_loopBackgroundMusic}
        picture={playingFromPhoneSource ? ImageAssets.icon_music : picture}
      >
        <IconButton icon="icon_pause" label={Strings.stopMusic} onPress={() => void stop()} />
      </MusicRow>
      {playingFromPhoneSource && <PhoneVolume />}
    </View>
  );
}

/**
 * The slider shows the stored volume, and `setPhoneVolume` both stores a new one and passes it to
 * the engine. The slider works with lists, hence the single value in brackets.
 */
function PhoneVolume() {
  const { music } = useRoom();
  const volume = music.usePart((state) => state.volume);
  return (
    <View style={styles.volume}>
      <Icon name="icon_mute" size={20} />
      <View style={styles.slider}>
        <Slider
          label={Strings.angelRadioView_phoneAudioSource}
          bounds={[0, 100]}
          values={[volume]}
          onChange={([next]) => music.setPhoneVolume(next)}
        />
      </View>
      <Icon name="icon_speaker" size={20} />
    </View>
  );
}

const { radius, space, surface } = getTheme();
const styles = StyleSheet.create({
  card: { paddingHorizontal: space.s, borderRadius: radius.l, backgroundColor: surface.fill },
  volume: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.s },
  slider: { flex: 1 },
});
