import { StyleSheet, Text } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { secondToHourFormatter } from '@/core/time/clockTexts';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { SidewaysScroll } from '@/ui/SidewaysScroll';
import { sideways } from '@/ui/sideways';
import { textStyles } from '@/ui/textStyles';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import { HostLevel } from './HostLevel';
import { HostPlace } from './HostPlace';
import { StreamerEventRankBadge } from './StreamerEventRankBadge';
import { Tag } from './Tag';

/** All there is to know about the room beside its people, small and in one row. */
export function QuietRow() {
  const { isHost, about, gifts, panels } = useRoom();
  const report = useButtonReport();
  const giftCount = gifts.totals.usePart((totals) => totals.giftCount);
  const announcement = about.usePart((room) => room.announcement);
  const roomTopic = about.usePart((room) => room.roomTopic);
  const event = session.config?.show_rank_level;
  const tell = (title: string, message = '') =>
    Alerts.alert(title, message, Strings.likeTabs_close);
  return (
    <SidewaysScroll style={styles.view} contentContainerStyle={styles.row}>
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
      {event && <StreamerEventRankBadge event={event} />}
      {announcement && (
        <Tag
          icon="icon_loud_speaker"
          text={Strings.angelRadioVideoView_announcement}
          onPress={() => tell(Strings.angelRadioVideoView_announcementTitle, announcement)}
        />
      )}
      <Tag
        icon="icon_topic"
        text={Strings.starProfileChatTopics}
        onPress={() => tell(Strings.angelRadioView_topicDialogTitle, roomTopic)}
      />
      <HostLevel />
    </SidewaysScroll>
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

const pink = 'rgb(255, 100, 167)';
const { space, text } = getTheme();
const styles = StyleSheet.create({
  view: { flexShrink: 1, flexGrow: 1 },
  row: { flexGrow: 1, alignItems: 'center', gap: space.xs, paddingHorizontal: space.m },
  time: { color: text.strong, fontVariant: ['tabular-nums'] },
});
