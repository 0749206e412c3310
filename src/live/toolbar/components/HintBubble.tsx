import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface HintBubbleProps {
  text: string;
  /** It points at the first buttons, and not at the last ones. */
  isAtStart?: boolean;
  onPress?: () => void;
}

/** A few words that point at the row below. */
export const HintBubble = ({ text, isAtStart, onPress }: HintBubbleProps) => (
  <Tappable onPress={onPress} style={[styles.hint, isAtStart && styles.first]}>
    <Text style={[textStyles.small, styles.text]}>{text}</Text>
    <View style={[styles.tip, isAtStart && styles.firstTip]} />
  </Tappable>
);

const { space, radius, surface, text: colours, touch } = getTheme();
const styles = StyleSheet.create({
  hint: {
    maxWidth: '80%',
    minHeight: touch,
    alignSelf: 'flex-end',
    justifyContent: 'center',
    marginHorizontal: space.xs,
    marginBottom: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: surface.high,
  },
  first: { alignSelf: 'flex-start' },
  text: { color: colours.strong },
  tip: {
    position: 'absolute',
    bottom: -4,
    end: 20,
    width: 10,
    height: 10,
    backgroundColor: surface.high,
    transform: [{ rotate: '45deg' }],
  },
  // Below stands the second button.
  firstTip: { end: undefined, start: 64 },
});
