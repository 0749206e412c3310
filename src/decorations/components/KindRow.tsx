/*
 * Draws one kind of decoration as a list row, with small samples of what is worn at its end. The
 * row cuts the list and hands each offer to `Sample`, which picks a way of drawing by kind: a
 * patch of colour, a border, the member's own face or card, or else the offer's picture.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { BorderedBox } from '@/ui/BorderedBox';
import { Icon } from '@/ui/Icon';
import { decorationPicture } from '@/ui/images';
import { ListRow } from '@/ui/ListRow';
import type { Offer } from '../state/choosing';
import { type Kind, kindTitles } from '../state/kinds';
import { OwnCard } from './OwnCard';
import { OwnFace } from './OwnFace';

interface KindRowProps {
  kind: Kind;
  /** Those that the member wears. */
  worn: readonly Offer[];
  onPress: () => void;
}

/**
 * Samples beyond this number are left out without a sign: of five worn badges the first three are
 * seen.
 */
const MOST = 3;

export const KindRow = ({ kind, worn, onPress }: KindRowProps) => (
  <ListRow
    title={kindTitles[kind]}
    onPress={onPress}
    trailing={
      <View style={styles.end}>
        {worn.slice(0, MOST).map((offer) => (
          <Sample key={offer.id} kind={kind} offer={offer} />
        ))}
        <Icon name="icon_next" size={18} color={text.quiet} />
      </View>
    }
  />
);

/**
 * The kinds that need more than a picture return early. What is left falls through to the image,
 * in a square of 28 for badges and in 72 by 32 for the others, such as tags and stickers.
 */
function Sample({ kind, offer }: { kind: Kind; offer: Offer }) {
  if (kind === 'user_message_background')
    return <View style={[styles.colour, { backgroundColor: String(offer.color) }]} />;
  if (kind === 'user_message_border')
    return <BorderedBox border={{ color: offer.color }} style={styles.box} />;
  if (kind === 'streamer_avatar') return <OwnFace size={28} frame={offer.url} />;
  if (kind === 'frames') return <OwnCard size={36} frame={offer.url} />;
  const isSmall = kind === 'user_badge' || kind === 'streamer_badge';
  return (
    <Image
      source={decorationPicture(offer.url)}
      aria-hidden
      resizeMode="contain"
      style={isSmall ? styles.badge : styles.picture}
    />
  );
}

const { space, radius, text } = getTheme();
const styles = StyleSheet.create({
  end: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  colour: { width: 28, height: 28, borderRadius: radius.s },
  box: { width: 46, height: 26 },
  badge: { width: 28, height: 28 },
  picture: { width: 72, height: 32 },
});
