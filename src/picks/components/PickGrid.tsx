/*
 * Lays a paged list of members out in lines of two. The picks and the likers lists are each
 * wrapped once into a list of lines, and the caller chooses between them by name. PagedListView
 * then draws the lines, along with the head, the empty state and the skeleton.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PagedList } from '@/core/createPagedList';
import { regrouped, type ShownList } from '@/core/regrouped';
import { getTheme, ww } from '@/core/Theme';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { FaceCardSkeleton } from '@/ui/FaceCard';
import { PagedListView } from '@/ui/PagedListView';
import { likers, picks } from '../state/lists';
import { PickCard, RATIO } from './PickCard';

interface Line {
  /**
   * The index of the line's first member: five members give the keys '0', '2' and '4'.
   */
  key: string;
  /**
   * Two members, or one in the last line of an odd list, where an empty view takes the other half
   * and keeps the card at its usual width.
   */
  members: readonly User[];
}

/** Lines are keyed by place: when a member leaves, the others move up. */
const inPairs = (list: PagedList<User>): ShownList<Line> =>
  regrouped<User, Line>(
    list,
    (rows) =>
      rows.flatMap((_, i) => (i % 2 ? [] : { key: String(i), members: rows.slice(i, i + 2) })),
    ({ key }) => key,
  );

const grids = { picks: inPairs(picks), likers: inPairs(likers) };

interface PickGridProps {
  of: keyof typeof grids;
  navigator: Navigator;
  head?: ReactElement;
  empty: ReactElement;
}

/** Members side by side, two in a line. */
export const PickGrid = ({ of, navigator, head, empty }: PickGridProps) => (
  <PagedListView
    list={grids[of]}
    draw={({ members }) => (
      <View style={styles.line}>
        {members.map((member) => (
          <PickCard key={member.id} member={member} navigator={navigator} />
        ))}
        {members.length === 1 && <View style={styles.gap} />}
      </View>
    )}
    head={head ?? <View style={styles.top} />}
    headFirst={head !== undefined}
    empty={empty}
    skeleton={
      <View style={styles.line}>
        <FaceCardSkeleton ratio={RATIO} />
        <FaceCardSkeleton ratio={RATIO} />
      </View>
    }
    rowHeight={LINE}
  />
);

const { space } = getTheme();
const LINE = (RATIO * (ww - 2 * space.l - space.m)) / 2 + space.m;
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: space.m, paddingHorizontal: space.l, paddingBottom: space.m },
  gap: { flex: 1 },
  top: { height: space.l },
});
