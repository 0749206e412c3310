/*
 * Reports what a member did: joined, liked or followed. All three use LineText without isSpeech,
 * so the words follow the name after a space and not a colon. Likes and follows sit in a Bubble,
 * while a join has a wide strip that can carry a picture.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { decorationPicture } from '@/ui/images';
import { towardsTheEnd } from '@/ui/towardsTheEnd';
import { useRoom } from '../../room/useRoom';
import type { LineProps } from '../ChatLine';
import { Bubble, WIDEST } from './Bubble';
import { LineText } from './LineText';
import { liveFont } from './LiveFont';

/** Announces an arrival, for some members on an own picture. */
export function JoinRow({ line: { user } }: LineProps) {
  const knight = useRoom().knight.useDecorationOf(user?.id);
  // The knight's effect goes before the member's own. With neither, the strip stays without a
  // picture.
  const effect = decorationPicture(knight?.join_effect || user?.join_effect);
  // The picture comes first, so the text is drawn on top of it. The strip cuts off whatever
  // reaches past its round corners.
  return (
    <View style={styles.join}>
      {effect && <Image aria-hidden source={effect} style={[styles.effect, towardsTheEnd()]} />}
      <LineText sender={user}>{Strings.angelRadioView_joinRoom}</LineText>
    </View>
  );
}

export const LikesRow = ({ line: { user } }: LineProps) => (
  <Bubble>
    <LineText sender={user}>{Strings.angelRadioView_likeThisMessage}</LineText>
  </Bubble>
);

export function FollowedRow({ line: { user } }: LineProps) {
  // The space is part of the string, because JSX drops the line break before the icon.
  const words = `${Strings.angelRadioView_followStreamer} `;
  return (
    <Bubble>
      <LineText sender={user}>
        {words}
        <Icon name="icon_heart" size={liveFont().followIcon} color="rgb(255,100,167)" />
      </LineText>
    </Bubble>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  join: {
    width: WIDEST,
    overflow: 'hidden',
    paddingHorizontal: space.s,
    borderRadius: radius.s,
  },
  effect: {
    position: 'absolute',
    top: 0,
    start: 0,
    width: WIDEST,
    height: '100%',
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
});
