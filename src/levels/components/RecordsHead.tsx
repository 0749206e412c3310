/*
 * Draws the figures above the history of top-ups: likes in one card, coins and bonus side by side
 * in another, then a hint, the time of the last record and the heading of the history.
 * `RecordsHead` only picks values out of the reply it is given, and `Figure` formats each number.
 * Nothing is fetched or stored here.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { ToppedUpRecords } from '@/api/routes/levels';
import { getTheme } from '@/core/Theme';
import { momentText } from '@/core/time/dates';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

/** The member's figures of this month. */
export function RecordsHead({ reply }: { reply: ToppedUpRecords }) {
  // When the reply leaves out the month's record, the empty object keeps the reads below from
  // throwing; both its counts are then undefined and `Figure` shows them as 0.
  const { stream_room_likes_count, current_month_record = {}, last_created_at } = reply;
  return (
    <View style={styles.head}>
      <Card>
        <Figure
          sign={<Image source={ImageAssets.img_icon_like} style={styles.like} />}
          count={stream_room_likes_count}
          label={Strings.latestToppedUpRecordsView_currentMonthLikes}
        />
      </Card>
      <Card style={styles.pair}>
        <Figure
          sign={<Icon name="icon_can" size={20} color={linkBlue} />}
          count={current_month_record.topped_up_coins}
          label={Strings.latestToppedUpRecordsView_header}
        />
        <Figure
          sign={<Icon name="icon_can" size={20} color={linkBlue} />}
          count={current_month_record.extra_bonus}
          label={Strings.latestToppedUpRecordsView_currentMonthReward}
        />
      </Card>
      <View>
        <Text style={textStyles.caption}>{Strings.latestToppedUpRecordsView_rewardsHint}</Text>
        {last_created_at && (
          <Text style={textStyles.caption}>
            {Strings.latestToppedUpRecordsView_lastRecord}
            {momentText(last_created_at)}
          </Text>
        )}
      </View>
      <Text role="heading" style={[textStyles.title, styles.title]}>
        {Strings.latestToppedUpRecordsView_historiesTitle}
      </Text>
    </View>
  );
}

/**
 * The default keeps a missing figure in its place as 0, so the cards look the same before the
 * first top-up.
 */
const Figure = ({ sign, count = 0, label }: { sign: ReactNode; count?: number; label: string }) => (
  <View style={styles.figure}>
    <View style={styles.count}>
      {sign}
      <Text style={[textStyles.large, styles.number]}>{commafy(count)}</Text>
    </View>
    <Text style={[textStyles.caption, styles.label]}>{label}</Text>
  </View>
);

/**
 * `linkBlue` is used by the component above, which is allowed because that code runs only at
 * render, after the whole module has been evaluated.
 */
const { space, linkBlue } = getTheme();
/**
 * `flex: 1` on `figure` gives the two figures of a `pair` equal widths, however long their numbers
 * are.
 */
const styles = StyleSheet.create({
  head: { gap: space.m, padding: space.l, paddingBottom: space.s },
  pair: { flexDirection: 'row', gap: space.m },
  figure: { flex: 1, alignItems: 'center', gap: space.xs },
  count: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  like: { width: 24, height: 24 },
  number: { color: linkBlue },
  label: { textAlign: 'center' },
  title: { marginTop: space.m },
});
