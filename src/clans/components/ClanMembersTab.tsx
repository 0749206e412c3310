/*
 * Reads both activity lists from the shared clan state and draws the one that the pills select,
 * one row for each member. Until the week's amount is known, a pending part stands in for the
 * list. The choice and the filter are worked out anew on each render.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { blocked, isBlocked } from '@/core/blocked';
import { Strings } from '@/i18n/Strings';
import { EmptyState } from '@/ui/EmptyState';
import { PendingPart } from '@/ui/PendingPart';
import { PillTabs } from '@/ui/PillTabs';
import { isPresident } from '../state/clanRules';
import { useClan } from '../state/ownClan';
import { ActiveMemberRow } from './ActiveMemberRow';
import type { ClanTabProps } from './OwnClan';

/** The members by activity, updated live: this week's, or all of it. */
export function ClanMembersTab({ navigator }: ClanTabProps) {
  // weekActivityAmount only tells whether the activity has arrived: undefined means waiting, while
  // 0 counts as loaded and leads to the list or its empty state.
  const { weekActivityList, allActivityList, weekActivityAmount } = useClan();
  // An index into the pills' titles: 0 is the week, 1 is all of it.
  const [period, setPeriod] = useState(0);
  // The result isn't needed. isBlocked below is a plain call, so this hook is what ties the
  // drawing to the block list.
  blocked.use();
  // Everybody gets the same list. The leader has to see who is there.
  const shown = (period === 0 ? weekActivityList : allActivityList).filter(
    ({ id }) => isPresident() || !isBlocked(id),
  );
  return (
    <View style={styles.tab}>
      <View>
        <PillTabs
          titles={[Strings.clanViewActivityWeek, Strings.clanViewActivityAll]}
          page={period}
          onChange={setPeriod}
        />
      </View>
      {weekActivityAmount === undefined ? (
        <PendingPart />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          {shown.length === 0 && (
            <EmptyState picture="img_match_cat" title={Strings.angelRadioView_emptyNow} />
          )}
          {shown.map(({ gender, activity, ...member }) => (
            <ActiveMemberRow
              key={member.id}
              member={{ ...member, gender: Boolean(gender) }}
              activity={activity}
              navigator={navigator}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 }, list: { flexGrow: 1 } });
