/*
 * Joins the titles of a member's interests with commas into one centred text, and renders nothing
 * when the list is missing or empty.
 */
import { StyleSheet, Text } from 'react-native';
import type { User } from '@/models/User';
import { textStyles } from '../../textStyles';

/** A member's interests, on two lines at most. */
export function Interests({ user }: { user: User }) {
  const titles = user.interests?.map(({ title }) => title) ?? [];
  if (!titles.length) return null;
  return (
    <Text numberOfLines={2} style={[textStyles.body, styles.text]}>
      {titles.join(', ')}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
