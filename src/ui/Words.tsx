import { StyleSheet, Text } from 'react-native';
import type { Span } from '@/core/readMarkup';
import { getTheme } from '@/core/Theme';

interface WordsProps {
  spans: readonly Span[];
  /** Without it links can't be pressed. */
  onLink?: (link: string) => void;
}

/** The formatted parts of a text, within a `Text`. */
export const Words = ({ spans, onLink }: WordsProps) =>
  spans.map(({ text, link, isStrong, isSlanted, isUnderlined }, place) => (
    <Text
      // biome-ignore lint/suspicious/noArrayIndexKey: a piece of the text is its place
      key={place}
      role={link && onLink ? 'link' : undefined}
      onPress={link && onLink ? () => onLink(link) : undefined}
      style={[
        isStrong && styles.strong,
        isSlanted && styles.slanted,
        isUnderlined && styles.underlined,
        link !== undefined && styles.link,
      ]}
    >
      {text}
    </Text>
  ));

const styles = StyleSheet.create({
  strong: { fontWeight: '700' },
  slanted: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  link: { color: getTheme().linkBlue },
});
