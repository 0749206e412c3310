/*
 * Shows the games in a sheet that slides up: a lobby with all that are available, or the page of
 * one. Choosing a game, or opening the sheet for a single one, calls start from useGame. Its
 * running then holds the game at once and the url later, and the frame, the title and the buttons
 * follow from that. useChampions gives the day's leaders to the lobby and the title alike.
 */
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { type Game, gameId, getAvailableGames } from '@/core/config/games';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import type { Id } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { LiveGamePanelBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { ImageAssets } from '@/ui/images';
import { BarButton } from '@/ui/navbar/BarButton';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import { textStyles } from '@/ui/textStyles';
import { GameFrame } from './components/GameFrame';
import { GameTitle } from './components/GameTitle';
import { GameLobby } from './GameLobby';
import { HEIGHT } from './panelHeight';
import { useChampions } from './state/useChampions';
import { useGame } from './state/useGame';

interface GamePanelProps {
  /** Opens for this one alone; without one that has an id there are all to choose from. */
  game?: Game;
  /** The live room in which they are played. */
  roomHistoryId?: Id;
  navigator: Navigator;
  report: (button: string) => void;
  close: () => void;
}

/** The games, and the one that is being played. */
export function GamePanel({ game, roomHistoryId, navigator, report, close }: GamePanelProps) {
  const only = game && gameId(game) !== undefined ? game : undefined;
  const games = getAvailableGames();
  const champions = useChampions(only ? [only] : games, navigator);
  // With a single game a failed start closes the whole sheet, for no lobby lies behind it.
  // Otherwise onFail is undefined, and the leave() within useGame is enough to bring the lobby
  // back.
  const { running, start, leave } = useGame(roomHistoryId, only && close);
  // An effect event reads the current values without being a dependency, so the effect below runs
  // at mount alone. A game prop that changes later starts nothing.
  const begin = useEffectEvent(() => {
    if (only) void start(only);
  });
  useEffect(() => {
    begin();
    // In the background, since the sheet has gone.
    return () => quietly(refreshUserCoin);
  }, []);

  function play(chosen: Game) {
    report(`${LiveGamePanelBtn.ClickGame}_${gameId(chosen)}`);
    void start(chosen);
  }
  // leave() also clears the game that useGame waits for, so a url that arrives afterwards is
  // dropped.
  function back() {
    report(LiveGamePanelBtn.BackToGameLobby);
    leave();
    champions.load();
  }
  function buyCans() {
    report(LiveGamePanelBtn.OpenPurchaseView);
    new PurchaseController(navigator).showCoin();
  }
  // Has to stay below the hooks: React needs them to run in the same order at each render.
  if (!only && games.length === 0) return null;
  // A single game makes this false even before running is set, so the first render shows the
  // pending frame and not the lobby.
  const isLobby = !running && !only;
  const isInRoom = roomHistoryId !== undefined;
  // The title's key changes when the url arrives. That mounts the title anew, so its hint gets its
  // full time once the page is there.
  return (
    <SlideUpSheet
      close={close}
      mask={!isInRoom}
      start={
        running &&
        !only && (
          <BarButton label={Strings.angelRadioView_panelTitle} onPress={back}>
            <Image source={ImageAssets.icon_home} style={styles.sign} />
          </BarButton>
        )
      }
      end={
        !isLobby && (
          <BarButton label={Strings.getderPurchaseDialog_title} onPress={buyCans}>
            <Image source={ImageAssets.icon_graphic_can} style={styles.sign} />
          </BarButton>
        )
      }
      titleComponent={
        <GameTitle key={running?.url} game={running?.game ?? only} champions={champions} />
      }
    >
      {isLobby ? (
        // In a room the conversation stands above the panel, whatever that shows.
        <View style={isInRoom && styles.asHigh}>
          <GameLobby games={games} play={play} champions={champions} />
          {!isInRoom && (
            <Text style={[textStyles.small, styles.tip]}>{Strings.gamePanel_bottom_text}</Text>
          )}
        </View>
      ) : (
        <GameFrame
          url={running?.url}
          title={running?.game.name ?? ''}
          isLarge={running?.game.is_full_screen}
        />
      )}
    </SlideUpSheet>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  sign: { width: 24, height: 24 },
  asHigh: { minHeight: HEIGHT },
  tip: { textAlign: 'center', marginTop: space.m },
});
