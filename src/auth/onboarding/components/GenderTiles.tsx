/*
 * Draws the gender question as a row of picture tiles over a warning, with its content from
 * `Steps.Gender`. The parent owns the answer: it passes `gender` in and receives a tile's value
 * through `onChoose`. A component of the same name one folder up takes its steps from
 * `state/Steps` and adds a check mark, so a change here does not reach it.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { GradientBorderButton } from '@/ui/GradientBorderButton';
import { textStyles } from '@/ui/textStyles';
import { Steps } from '../Steps';
import { chosen } from './chosen';

/**
 * Needed while the module loads, since the styles at the end read `showWarningText.marginTop`.
 */
const { showHorizontalList, showWarningText, navBarTitle } = Steps.Gender;

interface GenderTilesProps {
  gender?: boolean;
  onChoose: (gender: boolean) => void;
}

export const GenderTiles = ({ gender, onChoose }: GenderTilesProps) => (
  <View>
    <View role="radiogroup" aria-label={navBarTitle} style={styles.tiles}>
      {showHorizontalList.list.map(({ title, image, value }) => {
        // Compares with the tile's value and does not test for truth, because false is one of the
        // answers. While `gender` is undefined, no tile is selected and each picture is dimmed.
        const isChosen = value === gender;
        return (
          <GradientBorderButton
            key={title}
            label={title}
            selected={isChosen}
            onPress={() => onChoose(value)}
            borderWidth={4}
            borderColors={isChosen ? chosen.ring : chosen.noRing}
            backgroundColors={isChosen ? chosen.ground : chosen.quietGround}
            style={styles.tile}
            innerStyle={styles.content}
          >
            <Image source={image} style={[styles.picture, !isChosen && styles.other]} />
            <Text style={textStyles.title}>{title}</Text>
          </GradientBorderButton>
        );
      })}
    </View>
    <Text style={[textStyles.small, styles.warning]}>{showWarningText.title}</Text>
  </View>
);

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: space.m },
  tile: { flex: 1, borderRadius: radius.xl },
  content: { alignItems: 'center', gap: space.m, paddingVertical: space.xl },
  picture: { width: 104, height: 104, borderRadius: radius.round },
  other: { opacity: 0.72 },
  warning: { marginTop: showWarningText.marginTop, textAlign: 'center' },
});
