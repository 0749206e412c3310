/*
 * Shows the songs to choose from, with the phone's sound above them if it can be shared.
 * `useReply` fetches the list and `Loaded` draws it, while the rows start the music through the
 * room. What the room hears at present appears at the foot.
 */
import { StyleSheet, View } from 'react-native';
import { rejectAfter } from '@/api/rejectAfter';
import { useReply } from '@/core/useReply';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { abilities } from '@/platform/calling';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { EmptyState } from '@/ui/EmptyState';
import { Loaded } from '@/ui/Loaded';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useRoom } from '../room/useRoom';
import { NowPlaying } from './components/NowPlaying';
import { PhoneSoundRow } from './components/PhoneSoundRow';
import { SongRow } from './components/SongRow';

/**
 * Merges the panel's name into the shared interface, so that the panels know it by type. The empty
 * record says that it takes no properties.
 */
declare module '../panels/createPanels' {
  interface RoomPanels {
    /** The host's background music. */
    music: Record<never, never>;
  }
}

const PATIENCE_SECONDS = 10;

/** Without a connection the database never answers. */
const fetchSongs = async () =>
  (await rejectAfter(PATIENCE_SECONDS, FirebaseManager.sharedInstance().getRadioMusicList())) || [];

export default function MusicPanel({ close }: PanelProps) {
  const songs = useReply(fetchSongs);
  const me = useUser();
  // Both are needed: a platform that can share its sound, and a user who may do so.
  const hasPhoneSound = abilities.sharesSound && Boolean(me?.canUseReplayKit());
  // A song that the host only previews has `publish` false and leaves the foot empty; its own row
  // offers to stop it.
  const isHeard = useRoom().music.usePart(
    ({ musicPlaying, playingFromPhoneSource }) => musicPlaying?.publish || playingFromPhoneSource,
  );
  return (
    <PanelSheet
      title={Strings.angelRadioView_musicPanelTitle}
      close={close}
      foot={isHeard && <NowPlaying />}
    >
      <View style={styles.list}>
        {hasPhoneSound && <PhoneSoundRow />}
        <Loaded reply={songs}>
          {(list) => (
            <>
              {list.map((song) => (
                <SongRow key={song.music_url} song={song} />
              ))}
              {list.length === 0 && !hasPhoneSound && <EmptyState title={Strings.noMusic} />}
            </>
          )}
        </Loaded>
      </View>
    </PanelSheet>
  );
}

const styles = StyleSheet.create({ list: { minHeight: 260 } });
