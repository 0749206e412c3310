/*
 * Provides two stateless building blocks for the level pages: a card with a heading over any
 * content, and a line of text behind a check mark to be listed in such a card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';

/** A part of a page, with its title. */
export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card style={styles.section}>
    <Text role="heading" style={textStyles.title}>
      {title}
    </Text>
    {children}
  </Card>
);

/** One of the ways to a higher level. */
export const Way = ({ text }: { text: string }) => (
  <View style={styles.way}>
    <Icon name="icon_checkbox" size={20} color={olGreen} style={styles.mark} />
    <Text style={[textStyles.body, styles.text]}>{text}</Text>
  </View>
);

const { olGreen, space } = getTheme();
/**
 * `flex: 1` on the text makes a long line wrap beside its mark instead of running past the card's
 * edge.
 */
const styles = StyleSheet.create({
  section: { gap: space.m },
  way: { flexDirection: 'row', gap: space.s },
  mark: { marginTop: 2 },
  text: { flex: 1 },
});
