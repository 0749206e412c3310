import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/** A few words that point at the last buttons of the row below. */
export const HintBubble = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Tappable onPress={onPress} style={styles.hint}>
    <Text style={[textStyles.small, styles.text]}>{text}</Text>
    <View style={styles.tip} />
  </Tappable>
);

const { space, radius, olNight, touch } = getTheme();
const styles = StyleSheet.create({
  hint: {
    maxWidth: '80%',
    minHeight: touch,
    alignSelf: 'flex-end',
    justifyContent: 'center',
    marginEnd: space.xs,
    marginBottom: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: 'white',
  },
  text: { color: olNight },
  tip: {
    position: 'absolute',
    bottom: -4,
    end: 20,
    width: 10,
    height: 10,
    backgroundColor: 'white',
    transform: [{ rotate: '45deg' }],
  },
});
