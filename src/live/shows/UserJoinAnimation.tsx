/*
 * Announces a member who joins, in two steps: a card with the effect's picture slides in, then a
 * pill with face, frame and name follows from the other side. The turn comes from the room's
 * userJoins. A lingering copy of it keeps the card mounted after the turn has ended, so that it
 * can slide out. Newcomer draws the pill as two nested gradients, the outer one showing as a thin
 * ring.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';
import { allUnderWhite } from '@/core/contrast';
import { getTheme } from '@/core/Theme';
import { within } from '@/i18n/direction';
import { Strings } from '@/i18n/Strings';
import type { Speaker } from '@/realtime/Speaker';
import { decorationPicture } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { roomFace } from '../room/roomFace';
import { useRoom } from '../room/useRoom';
import { isLow } from '../state/lowScreen';
import { SLIDE_MS, SlideIn } from './components/SlideIn';
import { useLingering } from './state/useLingering';

type Colours = readonly [string, string, ...string[]];

/** Announces members with a join effect: first its picture, then their name. */
export default function UserJoinAnimation() {
  const turn = useRoom().userJoins.use();
  // Draw from shown, not from turn: during the slide out turn is already empty, and isLeaving
  // follows from that. The number as key gives each newcomer a fresh card, and the inner slide
  // waits for the outer one plus 300 ms.
  const shown = useLingering(turn, SLIDE_MS);
  return (
    shown && (
      <SlideIn key={shown.number} isLeaving={!turn} style={styles.card}>
        <Image
          source={{ uri: shown.entry.join_effect_animation?.url }}
          resizeMode="cover"
          style={styles.effect}
        />
        <SlideIn fromEnd delay={300 + SLIDE_MS} style={styles.place}>
          <Newcomer user={shown.entry} />
        </SlideIn>
      </SlideIn>
    )
  );
}

/** Decorations may contain a single colour. */
const gradient = (colours: readonly string[] | undefined, usual: Colours): Colours => {
  // A gradient needs two colours. A list with just '#FF0000' becomes '#FF0000' twice, while a
  // missing or empty list, or an empty string in the first two places, gives the usual colours.
  const [first, second = first, ...rest] = colours ?? [];
  return first && second ? [first, second, ...rest] : usual;
};

function Newcomer({ user }: { user: Speaker }) {
  // Members without a decoration get the defaults below. The ring's direction depends on
  // border_color too: across with it, from top to bottom without.
  const { border_color, background_color } = user.join_effect_animation ?? {};
  const frame = decorationPicture(user.panelAvatarBorder);
  return (
    <LinearGradient
      colors={gradient(border_color, ['#FFFFFF', '#454545', '#FFFFFF'])}
      start={{ x: 0, y: 0 }}
      end={border_color ? { x: 1, y: 0 } : { x: 0, y: 1 }}
      style={styles.ring}
    >
      <LinearGradient
        colors={allUnderWhite(gradient(background_color, ['#001AFF', '#001AFF', '#00E0FF']))}
        style={styles.pill}
      >
        <View style={styles.head}>
          <Image source={roomFace(user)} style={styles.face} />
          {frame && <Image source={frame} style={styles.frame} />}
        </View>
        <Text numberOfLines={2} style={[textStyles.caption, styles.words]}>
          {within(Strings.angelRadioView_joinRoom, user.name ?? '')}{' '}
          {Strings.angelRadioView_joinRoom}!
        </Text>
      </LinearGradient>
    </LinearGradient>
  );
}

const { space, radius } = getTheme();
/**
 * The ring is the 1 point of padding around the pill. The frame is 32 wide over a face of 26, so
 * it stands out by 3 on each side.
 */
const styles = StyleSheet.create({
  // Wide enough for the longest name, beyond the picture.
  card: { width: 264, marginStart: space.m, paddingBottom: space.l },
  effect: { width: 160, height: isLow ? 48 : 90, borderRadius: radius.m },
  place: { position: 'absolute', start: space.s, bottom: 0, maxWidth: 256 },
  ring: { padding: 1, borderRadius: radius.round },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.xs,
    paddingStart: space.xs,
    paddingEnd: space.m,
    borderRadius: radius.round,
  },
  head: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  face: { width: 26, height: 26, borderRadius: radius.round },
  frame: { position: 'absolute', width: 32, height: 32 },
  words: { flexShrink: 1, color: 'white', fontWeight: '600' },
});
