/*
 * Splits one ranking into a podium and a list below it. The podium is the list's head and scrolls
 * with it, while the list itself shows only places after the third.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import { RowSkeleton } from '@/ui/RowSkeleton';
import type { Ranking } from '../createRanking';
import type { Ranked } from '../ranked';

interface RankedListProps<T> {
  list: Ranking<T>;
  /** How the first three are shown, above the others. */
  podium: (first: readonly T[]) => ReactElement;
  draw: (row: Ranked<T>) => ReactElement;
  empty: string;
}

const ON_PODIUM = 3;
const isBelow = ({ place }: Ranked<unknown>) => place > ON_PODIUM;

/** A ranking from the first to the last. */
export function RankedList<T>({ list, podium, draw, empty }: RankedListProps<T>) {
  const { rows } = list.use();
  // This goes by position while isBelow goes by place, so the rows must come in order of place
  // from 1.
  const first = rows.slice(0, ON_PODIUM).map(({ entry }) => entry);
  return (
    <PagedListView
      list={list}
      shows={isBelow}
      head={first.length > 0 ? podium(first) : undefined}
      draw={draw}
      rowHeight={ROW}
      skeleton={<RowSkeleton face={FACE} height={ROW} />}
      empty={first.length > 0 ? NOTHING : <EmptyState picture="img_match_cat" title={empty} />}
    />
  );
}

/**
 * With one to three entries the list below is empty, yet the ranking is not, so no message may
 * appear under the podium.
 */
const NOTHING = <View />;
export const FACE = 48;
export const ROW = 72;
