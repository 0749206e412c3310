import { View } from 'react-native';
import { StreamerProgress } from '@/levels/StreamerProgress';
import type { StreamerLevelInfo } from '@/models/StreamerLevelInfo';
import { LevelBadgeImage } from '@/ui/badges/LevelBadgeImage';
import { sideways } from '@/ui/sideways';
import { useRoom } from '../../room/useRoom';

/** How far the host has come, and how far it is to the next level. */
export function HostLevel() {
  const { hostInfo } = useRoom();
  const info = hostInfo.standing.usePart((standing) => standing.streamerLevel) as StreamerLevelInfo;
  const { streamerLevel = 0, isContracted } = info;
  if (streamerLevel === 0) return null;
  return (
    <View style={sideways.part}>
      <StreamerProgress
        info={info}
        width={WIDTH}
        atTop={
          <LevelBadgeImage streamerLevel={streamerLevel} isContracted={isContracted} size="large" />
        }
      />
    </View>
  );
}

const WIDTH = 156;
