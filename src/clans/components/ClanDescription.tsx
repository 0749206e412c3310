/*
 * Shows a clan's description in a card below a heading, after `readable` has worked on it; an
 * undefined text counts as empty, so the card and its heading stay.
 */
import { StyleSheet, Text } from 'react-native';
import { readable } from '@/core/readable';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Card } from '@/ui/Card';
import { textStyles } from '@/ui/textStyles';

export const ClanDescription = ({ text = '' }: { text?: string }) => (
  <Card style={styles.card}>
    <Text role="heading" style={textStyles.strong}>
      {Strings.clanTabDesc}
    </Text>
    <Text style={textStyles.body}>{readable(text)}</Text>
  </Card>
);

const styles = StyleSheet.create({ card: { gap: getTheme().space.s } });
