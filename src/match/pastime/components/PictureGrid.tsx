/*
 * Lays out pressable picture cards in two columns and reports a press by the card's index. Heights
 * are flexible: a card starts at the caller's least height and may stretch up to a fixed limit, so
 * that a short list fills the area and a long one scrolls.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { NightPicture } from './NightPicture';

interface PictureCard {
  key: string;
  picture?: string;
  /**
   * With neither title nor note the card has no shaded foot, and screen readers get a general
   * label instead.
   */
  title?: string;
  note?: string;
}

interface PictureGridProps {
  cards: readonly PictureCard[];
  /** The least height, as a share of a card's width: few cards grow to fill the space. */
  height: number;
  /**
   * Gets the position in `cards`, so a caller must build the cards in the order of its own list.
   */
  onPress: (index: number) => void;
}

const FEWEST = 2;
/** As a share of a card's width. */
const HIGHEST = 1.8;

/** Pictures in two columns, from two pictures on. */
export function PictureGrid({ cards, height, onPress }: PictureGridProps) {
  // This also covers the time of loading, when the list is still empty.
  if (cards.length < FEWEST) return <NightPicture />;
  return (
    <ScrollView style={styles.list} contentContainerStyle={styles.cards}>
      {cards.map(({ key, picture, title, note }, index) => (
        <Tappable
          key={key}
          aria-label={title || note ? undefined : Strings.picture}
          onPress={() => onPress(index)}
          style={[styles.card, { minHeight: WIDTH * height }]}
        >
          <Image source={{ uri: picture }} style={StyleSheet.absoluteFill} />
          {(title || note) && (
            <LinearGradient
              colors={['rgba(10,10,12,0)', 'rgba(10,10,12,0.88)']}
              style={styles.foot}
            >
              <Text numberOfLines={2} style={textStyles.strong}>
                {title}
              </Text>
              {note && (
                <Text numberOfLines={1} style={textStyles.caption}>
                  {note}
                </Text>
              )}
            </LinearGradient>
          )}
        </Tappable>
      ))}
    </ScrollView>
  );
}

const { space, radius, surface } = getTheme();
/**
 * Takes the padding on both sides and the one gap off the screen's width. If `l` were 16 and `m`
 * 12, a width of 375 would give (375 - 32 - 12) / 2 = 165.5.
 */
const WIDTH = (ww - 2 * space.l - space.m) / 2;
const styles = StyleSheet.create({
  list: { flex: 1, marginBottom: space.m },
  cards: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'stretch',
    gap: space.m,
    padding: space.l,
  },
  card: {
    width: WIDTH,
    maxHeight: WIDTH * HIGHEST,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  foot: { paddingTop: space.xl, paddingBottom: space.s, paddingHorizontal: space.m },
});
