import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { IconButton } from '@/ui/IconButton';
import { KnightBadge } from '../knight/KnightBadge';
import { useCloseRoom } from '../room/useCloseRoom';
import { useRoom } from '../room/useRoom';
import { FollowButton } from './components/FollowButton';
import { HostCard } from './components/HostCard';
import { News } from './components/News';
import { TopThree } from './components/TopThree';
import { useFollowHost } from './useFollowHost';

/** Whose room it is, who stands by them, and the way out; below it what there is to know beside. */
export function RoomHeader() {
  const { isHost, about, panels } = useRoom();
  const isFollowed = about.usePart(({ followUI }) => followUI);
  const { leave, minimize } = useCloseRoom();
  const follow = useFollowHost();
  return (
    <View>
      <View style={styles.bar}>
        <HostCard />
        {!isHost && !isFollowed && <FollowButton onPress={follow} />}
        <View style={styles.end}>
          <TopThree />
          <IconButton
            icon={isHost ? 'icon_close' : 'icon_down'}
            label={isHost ? Strings.angelRadioView_streamerDestroyRoom : Strings.minimizeRoom}
            onPress={isHost ? leave : minimize}
          />
        </View>
      </View>
      <View style={styles.below}>
        <News />
        <IconButton
          icon="icon_more"
          size={20}
          label={Strings.aboutRoom}
          onPress={() => panels.showPanel('aboutRoom', {})}
        />
        <KnightBadge />
      </View>
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  bar: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: space.s },
  // A finger finds more here than is seen.
  below: { flexDirection: 'row', alignItems: 'center', marginVertical: -space.s },
  end: { flexDirection: 'row', alignItems: 'center', marginStart: 'auto' },
});
