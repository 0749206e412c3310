/*
 * Shows one month of one kind of work: its totals on a card, then a row for each entry. The page
 * index picks an entry from reports, which supplies both the request and the way to read its
 * records, so this screen has no branches for the kinds of work. Loaded hands over the reply, and
 * the card scrolls along as the head of the list.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Loaded } from '@/ui/Loaded';
import { SceneContainer } from '@/ui/SceneContainer';
import { FigureRow } from '../components/FigureRow';
import { MonthCard } from '../components/MonthCard';
import { RecordsHead } from '../components/RecordsHead';
import { reports } from '../state/reports';

export default function AngelReportsDetailView({
  month,
  pageIndex,
}: ScreenProps<'views.AngelReportsDetailView'>) {
  useScreenTracking('AngelReportsDetailView');
  // entryTotal is the name of a field, not a figure; each row looks its figure up with
  // item[entryTotal].
  const { fetchMonth, entryName, entryTotal } = reports[pageIndex];
  // Entry names may repeat, so the key adds the place: two entries "A" at places 0 and 3 become "A
  // 0" and "A 3". Both summaries are lists of which the first item counts, and a missing one
  // reaches the card as undefined.
  return (
    <SceneContainer>
      <Loaded reply={useReply(() => fetchMonth(month))}>
        {({ summary_record, summary_record_after_weight, records = [] }) => (
          <FlatList
            data={records}
            keyExtractor={(entry, place) => `${entryName(entry)} ${place}`}
            renderItem={({ item }) => (
              <FigureRow title={entryName(item)} figure={item[entryTotal]} />
            )}
            ListHeaderComponent={
              <View style={styles.head}>
                <MonthCard
                  page={pageIndex}
                  as="month"
                  record={summary_record?.[0]}
                  withBonus={summary_record_after_weight?.[0]}
                />
                {records.length > 0 && (
                  <RecordsHead
                    title={Strings.angelReportsDetailView_allRecord}
                    subtitle={Strings.angelReportsDetailView_allRecordSubTitle}
                  />
                )}
              </View>
            }
            contentContainerStyle={styles.page}
          />
        )}
      </Loaded>
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { padding: space.l, paddingBottom: space.xxl },
  head: { gap: space.m, paddingBottom: space.s },
});
