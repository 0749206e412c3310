/*
 * Combines a partner's data with the signed-in member's own settings, which decide what is left
 * out and whether a nickname replaces the name.
 */
import { StyleSheet, Text } from 'react-native';
import { useUser } from '@/core/useUser';
import type { User } from '@/models/User';
import { textStyles } from '../../textStyles';
import { Content } from './Content';
import { Interests } from './Interests';

/** The visible facts about a partner before the call. */
export function MatcherCard({ user }: { user?: User }) {
  const me = useUser();
  // Without a member or a configuration all four are undefined, so nothing is hidden.
  const { hide_name, hide_age, hide_distance, hide_intro } = me?.hideMatcherConfig ?? {};
  const name = me?.enableMatchRandomNickname ? user?.randomNickname : user?.name;
  // A hidden or missing fact is false, undefined or empty and is filtered out before joining:
  // "Female" and "24" give "Female, 24", with no stray comma.
  const facts = [
    user?.genderDisplay(),
    !hide_age && user?.ageDisplay().trim(),
    !hide_distance && user?.distanceDisplay(),
  ];
  return (
    <Content style={styles.card}>
      {!hide_name && (
        <Text numberOfLines={1} style={[textStyles.large, styles.centred]}>
          {name}
        </Text>
      )}
      <Text style={[textStyles.small, styles.facts]}>{facts.filter(Boolean).join(', ')}</Text>
      {!hide_intro && user && <Interests user={user} />}
    </Content>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, paddingTop: 24 },
  centred: { textAlign: 'center' },
  facts: { textAlign: 'center', fontWeight: '700' },
});
