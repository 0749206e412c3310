/*
 * Previews the line that announces the member in a room, with their own face and name. An offer
 * with a `type` gets the high scene and a coloured pill around the words; one without, or no offer
 * at all, gets the low strip. The picture is laid out absolutely and comes first, so the words are
 * painted over it. `useUser` is called outside the part that depends on `effect`, so the order of
 * hooks stays the same when an offer comes or goes.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { within } from '@/i18n/direction';
import { Strings } from '@/i18n/Strings';
import { decorationPicture } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { towardsTheEnd } from '@/ui/towardsTheEnd';
import type { Offer } from '../state/choosing';
import { OwnFace } from './OwnFace';

/** How the member comes into a live room: on a strip among the messages, or in a picture that crosses the room. */
export const JoinEffect = ({ effect, frame }: { effect?: Offer; frame?: string }) => (
  <View style={[styles.effect, effect?.type ? styles.scene : styles.strip]}>
    {effect && (
      <Image
        source={decorationPicture(effect.url)}
        aria-hidden
        style={[styles.picture, towardsTheEnd()]}
      />
    )}
    <View style={[styles.member, effect?.type && styles.pill]}>
      <OwnFace size={24} frame={frame} />
      <Text numberOfLines={1} style={[textStyles.small, styles.words]}>
        {`${within(Strings.angelRadioView_joinRoom, useUser()?.name ?? '')} ${Strings.angelRadioView_joinRoom}`}
      </Text>
    </View>
  </View>
);

/**
 * The sizes 302 by 33 and 302 by 170 agree with those that `OfferPicture` uses for a strip and a
 * scene.
 */
const { space, radius } = getTheme();
const styles = StyleSheet.create({
  effect: { width: 302, overflow: 'hidden', borderRadius: radius.s },
  strip: { height: 33, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.3)' },
  scene: { height: 170, justifyContent: 'flex-end', alignItems: 'flex-start' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  member: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingEnd: space.m },
  pill: { margin: space.s, borderRadius: radius.round, backgroundColor: '#1A39C8' },
  words: { flexShrink: 1, color: 'white', fontWeight: '700' },
});
