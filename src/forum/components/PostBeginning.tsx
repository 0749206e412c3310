import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { LinedText } from '@/platform/linedText';
import { textStyles } from '@/ui/textStyles';
import { cutSpans, fittingLength, MOST_LINES } from '../state/cutText';
import type { Span } from '../state/readMarkup';
import { Words } from './Words';

/** The first lines of a post, and a word that there is more. Another text is another component: it needs its `key`. */
export function PostBeginning({ spans }: { spans: readonly Span[] }) {
  const { fontScale } = useWindowDimensions();
  const [length, setLength] = useState<number>();
  if (length !== undefined)
    return (
      <Text numberOfLines={MOST_LINES} style={textStyles.body}>
        <Words spans={cutSpans(spans, length)} />
        <Text style={styles.more}>{Strings.forumCard_readMore}</Text>
      </Text>
    );
  const maxHeight = MOST_LINES * LINE * fontScale;
  return (
    <View style={[styles.frame, { maxHeight }]}>
      <LinedText onLines={(lines) => setLength(fittingLength(lines))} style={textStyles.body}>
        <Words spans={spans} />
      </LinedText>
    </View>
  );
}

const LINE = textStyles.body.lineHeight;
const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  more: { color: getTheme().text.quiet },
});
