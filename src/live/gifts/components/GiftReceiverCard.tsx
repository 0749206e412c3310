/*
 * Shows one person with face, name, gender, age and first interest, and lets the member open or
 * follow them. The receiver comes from the parent, and `usePerson` adds what else is known.
 * Following goes through the room for its host and through the general `follow` for others.
 */
import { StyleSheet, Text, View } from 'react-native';
import { follow } from '@/core/follow';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { shortName } from '@/core/wording';
import { Avatar } from '@/ui/Avatar';
import { Alerts } from '@/ui/dialogs/Alerts';
import { FollowPill } from '@/ui/FollowPill';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { openPerson } from '../../people/openPerson';
import { usePerson } from '../../people/usePerson';
import { roomFace } from '../../room/roomFace';
import { useRoom } from '../../room/useRoom';
import type { Receiver } from '../createGifts';

/** The only receiver of the panel's gifts, with a button to follow them. */
export function GiftReceiverCard({ receiver }: { receiver: Receiver }) {
  const room = useRoom();
  // While `isFollowed` is undefined the button stays hidden, so `toggle` can't be pressed before
  // the present state is known.
  const { user, isFollowed, ofHost } = usePerson(receiver);
  const { once } = useOneAtATime();
  // Both ways of following run inside the same `once`. The error is caught within it, so a failed
  // request ends in an alert and not in a rejected promise.
  const toggle = () =>
    once(async () => {
      try {
        // `follow` gets the wanted state, the opposite of the present one: false now asks for
        // true. The host's control takes no argument.
        await (ofHost ? room.hostInfo.followControl() : follow(receiver.id, !isFollowed));
      } catch (error) {
        Alerts.failure(error);
      }
    });
  const name = shortName(receiver.name ?? user?.name);
  // The empty object lets this work before the user is known. The badge checks for undefined
  // because 0 is a gender as well, and a plain truth test would hide it.
  const { gender, age, interests } = user ?? {};
  return (
    <View style={styles.card}>
      <Tappable onPress={() => openPerson(room, { ...receiver, gender })} style={styles.person}>
        <Avatar source={roomFace({ ...receiver, gender })} size={44} />
        <View style={styles.words}>
          <Text role="heading" numberOfLines={1} style={[textStyles.strong, styles.name]}>
            {name}
          </Text>
          <View style={styles.details}>
            {gender !== undefined && (
              <Text style={[styles.badge, { backgroundColor: gender ? '#124F9E' : '#C42C6E' }]}>
                {gender ? '♂' : '♀'} {age}
              </Text>
            )}
            <Text numberOfLines={1} style={[textStyles.caption, styles.interest]}>
              {interests?.[0]?.title}
            </Text>
          </View>
        </View>
      </Tappable>
      {isFollowed !== undefined && <FollowPill isFollowed={isFollowed} onPress={toggle} />}
    </View>
  );
}

const { radius, space, touch } = getTheme();
const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    // The head has no start button.
    marginStart: -touch,
  },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { flex: 1 },
  name: { lineHeight: 20 },
  details: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  interest: { flexShrink: 1 },
  badge: {
    ...textStyles.caption,
    overflow: 'hidden',
    paddingHorizontal: 6,
    borderRadius: radius.s,
    color: 'white',
  },
});
