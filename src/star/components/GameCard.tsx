/*
 * Draws the entry to the games as a `FaceCard`, like the hosts' cards it stands among, with a
 * fixed background and an icon in place of a face. A press hands `game` to the panel.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Game } from '@/core/config/games';
import { openGamePanel } from '@/games/openGamePanel';
import { Strings } from '@/i18n/Strings';
import { FaceCard } from '@/ui/FaceCard';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

/** Opens the games from the live rooms. */
export const GameCard = ({ game }: { game?: Game }) => (
  <FaceCard
    source={ImageAssets.discover_gameLobby_background}
    frame={
      <View style={styles.sign}>
        <Image source={ImageAssets.discover_gameLobby_icon} />
      </View>
    }
    onPress={() => openGamePanel(game)}
  >
    <Text style={textStyles.strong}>{Strings.likeTabs_game}</Text>
  </FaceCard>
);

/**
 * Covers the whole card, so the icon is centred at any size.
 */
const styles = StyleSheet.create({
  sign: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
