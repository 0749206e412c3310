/*
 * Lays out the head of the room from parts that mostly fetch their own state. RoomHeader itself
 * only needs the role and whether the host is followed. The optional parts each have their own
 * Boundary, so an error while drawing one leaves its neighbours and the buttons in place. The last
 * button of the bar depends on the role: hosts leave the room, others minimise it.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Boundary } from '@/platform/navigator/Boundary';
import { IconButton } from '@/ui/IconButton';
import { KnightBadge } from '../knight/KnightBadge';
import { useCloseRoom } from '../room/useCloseRoom';
import { useRoom } from '../room/useRoom';
import { FollowButton } from './components/FollowButton';
import { HostCard } from './components/HostCard';
import { News } from './components/News';
import { TopThree } from './components/TopThree';
import { useFollowHost } from './useFollowHost';

/**
 * The host, the top donors and the close button, above a row of news. The close button works even if the other parts
 * fail.
 */
export function RoomHeader() {
  const { isHost, about, panels } = useRoom();
  const isFollowed = about.usePart(({ followUI }) => followUI);
  const { leave, minimize } = useCloseRoom();
  // Called for hosts too, although they see no follow button, since hooks must run in the same
  // order at every redraw.
  const follow = useFollowHost();
  return (
    <View style={styles.header}>
      <View style={styles.bar}>
        <Boundary place="live room host" isOptional>
          <HostCard />
        </Boundary>
        <View style={styles.end}>
          {!isHost && !isFollowed && <FollowButton onPress={follow} />}
          <Boundary place="live room supporters" isOptional>
            <TopThree />
          </Boundary>
          <IconButton
            icon={isHost ? 'icon_close' : 'icon_down'}
            label={isHost ? Strings.angelRadioView_streamerDestroyRoom : Strings.minimizeRoom}
            onPress={isHost ? leave : minimize}
          />
        </View>
      </View>
      <View style={styles.below}>
        <Boundary place="live room news" isOptional>
          <News />
        </Boundary>
        <IconButton
          icon="icon_more"
          size={20}
          label={Strings.aboutRoom}
          onPress={() => panels.showPanel('aboutRoom', {})}
        />
        <Boundary place="live room knight" isOptional>
          <KnightBadge />
        </Boundary>
      </View>
    </View>
  );
}

const { space, touch } = getTheme();
/**
 * The height of the upper row. The lower row is as high as a touch area, but its negative margins
 * take space.s off both ends, hence the subtraction in HEADER. With a touch of 44 and a space.s of
 * 8, for example, that gives 48 + 44 - 16 = 76. Change the margins of below and this sum together.
 */
const BAR = 48;
/** The header's fixed height, above the stage. */
export const HEADER = BAR + touch - 2 * space.s;
const styles = StyleSheet.create({
  header: { height: HEADER },
  bar: { height: BAR, flexDirection: 'row', alignItems: 'center', gap: space.s },
  // Touch areas are higher than the row.
  below: { flexDirection: 'row', alignItems: 'center', marginVertical: -space.s },
  end: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginStart: 'auto' },
});
