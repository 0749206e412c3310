/*
 * Turns a text with markup into spans and shows them on a card. A pressed link opens in the app's
 * own browser screen, on top of the current one, so the host's preparations stay below it.
 */
import { StyleSheet, Text } from 'react-native';
import { readMarkup } from '@/core/readMarkup';
import { getTheme } from '@/core/Theme';
import type { Navigator } from '@/platform/navigator/types';
import { Card } from '@/ui/Card';
import { textStyles } from '@/ui/textStyles';
import { Words } from '@/ui/Words';

/** The service's current message to hosts. */
export const StreamHint = ({ text, navigator }: { text: string; navigator: Navigator }) => (
  <Card style={styles.card}>
    <Text style={textStyles.small}>
      <Words
        spans={readMarkup(text)}
        onLink={(url) => navigator.push({ screen: 'views.BrowserView', passProps: { url } })}
      />
    </Text>
  </Card>
);

const styles = StyleSheet.create({ card: { borderRadius: getTheme().radius.l } });
