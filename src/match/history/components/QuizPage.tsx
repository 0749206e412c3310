import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { NamedColors } from '@/ui/NamedColors';
import { textStyles } from '@/ui/textStyles';

interface QuizPageProps {
  text?: string;
  colour?: ColorValue;
  children?: ReactNode;
}

/** One step of the quiz: what it says, and what there is to do. */
export const QuizPage = ({ text, colour = NamedColors.LightGreen, children }: QuizPageProps) => (
  <View style={[styles.page, { backgroundColor: colour }]}>
    <Text role="status" style={[textStyles.large, styles.text]}>
      {text}
    </Text>
    {children}
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: space.xl, padding: space.xl },
  text: { textAlign: 'center' },
});
