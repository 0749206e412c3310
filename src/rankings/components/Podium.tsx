/*
 * Draws the first three standings side by side, with the winner in the middle. The places are
 * walked in display order and each looks up its own standing, so the input must be sorted from the
 * first on. The columns are aligned at the bottom, and the taller step lifts the winner above the
 * other two.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { RankedFace } from './RankedFace';
import type { Standing } from './Standing';

/** The second and the third stand beside the first. */
const order = [2, 1, 3];

/** The first three, as many as there are. */
export const Podium = ({ first }: { first: readonly Standing[] }) => (
  <View style={styles.podium}>
    {order.map((place) => {
      // With two standings, place 3 looks up index 2 and finds nothing. Its column is drawn empty
      // all the same, which keeps the three widths equal and the winner in the middle.
      const standing = first[place - 1];
      return (
        <View key={place} style={styles.place}>
          {standing && <Winner standing={standing} place={place} />}
        </View>
      );
    })}
  </View>
);

/**
 * Shows only the amount, never the substitute that rows fall back to, so a winner without an
 * amount has just a name and badges.
 */
function Winner({ standing, place }: { standing: Standing; place: number }) {
  const { name, face, isOnAir, badges, amount, open } = standing;
  const isFirst = place === 1;
  return (
    <Tappable role="link" onPress={open} style={styles.winner}>
      <RankedFace source={face} size={isFirst ? 88 : 64} place={place} isOnAir={isOnAir} />
      <View style={[styles.step, isFirst && styles.highest]}>
        <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
          {name}
        </Text>
        <View style={styles.badges}>{badges}</View>
        {amount}
      </View>
    </Tappable>
  );
}

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  podium: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.s,
    paddingTop: space.xxl + space.s,
    paddingHorizontal: space.l,
    paddingBottom: space.m,
  },
  place: { flex: 1 },
  winner: { alignItems: 'center', gap: space.m },
  step: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 2,
    minHeight: 96,
    paddingVertical: space.m,
    paddingHorizontal: space.xs,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  highest: { minHeight: 124, backgroundColor: surface.high },
  name: { maxWidth: '100%', textAlign: 'center' },
  badges: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: space.xs,
  },
});
