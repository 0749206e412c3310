import { LinearGradient } from 'expo-linear-gradient';
import { FlatList, Image, StyleSheet, Text } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { NightPicture } from './NightPicture';

interface PictureCard {
  key: string;
  picture?: string;
  title?: string;
  note?: string;
}

interface PictureGridProps {
  cards: readonly PictureCard[];
  /** Of a card's width. */
  height: number;
  onPress: (index: number) => void;
}

const FEWEST = 2;

/** Pictures in two columns. One alone makes no grid. */
export function PictureGrid({ cards, height, onPress }: PictureGridProps) {
  if (cards.length < FEWEST) return <NightPicture />;
  return (
    <FlatList
      data={cards}
      numColumns={2}
      keyExtractor={({ key }) => key}
      style={styles.list}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.rows}
      renderItem={({ item: { picture, title, note }, index }) => (
        <Tappable
          aria-label={title || note ? undefined : Strings.picture}
          onPress={() => onPress(index)}
          style={[styles.card, { height: WIDTH * height }]}
        >
          <Image source={{ uri: picture }} style={StyleSheet.absoluteFill} />
          {(title || note) && (
            <LinearGradient
              colors={['rgba(10,10,12,0)', 'rgba(10,10,12,0.88)']}
              style={styles.foot}
            >
              <Text numberOfLines={1} style={textStyles.strong}>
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
      )}
    />
  );
}

const { space, radius, surface } = getTheme();
const WIDTH = (ww - 2 * space.l - space.m) / 2;
const styles = StyleSheet.create({
  list: { flex: 1, marginBottom: space.m },
  rows: { gap: space.m, padding: space.l },
  row: { gap: space.m },
  card: {
    width: WIDTH,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  foot: { paddingTop: space.xl, paddingBottom: space.s, paddingHorizontal: space.m },
});
