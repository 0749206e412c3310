/*
 * Lays out the games as a grid of icons with names and reports the chosen one through a callback.
 * If champions are given, a tag above each icon shows who leads, and pressing it opens that game's
 * champions instead of the game. The component keeps no state of its own.
 */
import { Image, ImageBackground, StyleSheet, Text, View } from 'react-native';
import { type Game, gameId } from '@/core/config/games';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { Champion } from './components/Champion';
import type { Champions } from './state/useChampions';

interface GameLobbyProps {
  games: readonly Game[];
  /**
   * Receives the whole game, not its id.
   */
  play: (game: Game) => void;
  /** Who leads stands above each game. */
  champions?: Champions;
}

/** The games to choose from, three in a row. */
export const GameLobby = ({ games, play, champions }: GameLobbyProps) => (
  <View style={styles.grid}>
    {games.map((game) => (
      <View key={gameId(game)} style={styles.game}>
        {champions && <WinnerTag game={game} champions={champions} />}
        <Tappable aria-label={game.name} onPress={() => play(game)} style={styles.way}>
          <Image source={{ uri: game.icon }} style={styles.icon} />
          <Text numberOfLines={1} style={[textStyles.caption, styles.name]}>
            {game.name}
          </Text>
        </Tappable>
      </View>
    ))}
  </View>
);

/**
 * A game without a first place still gets an empty box in the tag's style. It takes up the same
 * height, so icons in one row stay level. A winner without a name is read out with the text for no
 * winner.
 */
function WinnerTag({ game, champions }: { game: Game; champions: Champions }) {
  const champion = champions.of(game)?.first_place;
  if (!champion) return <View style={styles.tag} />;
  return (
    <Tappable
      aria-label={`${game.name}: ${champion.name ?? Strings.gameChampion_noWinner}`}
      onPress={() => champions.show(game)}
      style={styles.tag}
    >
      <ImageBackground source={ImageAssets.img_gameitem_bg} style={styles.ground}>
        <Champion champion={champion} size={18} />
      </ImageBackground>
    </Tappable>
  );
}

/**
 * A third of the width left after the fixed deduction: at a window width of 416 that is (416 -
 * 116) / 3 = 100. The grid is exactly three sides and two gaps wide, so a fourth game wraps. The
 * width is read once at load.
 */
const SIDE = (ww - 116) / 3;
const { space, radius, touch, text } = getTheme();
const styles = StyleSheet.create({
  grid: {
    alignSelf: 'center',
    width: 3 * SIDE + 2 * space.xl,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space.xl,
    rowGap: space.l,
  },
  game: { width: SIDE },
  way: { alignItems: 'center', gap: space.s, minHeight: touch },
  icon: { width: SIDE, height: SIDE, borderRadius: radius.l },
  name: { maxWidth: '100%', color: text.strong, textAlign: 'center' },
  tag: { height: touch, alignItems: 'center', justifyContent: 'flex-end' },
  ground: {
    width: 60,
    height: 26,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
  },
});
