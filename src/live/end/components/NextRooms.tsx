/*
 * Fetches a few rooms and, once there are some to show, leads the member into one of them unless
 * they choose first. `NextRooms` does the loading and filtering; `Choice` is mounted with the
 * result, which starts its clock. Both a press on a card and the end of the countdown go through
 * `jumpToOtherRoom`.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { hasRoom } from '@/core/hasRoom';
import { oneOf } from '@/core/oneOf';
import { getTheme, ww } from '@/core/Theme';
import { serviceNow } from '@/core/time/serviceClock';
import { useReply } from '@/core/useReply';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Glide } from '@/platform/glide';
import { steady } from '@/platform/glide/types';
import { useInView } from '@/platform/navigator/useInView';
import { HostGridCard } from '@/star/HostGridCard';
import { textStyles } from '@/ui/textStyles';
import { jumpToOtherRoom } from '../../room/jumpToOtherRoom';
import { useRoom } from '../../room/useRoom';

const SECONDS = 5;
const wanted = { plan_id: 1, use_favor_languages: true, limit: 4, offset: 0, random_get: 4 };

/** Other rooms to join. After a countdown one of them opens at random. */
export function NextRooms() {
  const room = useRoom();
  // The value is missing until the reply arrives, so the list starts empty and nothing is drawn.
  // No reply and no suitable room look the same: no countdown.
  const { value: rooms = [] } = useReply(async () => {
    const users = (await ApiClient.sharedInstance().fetchVoiceRooms(wanted)) ?? [];
    // Leaves out the host whose stream just ended, or the member could be sent straight back here.
    return users.filter((user) => hasRoom(user) && !room.isHostedBy(user.id));
  });
  return rooms.length > 0 && <Choice rooms={rooms} />;
}

/** The countdown begins only when the rooms are shown. */
function Choice({ rooms }: { rooms: readonly User[] }) {
  const room = useRoom();
  const isInView = useInView();
  // Set once on mounting, in milliseconds, so redrawing doesn't prolong the wait: mounted at
  // 20,000, it ends at 25,000 however often the seconds change.
  const [endsAt] = useState(() => serviceNow() + SECONDS * 1_000);
  // Hides the text and the bar for good; the cards stay and can still be pressed.
  const [isCalledOff, callOff] = useState(false);
  // `isInView` is asked when the time is up, since the member may have opened another screen after
  // the last drawing.
  const seconds = useSecondsLeft(endsAt, () => {
    const next = oneOf(rooms);
    // With another screen open, the member chooses on their return.
    if (!isInView()) callOff(true);
    else if (next) jumpToOtherRoom(room, next);
  });
  return (
    <View style={styles.part}>
      {!isCalledOff && (
        <>
          <Text style={[textStyles.small, styles.text]}>
            {Strings.formatString(Strings.hostLeftCountDown, seconds)}
          </Text>
          <Glide
            from={{ translateX: -ww }}
            to={{ translateX: 0 }}
            ms={SECONDS * 1_000}
            curve={steady}
            style={styles.progress}
          />
        </>
      )}
      <View style={styles.rooms}>
        {rooms.map((host) => (
          <View key={host.id} style={styles.card}>
            <HostGridCard host={host} onPress={() => jumpToOtherRoom(room, host)} />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Two cards fill a row: with a width of 390, a side space of 16 and a gap of 12, each gets (390 -
 * 32 - 12) / 2 = 173.
 */
const { space, solid } = getTheme();
const styles = StyleSheet.create({
  part: { width: '100%', gap: space.m, overflow: 'hidden' },
  text: { textAlign: 'center', paddingHorizontal: space.l },
  progress: { height: 4, backgroundColor: solid.violet },
  rooms: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m, paddingHorizontal: space.l },
  card: { width: (ww - 2 * space.l - space.m) / 2, aspectRatio: 0.92 },
});
