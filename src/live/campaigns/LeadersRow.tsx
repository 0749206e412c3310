/*
 * Shows the room's leaders state as a row with a sign, the time left and the faces, which scroll
 * sideways. LeadersRow chooses between faces, spinner and text, and its buttons call open and
 * close on the same state. Leader handles a press: it closes the row, then either shows a profile
 * or goes to a host through visitHost.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { blocked } from '@/core/blocked';
import { sameId } from '@/core/sameId';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { faceOf } from '@/ui/faceOf';
import { IconButton } from '@/ui/IconButton';
import { ImageAssets } from '@/ui/images';
import { SidewaysScroll } from '@/ui/SidewaysScroll';
import { Spinner } from '@/ui/Spinner';
import { sideways } from '@/ui/sideways';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { openPerson } from '../people/openPerson';
import { useRoom } from '../room/useRoom';
import { visitHost } from './visitHost';

/** The current leaders side by side. A press opens their room. */
export default function LeadersRow() {
  const { leaders } = useRoom();
  // Missing users without a failure mean loading, so the spinner shows. Missing users with a
  // failure give the connection text and a retry button. An empty list is a real answer and says
  // that nobody is on the board. A failed refresh after a good list leaves the faces as they are.
  const { kind, users, hasFailed, isOpen } = leaders.use();
  // The ranking is the same for everybody.
  const unseen = blocked.use();
  if (!kind || !isOpen) return null;
  const words = users ? Strings.noOneOnBoard : Strings.cantConnect;
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <Image
          source={
            ImageAssets[kind === 'event' ? 'float_banner_pk_room' : 'float_banner_hourly_rank']
          }
          style={styles.sign}
        />
        <TimeLeft />
      </View>
      {users?.length ? (
        <SidewaysScroll style={styles.view} contentContainerStyle={styles.faces}>
          {users.map(
            (user, place) =>
              !unseen.has(String(user.id)) && (
                <Leader key={user.id} user={user} place={place + 1} />
              ),
          )}
        </SidewaysScroll>
      ) : (
        <View style={styles.view}>
          {users || hasFailed ? <Text style={textStyles.caption}>{words}</Text> : <Spinner />}
        </View>
      )}
      {!users && hasFailed && <Button tone="plain" text={Strings.retry} onPress={leaders.open} />}
      <IconButton
        icon="icon_close"
        size={16}
        label={Strings.likeTabs_close}
        onPress={leaders.close}
      />
    </View>
  );
}

/**
 * Reads the clock here and not in LeadersRow, so the countdown's changes don't have to render the
 * faces again.
 */
function TimeLeft() {
  const { clock, leaders } = useRoom();
  return (
    <Text style={[textStyles.caption, styles.words]}>
      {Strings.formatString(
        Strings.angelRadioView_hourlyCurrentCountDown,
        clock.usePart(leaders.timeLeft),
      )}
    </Text>
  );
}

/**
 * The place comes from the index in the full list, before blocked users are left out. If the
 * second of three is blocked, the other two still show 1 and 3.
 */
function Leader({ user, place }: { user: User; place: number }) {
  const room = useRoom();
  const { leaders, host } = room;
  const { isBusy, once } = useOneAtATime();
  // In the hourly ranking this also decides the press, since the member is already in that host's
  // room.
  const isHere = sameId(user.id, host.id);

  const profile = () => {
    const { id = '', name, gender, profilePicture } = user;
    openPerson(room, { id, name, gender, avatar: profilePicture?.thumb?.url });
  };
  async function press() {
    leaders.close();
    // Read at the moment of the press, because this component doesn't subscribe to the leaders.
    // Closing changes only isOpen, so the kind is still there after it.
    const isEvent = leaders.get().kind === 'event';
    // A host gets the profile for whichever leader is pressed. For others, an event press leads to
    // the event's host: with leader 9 pressed and event host 5, the visit goes to 5. An hourly
    // press on 9 goes to 9.
    if (room.isHost || (isHere && !isEvent)) return profile();
    await visitHost(room, async () => (isEvent ? leaders.event().userId : user.id), profile);
  }
  return (
    <Tappable
      aria-label={`${place} ${user.name ?? ''}`}
      disabled={isBusy}
      onPress={() => void once(press)}
      style={sideways.part}
    >
      <Avatar source={faceOf(user)} size={40} ring={isHere ? violet : undefined} />
      <Text style={[textStyles.caption, styles.place]}>{place}</Text>
    </Tappable>
  );
}

const { radius, solid, space, surface } = getTheme();
const { violet } = solid;
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginTop: space.xs,
    marginHorizontal: space.s,
    paddingStart: space.s,
    borderRadius: radius.l,
    backgroundColor: surface.high,
  },
  head: { alignItems: 'center' },
  sign: { width: 28, height: 28 },
  words: { color: 'white', fontVariant: ['tabular-nums'] },
  view: { flex: 1 },
  // The place numbers overlap the faces.
  faces: { gap: space.s, padding: 2 },
  place: {
    position: 'absolute',
    end: -2,
    bottom: -2,
    minWidth: 16,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: violet,
    color: 'white',
    fontWeight: '700',
    textAlign: 'center',
  },
});
