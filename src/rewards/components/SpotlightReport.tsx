/*
 * Fetches the result of the member's spotlight and shows its duration and three counts, with a
 * button to buy another. The fetch and the purchase are independent: if the report fails, a retry
 * takes the place of the counts, and the buy button stays.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { SpotlightBtn } from '@/core/tracking/ButtonNames';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { textStyles } from '@/ui/textStyles';
import { BuySpotlight, type SpotlightOffer } from './BuySpotlight';

/**
 * An answer without a report becomes an empty object, which is truthy. The counts then read 0
 * instead of looking as if they were still loading.
 */
const fetchReport = async () =>
  (await ApiClient.sharedInstance().fetchSpotlightResult({ user_id: session.user?.id })).report ??
  {};

/** The result of the last spotlight, and the way to another one. */
export function SpotlightReport(offer: SpotlightOffer) {
  const { value: report, error, load } = useReply(fetchReport);
  // A dash means that no report has come. With a report, a count that is left out falls back to 0
  // and shows '0', and 7 shows '7'.
  const countOf = (count = 0) => (report ? String(count) : '–');
  return (
    <View style={styles.view}>
      <Text aria-hidden style={styles.party}>
        🎉
      </Text>
      <Text style={textStyles.body}>{report?.duration || '--'}</Text>
      {error ? (
        <Button tone="quiet" text={Strings.retry} onPress={load} />
      ) : (
        <View style={styles.counts}>
          <Count
            count={countOf(report?.message_count)}
            of={Strings.spotlight_result_panel_messages}
          />
          <Count count={countOf(report?.call_count)} of={Strings.spotlight_result_panel_calls} />
          <Count count={countOf(report?.view_count)} of={Strings.spotlight_result_panel_views} />
        </View>
      )}
      <BuySpotlight
        {...offer}
        paymentButton={SpotlightBtn.Repurchase}
        textFor={() => Strings.spotlight_result_panel_cta}
      />
    </View>
  );
}

/**
 * Each takes an equal share of the row through `flex: 1`, whatever the length of its number.
 */
const Count = ({ count, of }: { count: string; of: string }) => (
  <View style={styles.count}>
    <Text style={textStyles.display}>{count}</Text>
    <Text style={textStyles.caption}>{of}</Text>
  </View>
);

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: space.m },
  party: { fontSize: 56, lineHeight: 68 },
  counts: { alignSelf: 'stretch', flexDirection: 'row', gap: space.s, marginBottom: space.s },
  count: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: space.m,
    borderRadius: radius.l,
    backgroundColor: surface.fill,
  },
});
