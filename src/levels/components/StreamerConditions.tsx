/*
 * Lists what a streamer has to fulfil for the next level, as checkboxes that can't be switched.
 * Each key in `conditions` looks up both the required number in `nextCondition` and the outcome in
 * `nextConditionStatus`. The outcome is taken as given; no numbers are compared here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { StreamerLevelInfo } from '@/models/StreamerLevelInfo';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';

/**
 * The texts are read once, when the module is loaded, so the strings must be loaded before it. `as
 * const` keeps the keys literal, which lets them index both records.
 */
const conditions = [
  { key: 'followers', text: Strings.streamerLevelPrivilegeFollower },
  { key: 'max_concurrent_user', text: Strings.streamerLevelPrivilegeConcurrentUser },
  { key: 'streamer_likes', text: Strings.streamerLevelPrivilegeLikes },
] as const;

/** The conditions for a streamer's next level, and the progress in each. */
export const StreamerConditions = ({
  info: { nextCondition, nextConditionStatus },
}: {
  info: StreamerLevelInfo;
}) => (
  <Card style={styles.conditions}>
    {conditions.map(({ key, text }) => {
      // Only an explicit `true` counts as met; a missing status or key leaves the box empty.
      const isMet = nextConditionStatus?.[key] === true;
      // `accessible` joins mark and text into one element for screen readers. A missing
      // requirement is written as 0.
      return (
        <View
          accessible
          key={key}
          role="checkbox"
          aria-checked={isMet}
          aria-disabled
          style={styles.condition}
        >
          <View style={[styles.mark, isMet && styles.met]}>
            {isMet && <Icon name="icon_check" size={12} color="black" />}
          </View>
          <Text style={[textStyles.body, styles.text]}>
            {Strings.formatString(text, commafy(nextCondition?.[key] ?? 0))}
          </Text>
        </View>
      );
    })}
  </Card>
);

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  conditions: { gap: space.s },
  condition: { flexDirection: 'row', gap: space.s },
  mark: {
    width: 18,
    height: 18,
    marginTop: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#FFFFFF',
    borderRadius: radius.round,
  },
  met: { borderColor: '#07BD0E', backgroundColor: '#07BD0E' },
  text: { flex: 1 },
});
