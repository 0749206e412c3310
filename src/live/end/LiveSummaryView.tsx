/*
 * Shows the host the results once the stream has ended: time, audience, gifts and new followers,
 * with a button to leave. The figures come from several parts of the room, are put into words by
 * `streamTime` and `commafy`, and are drawn from one array of value and label pairs.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { twoDigitsFormatter } from '@/core/time/clockTexts';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { isIOS } from '@/platform/os';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { faceOf } from '@/ui/faceOf';
import { textStyles } from '@/ui/textStyles';
import { RoomGround } from '../room/RoomGround';
import { useRoom } from '../room/useRoom';

/** 1hr02min, or 05min. */
export function streamTime(seconds: number): string {
  // 3720 seconds give 1 hour and 62 % 60 = 2 minutes, shown with two digits. Seconds are cut off,
  // so 59 of them read as 00 minutes.
  const hours = Math.floor(seconds / 3600);
  const minutes = twoDigitsFormatter(Math.floor(seconds / 60) % 60);
  const short = `${minutes}${Strings.nightCountdownMinute}`;
  return hours > 0 ? `${hours}${Strings.nightCountdownHour}${short}` : short;
}

/** The results of the host's stream. */
export function LiveSummaryView() {
  const { navigator, clock, missions, gifts, host } = useRoom();
  // Read with `get`, as the values stand when the view is drawn.
  const { audience, followers, earlierSeconds } = missions.tally.get();
  // The clock's seconds are added to `earlierSeconds`, so the time covers both. The labels serve
  // as keys below and must differ from each other.
  const figures = [
    [streamTime(earlierSeconds + clock.get().seconds), Strings.angelRadioViewSummaryTime],
    [commafy(audience), Strings.angelRadioViewSummaryListener],
    [`+${gifts.totals.get().giftCount}`, Strings.angelRadioViewSummaryCatnip],
    [`+${commafy(followers)}`, Strings.angelRadioViewSummaryFans],
  ] as const;
  /** Returns to where the stream was started, past its settings. */
  const leave = () => (isIOS ? navigator.dismissAllModals() : navigator.popToRoot());
  return (
    <View style={styles.page}>
      <RoomGround />
      <Avatar source={faceOf(host)} size={88} />
      <Text role="heading" style={textStyles.large}>
        {Strings.radioEndDialog_title}
      </Text>
      <View style={styles.figures}>
        {figures.map(([value, label]) => (
          <View key={label} style={styles.figure}>
            <Text numberOfLines={1} style={textStyles.large}>
              {value}
            </Text>
            <Text style={textStyles.small}>{label}</Text>
          </View>
        ))}
      </View>
      <Button text={Strings.leave} onPress={leave} style={styles.leave} />
    </View>
  );
}

/**
 * Stands after the component but runs when the module loads, before anything is drawn.
 */
const { space, radius, surface } = getTheme();
/**
 * Three figures at a basis of 40% would need 120% of the width, so a row wraps after two at most,
 * and `flexGrow` shares out the remaining space.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xl,
    paddingHorizontal: space.l,
  },
  figures: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  figure: {
    flexBasis: '40%',
    flexGrow: 1,
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.l,
    borderRadius: radius.l,
    backgroundColor: surface.fill,
  },
  leave: { alignSelf: 'stretch' },
});
