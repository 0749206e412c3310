/*
 * Draws a member's name on one line, or a masked text that anonymous builds from an asterisk and
 * the name.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { anonymous } from '@/core/wording';
import type { User } from '@/models/User';
import { textStyles } from '@/ui/textStyles';

interface MemberNameProps {
  member: User;
  /** Shows only asterisks. */
  isMasked: boolean;
}

export const MemberName = ({ member: { name }, isMasked }: MemberNameProps) => (
  <Text numberOfLines={1} style={[textStyles.strong, styles.name, isMasked && styles.masked]}>
    {isMasked ? anonymous('*', name) : name}
  </Text>
);

/**
 * The masked style comes last in the array, so it adds to the strong text style and overrides its
 * colour.
 */
const styles = StyleSheet.create({
  name: { flexShrink: 1, maxWidth: '100%' },
  // Centres the stars, which are drawn high in a line.
  masked: { top: 4, letterSpacing: 3, color: getTheme().text.quiet },
});
