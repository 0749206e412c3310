import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { type ReactElement, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { reasonOf } from '@/core/reasonOf';
import type { ShownList } from '@/core/regrouped';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Glide } from '@/platform/glide';
import { isRightToLeft } from '@/platform/lang';
import { listTyping } from '@/platform/listTyping';
import { Boundary } from '@/platform/navigator/Boundary';
import { PullToRefresh } from '@/platform/pullToRefresh';
import { Button } from './Button';
import { Alerts } from './dialogs/Alerts';
import { FailedState } from './FailedState';
import { RowSkeleton } from './RowSkeleton';
import { Skeletons } from './Skeletons';
import { Spinner } from './Spinner';
import { textStyles } from './textStyles';

interface RowsProps<T> {
  list: ShownList<T>;
  draw: (row: T) => ReactElement;
  /** Shown when there are no rows: an `EmptyState`. */
  empty: ReactElement;
  /** Hides rows that the member should not see. */
  shows?: (row: T) => boolean;
  /** Scrolls above the rows. */
  head?: ReactElement;
  /** Follows the last row of all: a short text, or a part of the page. */
  end?: string | ReactElement;
  /** The key of a row to scroll to once it is there. */
  leadTo?: unknown;
  /** Runs when the member reaches the last loaded row. */
  onEnd?: () => void;
  /** The approximate height of a row. */
  rowHeight?: number;
  /** The rows are search results for a field above them. */
  isAnswer?: boolean;
}

interface PagedListViewProps<T> extends RowsProps<T> {
  /** The placeholder of a row. */
  skeleton?: ReactElement;
  /** Shows the head before the rows. */
  headFirst?: boolean;
}

/**
 * A list in all its states, which fills its parent. It loads the first page when it is shown, further ones while
 * scrolling, and everything again when it is pulled down. Only visible rows are drawn.
 */
export function PagedListView<T>({
  skeleton = <RowSkeleton />,
  headFirst,
  ...props
}: PagedListViewProps<T>) {
  const { list } = props;
  const { status, failure } = list.use();
  useEffect(() => void list.start(), [list]);
  if (status === 'ready') return <Rows {...props} />;
  const pending =
    status === 'loading' ? (
      <Skeletons>{skeleton}</Skeletons>
    ) : (
      <FailedState text={reasonOf(failure?.error)} retry={() => list.load()} />
    );
  return headFirst ? <Rows {...props} empty={pending} /> : pending;
}

const everything = () => true;

/** The first visible row of each list when it was left, and the scrolled part of that row. */
const places = new WeakMap<object, { key: string; offset: number }>();

function Rows<T>({
  list,
  draw,
  empty,
  shows = everything,
  head,
  end,
  leadTo,
  onEnd,
  rowHeight = 76,
  isAnswer,
}: RowsProps<T>) {
  const all = list.use().rows;
  const rows = useMemo(() => all.filter(shows), [all, shows]);
  const view = useRef<LegendListRef>(null);
  const [isAtTop, setAtTop] = useState(true);
  const [start] = useState(() => {
    const { key, offset = 0 } = places.get(list) ?? {};
    const index = rows.findIndex((row) => list.keyOf(row) === key);
    return index > 0 ? { index, viewOffset: -offset } : undefined;
  });
  useLayoutEffect(
    () => () => {
      const place = view.current?.anchorVisibleContent({ hold: false });
      if (place) places.set(list, place);
    },
    [list],
  );

  useEffect(() => {
    if (leadTo !== undefined) void view.current?.scrollToKey({ key: String(leadTo) });
  }, [leadTo]);

  const [isRefreshing, setRefreshing] = useState(false);
  async function refresh() {
    setRefreshing(true);
    await list.load();
    setRefreshing(false);
    const error = list.get().failure?.error;
    if (error) Alerts.failure(error);
  }

  return (
    <LegendList
      ref={view}
      data={rows}
      keyExtractor={list.keyOf}
      renderItem={({ item }: { item: T }) => (
        <Boundary place="row" isOptional about={item}>
          <Drawn row={item} draw={draw} />
        </Boundary>
      )}
      estimatedItemSize={rowHeight}
      recycleItems={false}
      initialScrollIndex={start}
      // Keeps the position while reading further down; at the top new rows appear.
      maintainVisibleContentPosition={!isAtTop}
      onScroll={({ nativeEvent }) => setAtTop(nativeEvent.contentOffset.y <= 0)}
      // Scrolling through results closes the keyboard.
      {...listTyping(isAnswer ? 'on-drag' : 'none')}
      onEndReached={() => {
        void list.more();
        if (!isAtTop) onEnd?.();
      }}
      refreshControl={
        <PullToRefresh refreshing={isRefreshing} onRefresh={refresh} sign={<Spinner />} />
      }
      ListHeaderComponent={
        <View>
          <Boundary place="head of a list" isOptional about={head}>
            {head}
          </Boundary>
        </View>
      }
      ListEmptyComponent={empty}
      ListFooterComponent={rows.length > 0 ? <Foot list={list} end={end} /> : undefined}
      contentContainerStyle={rows.length === 0 && styles.emptied}
      rtl={isRightToLeft()}
      style={styles.list}
    />
  );
}

/** A component of its own, so that the boundary catches errors of a single row. */
const Drawn = <T,>({ row, draw }: { row: T; draw: (row: T) => ReactElement }) => draw(row);

/** Follows the loaded rows. */
function Foot<T>({ list, end }: Pick<RowsProps<T>, 'list' | 'end'>) {
  const { isAtEnd, failure } = list.use();
  if (isAtEnd && typeof end === 'object') return end;
  return (
    <View style={styles.foot}>
      {failure?.part === 'next' ? (
        <Button tone="quiet" text={Strings.retry} onPress={() => void list.more()} />
      ) : isAtEnd ? (
        Boolean(end) && <Text style={textStyles.small}>{end}</Text>
      ) : (
        <Glide from={{ opacity: 0 }} to={{ opacity: 1 }} ms={140} delay={300}>
          <Spinner label={Strings.loading} />
        </Glide>
      )}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  list: { flex: 1 },
  /** Browsers need these layout properties. */
  emptied: { display: 'flex', flexDirection: 'column', flexGrow: 1, minHeight: '100%' },
  foot: { height: 88, alignItems: 'center', justifyContent: 'center', padding: space.l },
});
