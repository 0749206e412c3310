/*
 * Draws a decoration at the size of its kind, for the cards on which it is chosen. `OfferPicture`
 * handles the ground and the missing offer, and `Drawn` handles what the offer itself looks like.
 * Sizes come from two tables: `pictures` must name every kind, so a new kind doesn't compile
 * without an entry, while `tiles` names just those that get a ground.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { BorderedBox } from '@/ui/BorderedBox';
import { decorationPicture, ImageAssets } from '@/ui/images';
import type { Offer } from '../state/choosing';
import type { Kind } from '../state/kinds';
import { OwnCard } from './OwnCard';
import { OwnFace } from './OwnFace';

type Size = readonly [width: number, height: number];

/**
 * For `streamer_avatar` the entry sizes only the sign for none, as the face is drawn at a fixed
 * 96.
 */
const pictures: Record<Kind, Size> = {
  user_badge: [32, 32],
  streamer_badge: [32, 32],
  user_message_background: [32, 32],
  user_message_border: [68, 32],
  user_join: [302, 33],
  streamer_sticker: [120, 48],
  frames: [120, 120],
  streamer_avatar: [120, 120],
  tag: [72, 24],
  streamer_panel_background: [240, 60],
};
/** Small pictures stand on a ground of their own. */
const tiles: { [K in Kind]?: Size } = {
  user_badge: [56, 56],
  streamer_badge: [56, 56],
  tag: [88, 40],
};
const SCENE: Size = [302, 170];

const sized = ([width, height]: Size) => ({ width, height });

/** One decoration; frames are tried on the member's own face. Without an offer it is the sign for none. */
export function OfferPicture({ kind, offer }: { kind: Kind; offer?: Offer }) {
  // A badge of 32 in its tile of 56 has 12 free on each side. Without an offer a kind that has no
  // tile uses its picture's size, so `user_join` shows the sign on 302 by 33.
  const tile = tiles[kind];
  if (!offer)
    return (
      <View style={[styles.tile, sized(tile ?? pictures[kind])]}>
        <Image source={ImageAssets.icon_disallow} aria-hidden style={styles.none} />
      </View>
    );
  const picture = <Drawn kind={kind} offer={offer} />;
  return tile ? <View style={[styles.tile, sized(tile)]}>{picture}</View> : picture;
}

function Drawn({ kind, offer }: { kind: Kind; offer: Offer }) {
  // An offer with a `type` takes the scene's size in place of its kind's: a `user_join` grows from
  // 33 to 170 in height.
  const size = sized(offer.type ? SCENE : pictures[kind]);
  switch (kind) {
    case 'user_message_background':
      return <View style={[styles.colour, size, { backgroundColor: String(offer.color) }]} />;
    case 'user_message_border':
      // The box is given 2 less each way, 66 by 30 instead of 68 by 32.
      return (
        <BorderedBox border={offer} style={{ width: size.width - 2, height: size.height - 2 }} />
      );
    case 'streamer_avatar':
      return <OwnFace size={96} frame={offer.url} />;
    case 'frames':
      return <OwnCard size={size.width} frame={offer.url} />;
    default:
      return (
        <Image
          source={decorationPicture(offer.url)}
          aria-hidden
          resizeMode="contain"
          style={[styles.picture, size]}
        />
      );
  }
}

const { surface, radius } = getTheme();
const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: surface.fill,
  },
  none: { width: 24, height: 24 },
  colour: { borderRadius: radius.s },
  picture: { borderRadius: radius.s },
});
