import { StyleSheet, Text, View } from 'react-native';
import type { LinedTextProps } from './types';

/** A text that tells where its lines end. A phone tells only of lines that are drawn, so the whole text is, unseen. */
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
    // No phone lays out what has no room.
    height: 20_000,
    opacity: 0,
    pointerEvents: 'none',
  },
});
