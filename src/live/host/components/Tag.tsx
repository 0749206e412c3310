import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { sideways } from '@/ui/sideways';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { SHADE } from '../shade';

interface TagProps {
  icon: GlyphName;
  color?: string;
  text: string;
  /** What the figure is, for those who don't see the sign. */
  label?: string;
  onPress: () => void;
}

/** A few words about the room that lead to more. */
export const Tag = ({ icon, color = 'white', text: words, label, onPress }: TagProps) => (
  <Tappable
    aria-label={label && `${label} ${words}`}
    onPress={onPress}
    style={[sideways.part, styles.place]}
  >
    <View style={styles.tag}>
      <Icon name={icon} size={12} color={color} />
      <Text style={[textStyles.caption, styles.words]}>{words}</Text>
    </View>
  </Tappable>
);

const { space, radius, text, touch } = getTheme();
const styles = StyleSheet.create({
  place: { height: touch, justifyContent: 'center' },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: 4,
    borderRadius: radius.round,
    backgroundColor: SHADE,
  },
  words: { color: text.normal },
});
