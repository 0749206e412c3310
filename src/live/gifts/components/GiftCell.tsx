/*
 * Shows one gift as a cell to press, with its picture, name, price, likes and marks. Everything
 * that depends on time arrives ready in `words`, while the price is worked out here, for the eye
 * and for the screen reader alike. The cell keeps no state of its own and gives nothing itself: a
 * press goes to the parent, and only once the files are here and the gift isn't sold out.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { CansLabel } from '@/ui/CansLabel';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useFilesHere } from '../../files/localFiles';
import { filesToWaitFor, type RoomGift } from '../giftRules';
import type { GiftWords } from '../state/giftWords';
import { GiftProgressBar } from './GiftProgressBar';

interface GiftCellProps {
  gift: RoomGift;
  words: GiftWords;
  /**
   * Blocks the press and lays a dark layer with a stamp over the whole cell.
   */
  isSoldOut?: boolean;
  /** The gift plays on the stage, so its files must be loaded. */
  isPlayed?: boolean;
  onPress: () => void;
}

/** One gift with its price and likes. A press gives it. */
export function GiftCell({ gift, words, isSoldOut, isPlayed, onPress }: GiftCellProps) {
  // A gift that isn't played gets an empty list, as it has no files to wait for. The hook is still
  // called, because hooks must run in the same order on every render.
  const isHere = useFilesHere(isPlayed ? filesToWaitFor(gift) : []);
  const { name, mark, likes, times, timesLeft, countdown } = words;
  const { image, already_give = 0, threshold = 0, level } = gift;
  // Level 0 counts as a level too. Only a gift without the field has no progress bar.
  const isLevelled = level !== undefined;
  // With 30 given of 50 the bar stands at 0.6 and reads "30/50"; with 50 of 50 it is full and
  // shows the text for the maximum. A threshold of 0 counts as reached, and the bar then gets 1
  // directly to avoid a division by zero. Without a level this value has no effect.
  const isMax = already_give >= threshold;
  return (
    <Tappable
      aria-label={[name, priceOf(gift), timesLeft, countdown, times && `x${times}`, likes, mark]
        .filter(Boolean)
        .join(' ')}
      disabled={!isHere || isSoldOut}
      onPress={onPress}
      style={[styles.cell, isLevelled && styles.levelled, !isHere && styles.coming]}
    >
      <View>
        <Image source={{ uri: image, cache: 'force-cache' }} style={styles.picture} />
        {timesLeft && <Text style={[styles.pill, styles.window]}>{timesLeft}</Text>}
        {countdown && <Text style={styles.pill}>{countdown}</Text>}
      </View>
      <Text numberOfLines={1} style={[textStyles.caption, styles.name]}>
        {isHere ? name : Strings.giftDownloading}
      </Text>
      {isLevelled && (
        <GiftProgressBar
          share={threshold > 0 ? already_give / threshold : 1}
          nearAt={1}
          colors={['#FF5491', '#FF5E3B']}
          text={isMax ? Strings.liveGiftPanel_upgradeGiftsMax : `${already_give}/${threshold}`}
        />
      )}
      <Price gift={gift} />
      {likes && (
        <View style={styles.row}>
          {times && <Text style={styles.times}>x{times}</Text>}
          <Image source={ImageAssets.img_icon_like} style={styles.heart} />
          <Text numberOfLines={1} style={[textStyles.caption, Boolean(times) && styles.more]}>
            {likes}
          </Text>
        </View>
      )}
      {mark && <Text style={[styles.mark, isLevelled && isMax && styles.highest]}>{mark}</Text>}
      {isSoldOut && (
        <View style={styles.soldOut}>
          <Image source={ImageAssets.img_gift_soldout} style={styles.stamp} />
        </View>
      )}
    </Tappable>
  );
}

/** The current price as text. */
function priceOf(gift: RoomGift): string {
  // `amount` falls back to `count`, and then to 1. A free gift with a count of 3 and no amount
  // therefore ends in " x3", while a single one shows no number.
  const { is_free, isPersonalPresent, count, amount = count ?? 1, pearl, coin = 0 } = gift;
  // A price in pearls goes first. If it is 0 or missing, the price in coins is used, and that is 0
  // when it is missing too.
  if (!is_free && !isPersonalPresent) return commafy(pearl || coin);
  return `${Strings.liveGiftPanel_free}${amount > 1 ? ` x${amount}` : ''}`;
}

/**
 * Chooses the look for the text from `priceOf`. Its conditions mirror the ones there, so change
 * both together, or the pearl icon could stand beside a price in coins.
 */
function Price({ gift }: { gift: RoomGift }) {
  const price = priceOf(gift);
  if (gift.is_free || gift.isPersonalPresent) return <Text style={styles.free}>{price}</Text>;
  if (!gift.pearl) return <CansLabel cans={price} size={12} color={gold} />;
  return (
    <View style={styles.row}>
      <Image source={ImageAssets.icon_pearl} style={styles.pearl} />
      <Text style={[textStyles.caption, styles.price]}>{price}</Text>
    </View>
  );
}

const gold = '#FFD98A';
const { solid, radius, space, surface, text } = getTheme();
/**
 * The base of four labels: the countdown, the multiplier, the free price and the mark. Each
 * spreads it first and then overrides what differs. `as const` keeps the literal types that the
 * style properties ask for.
 */
const pill = {
  ...textStyles.caption,
  overflow: 'hidden',
  paddingHorizontal: 6,
  borderRadius: radius.round,
  fontWeight: '700',
  color: 'white',
} as const;
/**
 * The labels on the picture, the mark and the sold-out layer are positioned absolutely, so their
 * coming and going doesn't move the rest of the cell.
 */
const styles = StyleSheet.create({
  cell: {
    flex: 1,
    minHeight: 104,
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: space.xs,
    // Room for the mark above the picture.
    paddingTop: space.l,
    paddingBottom: space.xs,
    borderRadius: radius.m,
  },
  levelled: { backgroundColor: surface.fill },
  coming: { opacity: 0.4 },
  picture: { width: 52, height: 52 },
  pill: {
    ...pill,
    position: 'absolute',
    bottom: -4,
    alignSelf: 'center',
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  window: { borderWidth: 1, borderColor: '#7B39FB' },
  name: { marginTop: 2, textAlign: 'center', color: text.normal },
  row: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  price: { fontWeight: '700', color: 'white' },
  pearl: { width: 13, height: 13 },
  heart: { width: 12, height: 12 },
  times: { ...pill, backgroundColor: solid.violet },
  more: { color: '#C09FFF' },
  free: { ...pill, backgroundColor: solid.blue },
  mark: {
    ...pill,
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    // On narrow phones it uses the gap between two gifts.
    marginHorizontal: -space.xs,
    borderRadius: radius.s,
    backgroundColor: '#55515C',
  },
  highest: { backgroundColor: solid.red },
  soldOut: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  stamp: { width: 64, height: 64 },
});
