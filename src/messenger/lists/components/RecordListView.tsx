/*
 * Turns a paged list into one of three views: placeholders while loading, a retry state after a
 * failure, or the scrolling rows. Reaching the end asks the list for more, and pulling down loads
 * it anew where the caller allows it.
 */
import { LegendList } from '@legendapp/list/react-native';
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import type { PagedList } from '@/core/createPagedList';
import { FailedState } from '@/ui/FailedState';
import { RecordLoadingRow } from './RecordLoadingRow';

interface RecordListViewProps<T> {
  list: PagedList<T>;
  /** Rows that are not for the member's eyes. */
  shows?: (row: T) => boolean;
  /**
   * Has to be unique among the rows, since the list tells its items apart by it.
   */
  keyOf: (row: T) => string;
  draw: (row: T) => ReactElement;
  head?: ReactElement;
  /**
   * Also appears when rows exist but `shows` hides all of them.
   */
  empty: ReactElement;
  /** Pulling the list down loads it again. */
  refreshes?: boolean;
}

const everything = () => true;

/** One of the messages tab's lists in whatever state it is. */
export function RecordListView<T>(props: RecordListViewProps<T>) {
  const { list, shows = everything, keyOf, draw, head, empty, refreshes } = props;
  const [isRefreshing, setRefreshing] = useState(false);
  // The spinner stays until the load has settled, because the flag is lowered after the await.
  async function refresh() {
    setRefreshing(true);
    await list.load();
    setRefreshing(false);
  }
  // A hook, so it has to run before the early returns below.
  const { rows, status } = list.use();
  if (status === 'loading')
    return (
      <View>
        {[0, 0.2, 0.4, 0.6, 0.8].map((phase) => (
          <RecordLoadingRow key={phase} phase={phase} />
        ))}
      </View>
    );
  if (status === 'failed') return <FailedState retry={() => list.load()} />;
  return (
    <LegendList
      data={rows.filter(shows)}
      keyExtractor={keyOf}
      renderItem={({ item }: { item: T }) => draw(item)}
      estimatedItemSize={76}
      onEndReached={() => list.more()}
      onRefresh={refreshes ? refresh : undefined}
      refreshing={isRefreshing}
      ListHeaderComponent={<View>{head}</View>}
      ListEmptyComponent={empty}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: 88 }}
      style={{ flex: 1 }}
    />
  );
}
