/*
 * Draws the floating bubble of a minimized room, and keeps it for a short while after the host has
 * ended the room. While liveRoom's phase is 'minimized', RoomLayer takes the room that
 * RadioManager holds; otherwise it takes the one that usePassing still holds, if there is one.
 * Bubble reads the host and the phase from the room's own state, and a press joins again with the
 * room's entry.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { liveRoom } from '@/core/session/liveRoom';
import { getTheme } from '@/core/Theme';
import { useEvent } from '@/core/useEvent';
import { usePassing } from '@/core/usePassing';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import type { Navigator } from '@/platform/navigator/types';
import { FloatingBubble } from '@/ui/FloatingBubble';
import { faceOf } from '@/ui/faceOf';
import { IconButton } from '@/ui/IconButton';
import { textStyles } from '@/ui/textStyles';
import { joinEnableSwipeAngelRadio } from './openLiveRoom';
import { RadioManager } from './room/RadioManager';
import type { LiveRoom } from './room/Room';

const TURN_MS = 3_000;
const ENDED_MS = 4_000;

/** The minimized room goes on over the tabs, in a bubble that leads back to it. */
export default function RoomLayer({ navigator }: { navigator: Navigator }) {
  const isMinimized = liveRoom.use().phase === 'minimized';
  const room = RadioManager.use();
  const [ended, showEnded] = usePassing<LiveRoom>();
  // The event carries an id, and it counts only if it is the minimized room's host. The room
  // object itself is kept, so the bubble can still be drawn when the phase is no longer
  // 'minimized'.
  useEvent('RadioListRefresh', (id) => {
    if (isMinimized && room?.isHostedBy(id)) showEnded(room, ENDED_MS);
  });
  // Both returns use the room's number as the key, so the same bubble stays mounted when one takes
  // over from the other, while another room gets a new one.
  if (isMinimized) return room && <Bubble key={room.number} room={room} navigator={navigator} />;
  return ended && <Bubble key={ended.number} room={ended} navigator={navigator} />;
}

/** Where the host has left, it says so before it goes. */
function Bubble({ room, navigator }: { room: LiveRoom; navigator: Navigator }) {
  const { user, phase } = room.about.use();
  // This is the room's own phase, not liveRoom's. Once it is 'ended', presses do nothing, the
  // close button goes, and the end title replaces the name with up to two lines.
  const isOver = phase === 'ended';
  const name = shortName(user.name ?? '');
  return (
    <FloatingBubble
      label={name}
      onPress={() => isOver || joinEnableSwipeAngelRadio({ ...room.entry, navigator })}
      corner={
        !isOver && (
          <IconButton
            icon="icon_close"
            size={16}
            label={Strings.leave}
            onPress={RadioManager.leave}
          />
        )
      }
      style={styles.bubble}
    >
      <Loop from={{ rotate: 0 }} to={{ rotate: 360 }} ms={TURN_MS} style={styles.face}>
        <Image source={faceOf(user)} style={styles.picture} />
      </Loop>
      <Text
        role={isOver ? 'status' : undefined}
        numberOfLines={isOver ? 2 : 1}
        style={[textStyles.caption, styles.name]}
      >
        {isOver ? Strings.angelRadioView_endTitle : name}
      </Text>
    </FloatingBubble>
  );
}

const { radius, space, surface } = getTheme();
const styles = StyleSheet.create({
  bubble: {
    width: 96,
    padding: space.s,
    gap: space.xs,
    borderWidth: 1,
    borderColor: surface.line,
    borderRadius: radius.l,
    backgroundColor: surface.high,
    boxShadow: '0 4px 16px rgba(0,0,0,0.4)',
  },
  face: {
    width: 40,
    height: 40,
  },
  picture: { width: '100%', height: '100%', borderRadius: radius.round },
  name: { color: 'white' },
});
