/*
 * Shows the hosts it is given as square cards in one row, each with a large face and a darkened
 * foot for name and topic. A press joins the host's room through `joinEnableSwipeAngelRadio`. The
 * cards take the navigator from the forum page's context, so they must be drawn inside its
 * provider.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { joinEnableSwipeAngelRadio } from '@/live/openLiveRoom';
import type { User } from '@/models/User';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useForumPage } from '../state/ForumPage';

/** Two members on air. */
export const HostPair = ({ hosts }: { hosts: readonly User[] }) => (
  <View style={styles.pair}>
    {hosts.map((host) => (
      <HostCard key={host.id} host={host} />
    ))}
  </View>
);

function HostCard({ host }: { host: User }) {
  const { navigator } = useForumPage();
  // `isHost` is worked out from the session at the moment of the press: it is true when the member
  // presses their own card.
  const join = () => joinEnableSwipeAngelRadio({ navigator, user: host, isHost: equalMe(host) });
  return (
    <Tappable onPress={join} style={styles.card}>
      <Image source={faceOf(host, 'stranger', 'large')} style={styles.face} />
      <LinearGradient colors={FOOT} style={styles.foot}>
        <View style={styles.line}>
          <Image source={ImageAssets.soundWave_play_white} style={styles.wave} />
          <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
            {host.name}
          </Text>
        </View>
        <Text numberOfLines={1} style={[textStyles.caption, styles.topic]}>
          {host.roomTopic}
        </Text>
      </LinearGradient>
    </Tappable>
  );
}

/**
 * Runs from clear to nearly black, so that the text stays readable on a bright face. It is
 * declared below its use, which works because the card reads it only when rendering.
 */
const FOOT = ['transparent', 'rgba(0,0,0,0.9)'] as const;
const { space, radius, surface, text } = getTheme();
/**
 * `flex: 1` shares the row equally, and the limit of 50% keeps a single host from filling it. The
 * face is laid absolutely under the foot, which `justifyContent` pushes to the bottom edge. `name`
 * may shrink, so a long one is cut instead of pushing the wave out.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: space.m, paddingHorizontal: space.l, marginTop: space.l },
  card: {
    flex: 1,
    maxWidth: '50%',
    aspectRatio: 1,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    marginBottom: space.l,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  face: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  foot: { alignItems: 'flex-start', padding: space.m, paddingTop: space.xxl },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  wave: { width: 14, height: 12 },
  name: { flexShrink: 1 },
  topic: { color: text.normal },
});
