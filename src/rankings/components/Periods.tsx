/*
 * Shows several periods of one ranking as tabs over swipeable pages. The tab bar and the pages
 * share one page number, so a tap and a swipe keep each other in step. All lists are set going
 * together on mount, not when their page is reached. The caller's standingOf turns entries into
 * standings for both the podium and the rows.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { NamedRow } from '@/ui/NamedRow';
import { SwipePages } from '@/ui/SwipePages';
import { TabBar } from '@/ui/TabBar';
import type { Ranking } from '../createRanking';
import { PlaceCell } from '../PlaceCell';
import type { Period } from '../state/rankings';
import { Podium } from './Podium';
import { RankedFace } from './RankedFace';
import { FACE, RankedList, ROW } from './RankedList';
import type { Standing } from './Standing';

interface PeriodsProps<T> {
  periods: readonly Period<T>[];
  /** How one of them is shown. */
  standingOf: (entry: T) => Standing;
  empty: string;
}

/** Turning to another period shows it at once. Where nobody has a place yet, each visit asks anew. */
function useTogether(lists: readonly Pick<Ranking<unknown>, 'get' | 'load' | 'start'>[]): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rankings of a page stay the same
  useEffect(() => {
    // One list that is not ready, or that has a row, is enough to start them all in the usual way.
    // Only when each is ready and empty are they loaded anew.
    const isEmpty = lists.every((list) => {
      const { status, rows } = list.get();
      return status === 'ready' && rows.length === 0;
    });
    for (const list of lists) void (isEmpty ? list.load() : list.start());
  }, []);
}

/** A ranking by periods, side by side. */
export function Periods<T>({ periods, standingOf, empty }: PeriodsProps<T>) {
  const [page, setPage] = useState(0);
  useTogether(periods.map(({ list }) => list));
  return (
    <>
      <TabBar
        tabs={periods.map(({ title }) => ({ label: title() }))}
        page={page}
        onChange={setPage}
      />
      <SwipePages
        page={page}
        onChange={setPage}
        pages={periods.map(({ title, list }) => (
          <RankedList
            key={title()}
            list={list}
            podium={(first) => <Podium first={first.map(standingOf)} />}
            draw={({ entry, place }) => <StandingRow place={place} {...standingOf(entry)} />}
            empty={empty}
          />
        ))}
      />
    </>
  );
}

/**
 * The name and badges pass through to NamedRow untouched, and so would any field newly added to
 * Standing. The talking time or other substitute shows only where the amount is null or undefined.
 */
const StandingRow = ({
  place,
  face,
  isOnAir,
  amount,
  otherwise,
  open,
  ...named
}: Standing & { place: number }) => (
  <NamedRow
    {...named}
    lead={<PlaceCell>{place}</PlaceCell>}
    face={<RankedFace source={face} size={FACE} isOnAir={isOnAir} />}
    trailing={amount ?? otherwise}
    role="link"
    onPress={open}
    style={styles.row}
  />
);

const styles = StyleSheet.create({ row: { minHeight: ROW } });
