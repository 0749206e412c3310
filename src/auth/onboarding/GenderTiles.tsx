/*
 * Draws the gender question as a row of picture tiles with a warning under them. Titles, pictures
 * and values come from `Steps.Gender`; the chosen value comes from the parent and a press returns
 * the tile's value to it. The chosen tile has a coloured ring, a full-strength picture and a blue
 * check mark, and the others are dimmed.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { GradientBorderButton } from '@/ui/GradientBorderButton';
import { Icon } from '@/ui/Icon';
import { centred, textStyles } from '@/ui/textStyles';
import { chosen } from './components/chosen';
import { Steps } from './state/Steps';

/**
 * Taken out when the module loads, before the styles below, which need
 * `showWarningText.marginTop`.
 */
const { showHorizontalList, showWarningText, navBarTitle } = Steps.Gender;

interface GenderTilesProps {
  /**
   * Missing means not answered yet. False is an answer like true, so test for undefined and not
   * for a falsy value; `ProfilePreview` draws true with the male icon and false with the female
   * one.
   */
  gender?: boolean;
  onChoose: (gender: boolean) => void;
}

export const GenderTiles = ({ gender, onChoose }: GenderTilesProps) => (
  <View>
    <View role="radiogroup" aria-label={navBarTitle} style={styles.tiles}>
      {showHorizontalList.list.map(({ title, image, value }) => {
        // Strict on purpose: with `gender` undefined no tile is marked, not even the one whose
        // value is false.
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
            <View style={styles.title}>
              <Text style={textStyles.title}>{title}</Text>
              <Icon name="icon_checkbox" size={20} color={isChosen ? olBlue : text.faint} />
            </View>
          </GradientBorderButton>
        );
      })}
    </View>
    <Text style={[textStyles.small, styles.warning]}>{showWarningText.title}</Text>
  </View>
);

const { olBlue, space, radius, text } = getTheme();
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: space.m },
  tile: { flex: 1, borderRadius: radius.xl },
  content: { alignItems: 'center', gap: space.m, paddingVertical: space.xl },
  picture: { width: 104, height: 104, borderRadius: radius.round },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  other: { opacity: 0.72 },
  warning: { marginTop: showWarningText.marginTop, ...centred },
});
