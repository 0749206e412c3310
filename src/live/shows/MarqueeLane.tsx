/*
 * Shows one room message as running text in a white pill, with the member's face on gift messages
 * and the gift's picture where there is one. First way decides whether the message leads to a
 * room. If it does, the pill sits in a pressable area whose press goes through once to visitHost;
 * otherwise the same pill sits in a plain view with the role of a note. Both carry the full words
 * as their label.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { readAsOne } from '@/platform/spoken';
import { RunningText } from '@/ui/marquee/RunningText';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { visitHost } from '../campaigns/visitHost';
import type { RoomMessage } from '../messages/ChatLine';
import type { LiveRoom } from '../room/Room';
import { roomFace } from '../room/roomFace';
import { useRoom } from '../room/useRoom';

const RUN_MS = 14_000;
const SHORT_RUN_MS = 3_500;

/** The target of the line, if any: the room of the named host, or the one where a guest listens. */
function way(room: LiveRoom, { type, user }: RoomMessage): (() => Promise<void>) | undefined {
  const id = user?.id;
  // Hosts get no target, so a press can't take them out of the room they run. The test is against
  // undefined, so an id of 0 would still count.
  if (room.isHost || id === undefined) return undefined;
  if (type === 'monster_last_hit_marquee') return () => visitHost(room, async () => id);
  if (type !== 'game_marquee') return undefined;
  return () =>
    visitHost(room, async () => {
      // This asks for the room when the line is pressed, not when it is drawn. If no guest is
      // found, visitHost gets undefined as the id.
      const guest = await ApiClient.sharedInstance().fetchStreamerIdbyAudienceId({ user_id: id });
      return guest?.hostUserId;
    });
}

/** News from other rooms, in place of this room's facts. */
export function MarqueeLane({ message }: { message: RoomMessage }) {
  const room = useRoom();
  const { isBusy, once } = useOneAtATime();
  const { type, text, user, gift } = message;
  // An empty text stays empty: the fallback to message.message applies to null and undefined.
  const words = text ?? String(message.message ?? '');
  const lead = way(room, message);
  const line = (
    <View style={styles.pill}>
      {type === 'gift_marquee' && user && <Image source={roomFace(user)} style={styles.face} />}
      {typeof gift?.image === 'string' && (
        <Image source={{ uri: gift.image }} style={styles.gift} />
      )}
      <RunningText
        text={words}
        ms={type === 'monster_high_attack_marquee' ? SHORT_RUN_MS : RUN_MS}
        style={[textStyles.caption, styles.text]}
        ground={['#FFFFFF', '#FFFFFF00']}
      />
    </View>
  );
  return lead ? (
    <Tappable
      aria-label={words}
      disabled={isBusy}
      onPress={() => void once(lead)}
      style={styles.place}
    >
      {line}
    </Tappable>
  ) : (
    <View {...readAsOne} role="note" aria-label={words} style={styles.place}>
      {line}
    </View>
  );
}

const { olNight, radius, space, touch } = getTheme();
const styles = StyleSheet.create({
  place: { flex: 1, height: touch, justifyContent: 'center', paddingStart: space.s },
  pill: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    overflow: 'hidden',
    paddingHorizontal: space.xs,
    borderRadius: radius.round,
    backgroundColor: 'white',
  },
  face: { width: 20, height: 20, borderRadius: radius.round },
  gift: { width: 20, height: 20 },
  text: { lineHeight: 14, color: olNight, fontWeight: '600' },
});
