/*
 * Fills the screen with a coloured ground and centres a status text above whatever controls the
 * caller passes in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { underWhite } from '@/core/contrast';
import { getTheme } from '@/core/Theme';
import { StatusText } from '@/platform/spoken';
import { NamedColors } from '@/ui/NamedColors';
import { textStyles } from '@/ui/textStyles';

interface QuizPageProps {
  text?: string;
  /**
   * Goes through underWhite before it becomes the ground, so the colour on screen may differ from
   * the one given. Light green applies if none is given.
   */
  colour?: string;
  children?: ReactNode;
}

/** One step of the quiz: its text and its controls. */
export const QuizPage = ({ text, colour = NamedColors.LightGreen, children }: QuizPageProps) => (
  <View style={[styles.page, { backgroundColor: underWhite(colour) }]}>
    <StatusText style={[textStyles.large, styles.text]}>{text}</StatusText>
    {children}
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: space.xl, padding: space.xl },
  text: { textAlign: 'center' },
});
