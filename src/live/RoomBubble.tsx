/*
 * Shows a bubble for a minimized room and, for a short while, for one that has just ended.
 * RoomBubble chooses the room: the current one while minimized, otherwise the one that it kept
 * when RadioListRefresh named its host. Bubble draws either of them and follows the room's own
 * phase, so it can tell of the end while the session still counts as minimized.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { isBlocked } from '@/core/blocked';
import { liveRoom } from '@/core/session/liveRoom';
import { getTheme } from '@/core/Theme';
import { useEvent } from '@/core/useEvent';
import { usePassing } from '@/core/usePassing';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import type { Navigator } from '@/platform/navigator/types';
import { StatusText } from '@/platform/spoken';
import { faceOf } from '@/ui/faceOf';
import { IconButton } from '@/ui/IconButton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { joinEnableSwipeAngelRadio } from './openLiveRoom';
import { RadioManager } from './room/RadioManager';
import type { LiveRoom } from './room/Room';

/**
 * One turn of the ring takes 3 seconds, and an ended room is kept for 4.
 */
const TURN_MS = 3_000;
const ENDED_MS = 4_000;

/** The minimized room: a bubble above the tab bar that leads back to it. */
export default function RoomBubble({ navigator }: { navigator: Navigator }) {
  const isMinimized = liveRoom.use().phase === 'minimized';
  const room = RadioManager.use();
  const [ended, showEnded] = usePassing<LiveRoom>();
  useEvent('RadioListRefresh', (id) => {
    // The room is kept here because the minimized phase ends soon after, and the branch that draws
    // the current room ends with it. An event about another host is ignored.
    if (isMinimized && room?.isHostedBy(id)) showEnded(room, ENDED_MS);
  });
  if (isMinimized) return room && <Bubble key={room.number} room={room} navigator={navigator} />;
  // Whoever blocks a host knows why the room has closed.
  if (!ended || isBlocked(ended.host.id)) return null;
  // Uses the same key as the minimized bubble, so React keeps that one in place when the room ends
  // instead of building a new one.
  return <Bubble key={ended.number} room={ended} navigator={navigator} />;
}

/** Tells that the host has left before it closes. */
function Bubble({ room, navigator }: { room: LiveRoom; navigator: Navigator }) {
  const { user, phase } = room.about.use();
  // Once over, the bubble is a mere notice: it can't be tapped, the ring and the close button go,
  // and the text may take two lines.
  const isOver = phase === 'ended';
  // Picks the component itself, so that the end is given as a status and a name as plain text.
  const Words = isOver ? StatusText : Text;
  return (
    <View style={styles.strip}>
      <View style={styles.bubble}>
        <Tappable
          disabled={isOver}
          onPress={() => joinEnableSwipeAngelRadio({ ...room.entry, navigator })}
          style={styles.room}
        >
          <View>
            <Image source={faceOf(user)} style={styles.face} />
            {!isOver && (
              <Loop from={{ rotate: 0 }} to={{ rotate: 360 }} ms={TURN_MS} style={styles.light} />
            )}
          </View>
          <Words numberOfLines={isOver ? 2 : 1} style={[textStyles.caption, styles.name]}>
            {isOver ? Strings.angelRadioView_endTitle : shortName(user.name ?? '')}
          </Words>
        </Tappable>
        {!isOver && (
          <IconButton
            icon="icon_close"
            size={16}
            label={Strings.leave}
            onPress={RadioManager.leave}
          />
        )}
      </View>
    </View>
  );
}

const FACE = 32;
const { radius, space, surface, touch } = getTheme();
/**
 * The ring fills the view around the face and so takes its size from FACE. The room's part has the
 * theme's touch height, whatever the bubble's 40 is.
 */
const styles = StyleSheet.create({
  strip: { alignItems: 'flex-end', padding: space.s, paddingBottom: space.l },
  bubble: {
    width: 144,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.high,
    boxShadow: '0 4px 16px rgba(0,0,0,0.4)',
  },
  room: {
    flex: 1,
    height: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingStart: space.xs,
  },
  face: { width: FACE, height: FACE, borderRadius: radius.round },
  /** A separate ring, so that the face doesn't turn with it. */
  light: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderColor: 'rgba(255,208,163,0.35)',
    borderTopColor: '#FFD0A3',
    borderRadius: radius.round,
  },
  name: { flex: 1, color: 'white' },
});
