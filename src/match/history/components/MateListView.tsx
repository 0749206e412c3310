import { LegendList } from '@legendapp/list/react-native';
import { type ReactElement, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import { EmptyState } from '@/ui/EmptyState';
import { FailedState } from '@/ui/FailedState';
import { LoadingState } from '@/ui/LoadingState';
import { Spinner } from '@/ui/Spinner';
import { textStyles } from '@/ui/textStyles';
import type { MateList } from '../state/createMateList';

interface MateListViewProps {
  list: MateList;
  draw: (mate: Mate) => ReactElement;
}

/** The partners of earlier matches, in whatever state their list is. */
export function MateListView({ list, draw }: MateListViewProps) {
  const { rows, status } = list.use();
  const isComplete = list.useIsComplete();
  useEffect(() => void list.load(), [list]);
  if (status === 'loading') return <LoadingState />;
  if (status === 'failed') return <FailedState retry={() => list.load()} />;
  if (rows.length === 0)
    return <EmptyState picture="img_match_cat" title={Strings.matchHistoryView_noHistory} />;
  return (
    <LegendList
      data={rows}
      keyExtractor={({ id }: Mate) => String(id)}
      renderItem={({ item }: { item: Mate }) => draw(item)}
      estimatedItemSize={80}
      onEndReached={() => list.more()}
      ListFooterComponent={
        <View style={styles.foot}>
          {isComplete ? (
            <Text style={textStyles.small}>{Strings.matchHistoryView_noMoreHistory}</Text>
          ) : (
            <Spinner />
          )}
        </View>
      }
      style={styles.list}
    />
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  list: { flex: 1 },
  foot: {
    alignItems: 'center',
    padding: space.xl,
    marginHorizontal: space.l,
    borderTopWidth: 1,
    borderTopColor: surface.line,
  },
});
