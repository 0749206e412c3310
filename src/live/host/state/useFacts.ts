/*
 * Builds the list of facts from the room's live state: topic, announcement, rank and gifts. Each
 * entry carries its own open action, so whatever draws it needs to know nothing of panels or
 * alerts. Topic and announcement open an alert with the full text, while rank and gifts report the
 * press and open a panel. An empty announcement leaves its entry out, so the length of the list
 * varies.
 */
import { showHourlyRanking } from '@/core/config/liveRooms';
import { getTheme } from '@/core/Theme';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { GlyphName } from '@/ui/IconSelection';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';

/** A fact about the room. */
export interface Fact {
  icon: GlyphName;
  color?: string;
  /** The fact's name. */
  name: string;
  /** The value, if any. */
  value?: string;
  /** The shortest form that still makes sense. */
  short?: string;
  open: () => void;
}

const { ClickLiveHourlyLeaderboard, ClickLiveWeeklyLeaderboard, ClickLiveGiftLeaderboard } =
  OrlemLiveViewBtn;

/** All facts, the most important for newcomers first. */
export function useFacts(): Fact[] {
  const { about, gifts, hostInfo, panels } = useRoom();
  const report = useButtonReport();
  // At 0 the gift entry has no value, but it still has a short form to show.
  const giftCount = gifts.totals.usePart((totals) => totals.giftCount);
  const announcement = about.usePart((room) => room.announcement);
  const roomTopic = about.usePart((room) => room.roomTopic);
  // This one choice decides the rank, its labels, the reported button and the panel, so they
  // always belong together.
  const isHourly = showHourlyRanking();
  const place = hostInfo.standing.usePart(({ ranking, hourRanking }) =>
    isHourly ? hourRanking : ranking,
  );
  const placed = isHourly
    ? Strings.angelRadioView_hourlyCurrentRanking
    : Strings.angelRadioView_weekCurrentRanking;
  // Without a topic the default makes the message empty, and the alert still opens with its title.
  const tell = (title: string, message = '') =>
    Alerts.alert(title, message, Strings.likeTabs_close);

  return [
    {
      icon: 'icon_topic',
      name: Strings.starProfileChatTopics,
      value: roomTopic,
      open: () => tell(Strings.angelRadioView_topicDialogTitle, roomTopic),
    },
    ...(announcement
      ? [
          {
            icon: 'icon_loud_speaker' as const,
            name: Strings.angelRadioVideoView_announcement,
            value: announcement,
            short: Strings.angelRadioVideoView_announcement,
            open: () => tell(Strings.angelRadioVideoView_announcementTitle, announcement),
          },
        ]
      : []),
    {
      icon: 'icon_rank',
      color: gold,
      name: isHourly
        ? Strings.angelRadioView_hourCatnipRank
        : Strings.angelRadioView_weekCatnipRank,
      value: place === '-' ? undefined : `#${place}`,
      short: Strings.formatString(placed, `#${place}`),
      open() {
        report(isHourly ? ClickLiveHourlyLeaderboard : ClickLiveWeeklyLeaderboard);
        if (isHourly) panels.showPanel('hourRank', {});
        else panels.showPanel('rank', {});
      },
    },
    {
      icon: 'icon_gift',
      color: pink,
      name: Strings.angelRadioView_giftRank,
      value: giftCount > 0 ? commafy(giftCount) : undefined,
      short: commafy(giftCount),
      open() {
        report(ClickLiveGiftLeaderboard);
        panels.showPanel('giftRank', {});
      },
    },
  ];
}

/**
 * Both colours stand below the hook, which reads them only when called, after the module has run.
 */
const gold = 'rgb(255, 186, 54)';
const pink = getTheme().heart;
