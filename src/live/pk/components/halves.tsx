/*
 * Draws the two sides of a contest. Each half stacks a blurred ground, a tint and the host's
 * avatar, and lays the camera picture over them while useIsSeen reports it as seen. This room's
 * host takes face and name from the room's own user, the opponent from the contest's record. Who
 * speaks is read from the room's seats, and the same ring colour goes to portrait and video, so it
 * shows whichever of them is in front.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { isIOS } from '@/platform/os';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import type { Contest, Contestant } from '../state/Contest';
import { faceOfContestant } from '../state/faceOfContestant';
import { offerOtherRoom } from '../state/offerOtherRoom';
import { useIsSeen } from '../state/useIsSeen';
import { PKVideoView } from './PKVideoView';

const OUR = 'rgba(234, 53, 125, 1)';
const THEIR = 'rgba(79, 170, 248, 1)';
/** Platforms blur pictures differently. */
const BLUR = isIOS ? 10 : 5;

/**
 * The speaking list holds strings, so a user_id of 7 is looked up as '7'; the bare number would
 * not be found. The phone's own user is looked up as '0', matching the uid 0 that PKVideoView
 * passes for the own camera.
 */
const useSpeaks = ({ user_id }: Contestant) => {
  const id = equalMe({ id: user_id }) ? '0' : String(user_id);
  return useRoom().seats.speaking.usePart((speaking) => speaking.includes(id));
};

/** This room's host. */
export function MainHalf({ contest: { main } }: { contest: Contest }) {
  const { about, isHost } = useRoom();
  const user = about.usePart((room) => room.user);
  const speaks = useSpeaks(main);
  const isSeen = useIsSeen('main', main.user_id);
  return (
    <View style={styles.half}>
      <Portrait
        host={main}
        face={faceOf(user)}
        name={shortName(user.name)}
        tint="rgba(103, 11, 44, 0.38)"
        ring={speaks ? OUR : undefined}
      />
      {isSeen && (
        <PKVideoView userId={main.user_id} isOwn={isHost} ring={speaks ? OUR : undefined} />
      )}
    </View>
  );
}

/** The opponent. A press offers their room to guests. */
export function OtherHalf({ contest: { opponent } }: { contest: Contest }) {
  const room = useRoom();
  const speaks = useSpeaks(opponent);
  const isSeen = useIsSeen('other', opponent.user_id);
  // The name is optional in the record, so the label falls back to an empty string instead of
  // reading "undefined".
  return (
    <Tappable
      disabled={room.isHost}
      aria-label={`${Strings.angelRadioView_pkGoOtherTitle}: ${opponent.name ?? ''}`}
      onPress={() => offerOtherRoom(room, opponent)}
      style={styles.half}
    >
      <Portrait
        host={opponent}
        face={faceOfContestant(opponent)}
        name={opponent.name}
        tint="rgba(0, 72, 128, 0.5)"
        ring={speaks ? THEIR : undefined}
      />
      {isSeen && (
        <PKVideoView
          userId={opponent.user_id}
          channel={opponent.room_name}
          ring={speaks ? THEIR : undefined}
        />
      )}
    </Tappable>
  );
}

interface PortraitProps {
  host: Contestant;
  face: ImageSourcePropType;
  name?: string;
  tint: string;
  /** Colour while they speak. */
  ring?: string;
}

/**
 * Later layers are painted over earlier ones, so the tint colours the picture but not the avatar
 * and name. A missing or empty background_picture falls back to the face. An undefined ring takes
 * the default, which gives a silent host a transparent one.
 */
const Portrait = ({ host, face, name, tint, ring = 'transparent' }: PortraitProps) => (
  <>
    <Image
      aria-hidden
      source={host.background_picture ? { uri: host.background_picture } : face}
      blurRadius={BLUR}
      style={styles.ground}
    />
    <View style={[styles.ground, { backgroundColor: tint }]} />
    <View style={styles.host}>
      <Avatar source={face} size={88} ring={ring} />
      <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
        {name}
      </Text>
    </View>
  </>
);

const { space } = getTheme();
/**
 * The ground layers are absolute and fill their half; overflow hidden cuts off what would reach
 * into the neighbouring one.
 */
const styles = StyleSheet.create({
  half: { flex: 1, overflow: 'hidden' },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  host: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.s,
  },
  name: { maxWidth: '100%', textShadowColor: 'rgba(0,0,0,0.6)', textShadowRadius: 4 },
});
