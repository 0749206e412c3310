import { StyleSheet, Text, View } from 'react-native';
import type { LinedTextProps } from './types';

/** A text that reports its line breaks. Phones report only drawn lines, so a hidden copy draws the whole text. */
export const LinedText = ({ onLines, numberOfLines, ...props }: LinedTextProps) => (
  <View>
    <Text {...props} numberOfLines={numberOfLines} />
    <View aria-hidden style={styles.unseen}>
      <Text
        {...props}
        onTextLayout={({ nativeEvent }) => onLines(nativeEvent.lines.map(({ text }) => text))}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  unseen: {
    position: 'absolute',
    start: 0,
    end: 0,
    // Phones don't lay out text without room.
    height: 20_000,
    opacity: 0,
    pointerEvents: 'none',
  },
});
