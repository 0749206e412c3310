/*
 * Fills the head of the games' sheet with one of three things: a hint about cans, a plain heading,
 * or a button with the leader's face and score. The hint comes first and gives way after HINT_MS
 * or as soon as the member has enough. The standings come from the champions passed in, so the
 * heading stands until they are loaded.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { Game } from '@/core/config/games';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { StatusText } from '@/platform/spoken';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { Champions } from '../state/useChampions';
import { Champion } from './Champion';

interface GameTitleProps {
  /** The open game. */
  game?: Game;
  champions: Champions;
}

/** The cans that a round needs. */
const ENOUGH = 10;
const HINT_MS = 5000;

/** Says who leads in the game, and first what the member needs for it. */
export function GameTitle({ game, champions }: GameTitleProps) {
  // Never returns to true within one mount; GamePanel gives a new key to show the hint again.
  const [isNew, setNew] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setNew(false), HINT_MS);
    return () => clearTimeout(timer);
  }, []);
  // A member not yet known counts as one with no cans.
  const { coin = 0 } = useUser() ?? {};
  const champion = game && champions.of(game)?.first_place;
  // With 9 cans the hint shows, with 10 it doesn't. Without an open game there is none.
  if (game && isNew && coin < ENOUGH)
    return (
      <StatusText style={[textStyles.small, styles.hint]}>{Strings.toolTipBuyCoin}</StatusText>
    );
  if (!game || !champion)
    return (
      <Text role="heading" numberOfLines={1} style={[textStyles.title, styles.title]}>
        {game?.name ?? Strings.angelRadioView_panelTitle}
      </Text>
    );
  // A free first place is still an object, so it gets here too: it shows the default face and a
  // score of 0 if none is given.
  return (
    <Tappable
      aria-label={`${game.name}: ${champion.name ?? Strings.gameChampion_noWinner}`}
      onPress={() => champions.show(game)}
      style={styles.tag}
    >
      <Champion champion={champion} size={22} />
      <Text style={textStyles.strong}>{commafy(champion.score ?? 0)}</Text>
    </Tappable>
  );
}

const { space, radius, touch, surface } = getTheme();
const styles = StyleSheet.create({
  // Two buttons stand at the end.
  title: { maxWidth: '80%', textAlign: 'center' },
  tag: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touch },
  hint: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.round,
    backgroundColor: 'white',
    color: surface.ground,
    fontWeight: '600',
  },
});
