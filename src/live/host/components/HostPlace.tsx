/*
 * Shows the host's rank as a tag that opens the matching ranking. The single choice isHourly
 * decides the place, the wording, the reported button and the panel, which keeps them in step.
 */
import { showHourlyRanking } from '@/core/config/liveRooms';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import { Tag } from './Tag';

/** Where the host stands among the others, this hour or this week. */
export function HostPlace() {
  const { hostInfo, panels } = useRoom();
  const report = useButtonReport();
  const { ranking, hourRanking } = hostInfo.standing.use();
  const isHourly = showHourlyRanking();
  const place = isHourly ? hourRanking : ranking;
  const { angelRadioView_hourlyCurrentRanking: hourly, angelRadioView_weekCurrentRanking: weekly } =
    Strings;
  function open() {
    const { ClickLiveHourlyLeaderboard, ClickLiveWeeklyLeaderboard } = OrlemLiveViewBtn;
    report(isHourly ? ClickLiveHourlyLeaderboard : ClickLiveWeeklyLeaderboard);
    if (isHourly) panels.showPanel('hourRank', {});
    else panels.showPanel('rank', {});
  }
  // A place of '-' means no rank and is replaced by empty text; trim then removes the space left
  // at the end. With a pattern like 'Hourly {0}', 5 gives 'Hourly #5' and '-' gives 'Hourly'.
  return (
    <Tag
      icon="icon_rank"
      color={gold}
      text={Strings.formatString(
        isHourly ? hourly : weekly,
        place === '-' ? '' : `#${place}`,
      ).trim()}
      onPress={open}
    />
  );
}

const gold = 'rgb(255, 186, 54)';
