/*
 * Frames a group of figures in a card, with a heading above and an optional hint below. The
 * figures come in as children, so callers can stack several rows, each set apart by the card's
 * gap.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Card } from '@/ui/Card';
import { textStyles } from '@/ui/textStyles';

interface FigureCardProps {
  title: string;
  /** Explains the figures. */
  hint?: string;
  children: ReactNode;
}

export const FigureCard = ({ title, hint, children }: FigureCardProps) => (
  <Card style={styles.card}>
    <Text role="heading" style={textStyles.title}>
      {title}
    </Text>
    {children}
    {hint && <Text style={textStyles.caption}>{hint}</Text>}
  </Card>
);

const styles = StyleSheet.create({ card: { gap: getTheme().space.l } });
