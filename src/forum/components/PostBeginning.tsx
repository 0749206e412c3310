import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { Span } from '@/core/readMarkup';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { LinedText } from '@/platform/linedText';
import { textStyles } from '@/ui/textStyles';
import { Words } from '@/ui/Words';
import { cutSpans, fittingLength, MOST_LINES } from '../state/cutText';

/** The first lines of a post, with "more" when it is longer. It measures only once: each text needs its own `key`. */
export function PostBeginning({ spans }: { spans: readonly Span[] }) {
  const [cut, setCut] = useState<{ length?: number }>();
  const shared = { numberOfLines: MOST_LINES, style: textStyles.body };
  if (!cut)
    return (
      <LinedText {...shared} onLines={(lines) => setCut({ length: fittingLength(lines) })}>
        <Words spans={spans} />
      </LinedText>
    );
  return (
    <Text {...shared}>
      <Words spans={cutSpans(spans, cut.length)} />
      {cut.length !== undefined && <Text style={styles.more}>{Strings.forumCard_readMore}</Text>}
    </Text>
  );
}

const styles = StyleSheet.create({ more: { color: getTheme().text.quiet } });
