import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { showHourlyRanking } from '@/core/config/liveRooms';
import { getTheme } from '@/core/Theme';
import { secondToHourFormatter } from '@/core/time/clockTexts';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { sideways } from '@/ui/sideways';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import { HostLevel } from './HostLevel';

/** All there is to know about the room beside its people, small and in one row. */
export function QuietRow() {
  const { isHost, about, gifts, panels } = useRoom();
  const report = useButtonReport();
  const giftCount = gifts.totals.usePart((totals) => totals.giftCount);
  const announcement = about.usePart((room) => room.announcement);
  const roomTopic = about.usePart((room) => room.roomTopic);
  const tell =
    (title: string, message = '') =>
    () =>
      Alerts.alert(title, message, Strings.likeTabs_close);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[sideways.view, styles.view]}
      contentContainerStyle={[sideways.row, styles.row]}
    >
      {isHost && <StreamingTime />}
      <HostPlace />
      <Tag
        icon="icon_gift"
        color={pink}
        label={Strings.angelRadioView_giftRank}
        text={commafy(giftCount)}
        onPress={() => {
          report(OrlemLiveViewBtn.ClickLiveGiftLeaderboard);
          panels.showPanel('giftRank', {});
        }}
      />
      {announcement && (
        <Tag
          icon="icon_loud_speaker"
          text={Strings.angelRadioVideoView_announcement}
          onPress={tell(Strings.angelRadioVideoView_announcementTitle, announcement)}
        />
      )}
      <Tag
        icon="icon_topic"
        text={Strings.starProfileChatTopics}
        onPress={tell(Strings.angelRadioView_topicDialogTitle, roomTopic)}
      />
      <HostLevel />
    </ScrollView>
  );
}

function StreamingTime() {
  const seconds = useRoom().clock.usePart((clock) => clock.seconds);
  return (
    <Text style={[textStyles.caption, styles.time, sideways.part]}>
      {secondToHourFormatter(seconds)}
    </Text>
  );
}

/** Where the host stands among the others, this hour or this week. */
function HostPlace() {
  const { hostInfo, panels } = useRoom();
  const report = useButtonReport();
  const { ranking, hourRanking } = hostInfo.standing.use();
  const isHourly = showHourlyRanking();
  const { angelRadioView_hourlyCurrentRanking: hourly, angelRadioView_weekCurrentRanking: weekly } =
    Strings;
  function open() {
    const { ClickLiveHourlyLeaderboard, ClickLiveWeeklyLeaderboard } = OrlemLiveViewBtn;
    report(isHourly ? ClickLiveHourlyLeaderboard : ClickLiveWeeklyLeaderboard);
    if (isHourly) panels.showPanel('hourRank', {});
    else panels.showPanel('rank', {});
  }
  return (
    <Tag
      icon="icon_rank"
      color={gold}
      text={Strings.formatString(
        isHourly ? hourly : weekly,
        `#${isHourly ? hourRanking : ranking}`,
      )}
      onPress={open}
    />
  );
}

interface TagProps {
  icon: GlyphName;
  color?: string;
  text: string;
  label?: string;
  onPress: () => void;
}

const Tag = ({ icon, color = 'white', text: words, label, onPress }: TagProps) => (
  <Tappable
    aria-label={label && `${label} ${words}`}
    onPress={onPress}
    style={[sideways.part, styles.place]}
  >
    <View style={styles.tag}>
      <Icon name={icon} size={12} color={color} />
      <Text style={[textStyles.caption, styles.words]}>{words}</Text>
    </View>
  </Tappable>
);

const gold = 'rgb(255, 186, 54)';
const pink = 'rgb(255, 100, 167)';
const { space, radius, surface, text, touch } = getTheme();
const styles = StyleSheet.create({
  view: { flexShrink: 1, flexGrow: 1 },
  row: { flexGrow: 1, gap: space.xs, paddingHorizontal: space.m, alignItems: 'center' },
  place: { height: touch, justifyContent: 'center' },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: 4,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  words: { color: text.normal },
  time: { color: text.strong, fontVariant: ['tabular-nums'] },
});
