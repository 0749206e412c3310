/*
 * Shows a sideways row that begins with the likers tile and goes on with one tile for each match.
 * The rows come from the shared matches list, which is started on mount and asked for more as
 * scrolling nears the end. Tapping a match opens its chat, while an empty list gets a tile that
 * explains itself in a dialog.
 */
import { useEffect } from 'react';
import { type NativeScrollEvent, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { faceOf } from '@/ui/faceOf';
import { SidewaysScroll } from '@/ui/SidewaysScroll';
import { textStyles } from '@/ui/textStyles';
import { matches } from '../state/lists';
import { openChat } from '../state/visit';
import { LikersTile } from './LikersTile';
import { FACE, Sign, Tile } from './Tile';

/**
 * How much unscrolled content, in layout units, may remain before more matches are asked for.
 */
const NEAR = 200;

function isNearEnd({ contentOffset: { x }, contentSize, layoutMeasurement }: NativeScrollEvent) {
  // From left to right, content 1000 wide in a view of 400 at x = 450 leaves 150, which is under
  // 200 and so counts as near. From right to left, x itself is taken as what remains.
  const left = isRightToLeft() ? x : contentSize.width - layoutMeasurement.width - x;
  return left < NEAR;
}

/** Who likes the member, and those with whom it is mutual. */
export function MatchRecord({ navigator }: { navigator: Navigator }) {
  // The tile for an empty record waits for 'ready', so that a list still loading is not taken for
  // an empty one.
  const { rows, status } = matches.use();
  const { once } = useOneAtATime();
  useEffect(() => void matches.start(), []);

  async function explain() {
    const { dialogTemplates_topPicksNoMatchTitle: title } = Strings;
    (await catalog()).TopPicksNoLikeDialog(navigator, title);
  }
  return (
    <View style={styles.record}>
      <Text role="heading" style={[textStyles.strong, styles.title]}>
        {Strings.topPicksView_myMatch}
      </Text>
      <SidewaysScroll
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => {
          // Runs on every reported scroll event near the end, so matches.more() has to bear
          // repeated calls.
          if (isNearEnd(nativeEvent)) void matches.more();
        }}
        contentContainerStyle={styles.tiles}
      >
        <LikersTile navigator={navigator} />
        {rows.map((match) => (
          <Tile
            key={match.id}
            name={match.name ?? ''}
            isOnline={match.online}
            onPress={() => void once(() => openChat(match, navigator))}
          >
            <Avatar size={FACE} source={faceOf(match)} online={match.online} />
          </Tile>
        ))}
        {status === 'ready' && rows.length === 0 && (
          <Tile name={Strings.topPicksView_noHistory} onPress={() => void explain()}>
            <Sign />
          </Tile>
        )}
      </SidewaysScroll>
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  record: { gap: space.m, paddingVertical: space.l },
  title: { paddingHorizontal: space.l },
  tiles: { gap: space.s, paddingHorizontal: space.l },
});
