/*
 * Fills the search screen with one kind of entertainment at a time. The order decides: games come
 * before the waiting gallery, the gallery before live streams, and an ad is the last resort, so a
 * member with both games and a gallery sees the games. `hasPastime` tells beforehand whether this
 * area is wanted: not for groups, and otherwise when the radar is not enabled or games are
 * offered.
 */
import { StyleSheet, View } from 'react-native';
import { showGameEntry } from '@/core/config/games';
import { session } from '@/core/session/state';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { Ember } from '../components/Ember';
import { AdLineup } from './components/AdLineup';
import { Games } from './components/Games';
import { HotStreams } from './components/HotStreams';
import { WaitingGallery } from './components/WaitingGallery';

/** Whether something else replaces the faces during the search. */
export const hasPastime = (isGroup: boolean): boolean =>
  !isGroup && (!session.user?.matchRadarConfig?.enabled || showGameEntry('match'));

interface PastimeProps {
  navigator: Navigator;
  /**
   * Passed on to the waiting gallery alone.
   */
  buttonClickEvent: (name: string) => void;
}

/** Entertainment during the search. */
export function Pastime({ navigator, buttonClickEvent }: PastimeProps) {
  const user = useUser();
  return (
    <View style={styles.area}>
      <Ember />
      <View style={styles.things}>
        {showGameEntry('match') ? (
          <Games />
        ) : user?.waitingGallery?.enabled ? (
          <WaitingGallery navigator={navigator} buttonClickEvent={buttonClickEvent} />
        ) : user?.isMatchLiveAvailable() ? (
          <HotStreams />
        ) : (
          <AdLineup />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center' },
  things: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
});
