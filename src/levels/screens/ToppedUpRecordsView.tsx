/*
 * Draws a list of purchases from the state that useToppedUpRecords keeps. Loaded gets the reply of
 * the first fetch, while earlier months are joined to history.records and so lengthen the same
 * list. Control goes back to the hook in two ways: the button in the foot calls more, and the
 * list's end calls reachEnd, which does nothing until earlier months have been opened.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { ToppedUpRecord } from '@/api/routes/levels';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { CansLabel } from '@/ui/CansLabel';
import { ListRow } from '@/ui/ListRow';
import { Loaded } from '@/ui/Loaded';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { RecordsHead } from '../components/RecordsHead';
import { useToppedUpRecords } from '../state/useToppedUpRecords';

/** The member's purchases of cans, month by month. */
export default function ToppedUpRecordsView() {
  useScreenTracking('ToppedUpRecordsView');
  // Rows come from history.records and not from the reply given to the child function, since that
  // reply lacks the earlier months. The empty text counts one month less than was asked for: a
  // limit of 6 speaks of 5.
  const history = useToppedUpRecords();
  return (
    <SceneContainer>
      <Loaded reply={history.reply}>
        {(reply) => (
          <FlatList
            data={history.records}
            keyExtractor={({ month, type }, place) => `${month} ${type} ${place}`}
            renderItem={({ item }) => <RecordRow record={item} />}
            ListHeaderComponent={<RecordsHead reply={reply} />}
            ListEmptyComponent={
              <Text style={[textStyles.small, styles.words]}>
                {history.isOpened
                  ? Strings.latestToppedUpRecordsView_noMoreRecords
                  : Strings.formatString(
                      Strings.latestToppedUpRecordsView_noLatestRecords,
                      history.latestMonths - 1,
                    )}
              </Text>
            }
            ListFooterComponent={<Foot history={history} />}
            onEndReached={history.reachEnd}
          />
        )}
      </Loaded>
    </SceneContainer>
  );
}

/**
 * A topup_type other than 'extra' is named as a plain top-up, and a missing amount counts as 0.
 */
const RecordRow = ({ record }: { record: ToppedUpRecord }) => (
  <ListRow
    title={`${record.month} ${
      record.topup_type === 'extra'
        ? Strings.latestToppedUpRecordsView_itemReward
        : Strings.latestToppedUpRecordsView_itemTopup
    }`}
    trailing={<CansLabel cans={commafy(record.topped_up_coins ?? 0)} />}
  />
);

/** The way to earlier months, or why there is none. */
function Foot({ history }: { history: ReturnType<typeof useToppedUpRecords> }) {
  const { isLoadingMore, isOpened, hasFailed, pagination, allMonths, more } = history;
  // After a success the button goes. With pagination the list's end fetches the next months, so
  // nothing takes its place; without it the hint names the limit.
  if (isOpened && !hasFailed && !isLoadingMore)
    return pagination ? null : (
      <Text style={[textStyles.caption, styles.words]}>
        {Strings.formatString(Strings.latestToppedUpRecordsView_limitRecordsHint, allMonths)}
      </Text>
    );
  // A failure brings the button back even with pagination, because reachEnd stops after one.
  // During the retry hasFailed is still true, so the message stays until an answer comes.
  return (
    <View style={styles.foot}>
      {hasFailed && <Text style={textStyles.small}>{Strings.cantConnect}</Text>}
      <Button
        tone="quiet"
        text={Strings.latestToppedUpRecordsView_moreRecords}
        busy={isLoadingMore}
        onPress={more}
        style={styles.more}
      />
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  words: { padding: space.l, textAlign: 'center' },
  foot: { alignItems: 'center', gap: space.s, padding: space.l },
  more: { paddingHorizontal: space.xxl },
});
