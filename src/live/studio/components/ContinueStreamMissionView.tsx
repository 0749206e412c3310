/*
 * Draws the badge's picture beside a row of seven numbered circles joined by bars. One number, the
 * days reached, decides how each circle and bar looks. The parent supplies the data, and nothing
 * is fetched here.
 */
import { Fragment } from 'react';
import { Image, ImageBackground, StyleSheet, Text, View } from 'react-native';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

interface StreamBadge {
  image_url?: string;
  /** The days of this week with a stream. */
  continuous_days?: number;
}

/**
 * Stands in when `data` is undefined, as before the reply arrives. It has no days, so they count
 * as 0.
 */
const EMPTY: StreamBadge = {
  image_url: `${settings.GIFT_ASSET_URL}/continuous_stream_badge/badge_empty_status.png`,
};
/**
 * Also the keys and the printed numbers. They count days reached, and are not tied to days of the
 * week.
 */
const WEEK = [1, 2, 3, 4, 5, 6, 7];

/** The badge for daily streams, with this week's progress. */
export function ContinueStreamMissionView({ data = EMPTY }: { data?: StreamBadge }) {
  useScreenTracking('ContinueStreamMissionView');
  // With 3 days, circles 1 to 3 are achieved and the bars before 2 and 3 are coloured, while the
  // numbers 4 to 7 are dimmed. Day 1 has no bar before it. A screen reader gets the title and the
  // count in place of seven single numbers.
  const { image_url, continuous_days: days = 0 } = data;
  const title = Strings.startStreamingSettingView_streamingBadgeWeek;
  return (
    <View style={styles.row}>
      <Image source={{ uri: image_url }} style={styles.badge} />
      <View style={styles.week}>
        <Text style={textStyles.small}>{title}</Text>
        <View accessible role="img" aria-label={`${title}: ${days}`} style={styles.days}>
          {WEEK.map((day) => (
            <Fragment key={day}>
              {day > 1 && <View style={[styles.bar, day <= days && styles.passed]} />}
              <ImageBackground
                source={
                  day <= days
                    ? ImageAssets.img_progress_day_achieve
                    : ImageAssets.img_progress_day_default
                }
                style={styles.day}
              >
                <Text style={[styles.number, day > days && styles.ahead]}>{day}</Text>
              </ImageBackground>
            </Fragment>
          ))}
        </View>
      </View>
    </View>
  );
}

const { space, surface } = getTheme();
/**
 * The circles have a fixed size, and the bars share the width that is left.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m },
  badge: { width: 48, height: 48 },
  week: { flex: 1, gap: space.s },
  days: { flexDirection: 'row', alignItems: 'center' },
  day: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: 12, fontWeight: '700', color: 'white' },
  ahead: { opacity: 0.7 },
  bar: { flex: 1, height: 2, backgroundColor: surface.line },
  passed: { backgroundColor: '#5BB7FF' },
});
