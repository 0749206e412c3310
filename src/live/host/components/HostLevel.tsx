/*
 * Puts the level badge above the progress display, both fed from the same part of the host's
 * standing.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { StreamerProgress } from '@/levels/StreamerProgress';
import type { StreamerLevelInfo } from '@/models/StreamerLevelInfo';
import { LevelBadgeImage } from '@/ui/badges/LevelBadgeImage';
import { useRoom } from '../../room/useRoom';

/** The host's level, and the progress to the next one. */
export function HostLevel() {
  const { hostInfo } = useRoom();
  // The cast only satisfies the compiler. The standing must hold an object here, as the default
  // below covers a missing level, not a missing object.
  const info = hostInfo.standing.usePart((standing) => standing.streamerLevel) as StreamerLevelInfo;
  const { streamerLevel = 0, isContracted } = info;
  // A level of zero or none draws nothing, not even the padding.
  if (streamerLevel === 0) return null;
  return (
    <View style={styles.level}>
      <StreamerProgress
        info={info}
        atTop={
          <LevelBadgeImage streamerLevel={streamerLevel} isContracted={isContracted} size="large" />
        }
      />
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({ level: { paddingVertical: space.s } });
