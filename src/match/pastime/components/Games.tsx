/*
 * Stacks a heading, an ad and the game lobby for the time of the search. The ad goes without its
 * night picture here, because the games already fill the area, and a chosen game is opened through
 * `openGamePanel`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getAvailableGames } from '@/core/config/games';
import { getTheme } from '@/core/Theme';
import { GameLobby } from '@/games/GameLobby';
import { openGamePanel } from '@/games/openGamePanel';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';
import { AdLineup } from './AdLineup';

/** Small games during the search. */
export const Games = () => (
  <View style={styles.games}>
    <Text role="heading" style={[textStyles.title, styles.text]}>
      {Strings.matchGame}
    </Text>
    <AdLineup hasPicture={false} />
    <GameLobby games={getAvailableGames()} play={openGamePanel} />
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  games: { gap: space.xl, paddingHorizontal: space.l },
  text: { textAlign: 'center' },
});
