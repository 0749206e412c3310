/*
 * Shows the top earning hosts of the running hour or of the one before, with a countdown to the
 * next hour. The start of the hour and the chosen tab are the state, and both go into the key for
 * useRanking, so that each pair has a key of its own. When the countdown ends, the hour is set
 * anew, which changes the key and starts another countdown. Amounts are hidden for the running
 * hour.
 */
import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { HourRanking as Hour } from '@/api/routes/sideServices';
import { isBlocked } from '@/core/blocked';
import { session } from '@/core/session/state';
import { secondFormatter } from '@/core/time/clockTexts';
import { serviceNow } from '@/core/time/serviceClock';
import { HOUR } from '@/core/time/units';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { ranked } from '@/rankings/ranked';
import { IconButton } from '@/ui/IconButton';
import { PillTabs } from '@/ui/PillTabs';
import type { PanelProps } from '../../panels/createPanels';
import { PanelSheet } from '../../panels/PanelSheet';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import { besideHosts } from './components/besideHosts';
import { RankingList } from './components/RankingList';
import { useRanking } from './state/useRanking';

declare module '../../panels/createPanels' {
  interface RoomPanels {
    /** The top earning hosts of this hour, or of the last one. */
    hourRank: Record<never, never>;
  }
}

/**
 * Rounds the service's time down to a full hour: 2.6 hours become 2. Using the service's clock
 * keeps the countdown independent of a wrongly set device.
 */
const thisHour = () => Math.floor(serviceNow() / HOUR) * HOUR;

async function fetchHour(hourShift: number): Promise<User[]> {
  // The first favourite language stands for the region. Without a user or languages it is
  // undefined.
  const regionId = session.user?.favorLanguages?.[0];
  const { users }: Hour = await ApiClient.sharedInstance().fetchLiveStreamHourRanking({
    regionId,
    hourShift,
  });
  // A missing list is a failure, while an empty one is a valid answer and passes through.
  if (!users) throw new Error('The service has sent no ranking');
  return ModelMapper(users, User);
}

/**
 * The position is both the tab and the hourShift sent to the service: 0 for this hour, 1 for the
 * last. Changing the order would change what the tabs load. The texts are functions, so they are
 * read at each drawing and not once when the module loads.
 */
const hours = [
  {
    text: () => Strings.liveComment_hourlyRankingCurrent,
    button: OrlemLiveViewBtn.ClickLiveHourlyLeaderboardCurrent,
  },
  {
    text: () => Strings.liveComment_hourlyRankingPrevius,
    button: OrlemLiveViewBtn.ClickLiveHourlyLeaderboardPre,
  },
];

export default function HourRanking({ close }: PanelProps) {
  const { isHostedBy, navigator } = useRoom();
  const report = useButtonReport();
  const [hoursBack, setHoursBack] = useState(0);
  // Passed without a call, so React runs it for the first render only.
  const [hour, setHour] = useState(thisHour);
  // Places are given before blocked hosts are filtered out, so the others keep theirs: with the
  // second host blocked, the rows read 1, 3, 4.
  const list = useRanking(`${hour} ${hoursBack}`, async () =>
    ranked(await fetchHour(hoursBack), ({ id }) => isHostedBy(id), { repeats: true })
      // The ranking is the same for everybody.
      .filter(({ entry }) => !isBlocked(entry.id)),
  );
  function turn(page: number) {
    report(hours[page]?.button ?? '');
    setHoursBack(page);
  }
  const explain = () =>
    navigator.showModal({
      screen: 'views.LiveHourRankingView',
      title: Strings.liveComment_hourlyRanking,
      backButtonHidden: true,
      overrideBackPress: true,
    });
  return (
    <PanelSheet
      title={Strings.angelRadioView_hourCatnipRank}
      description={<Countdown key={hour} until={hour + HOUR} onEnd={() => setHour(thisHour())} />}
      start={
        <IconButton
          icon="icon_faq"
          size={20}
          label={Strings.liveComment_hourlyRanking}
          onPress={explain}
        />
      }
      close={close}
    >
      <PillTabs titles={hours.map(({ text }) => text())} page={hoursBack} onChange={turn} />
      <RankingList
        list={list}
        // The order is public, the amounts only after the hour.
        parts={besideHosts({ hasMedals: true, hidesAmounts: hoursBack === 0 })}
        empty={Strings.noHostOnBoard}
      />
    </PanelSheet>
  );
}

/**
 * Being a component of its own, it redraws just this text as the seconds pass, and not the whole
 * sheet with its list. Its key is the hour, so each hour starts with a new one.
 */
function Countdown({ until, onEnd }: { until: number; onEnd: () => void }) {
  const seconds = useSecondsLeft(until, onEnd);
  return Strings.formatString(
    Strings.angelRadioView_hourlyCurrentCountDown,
    secondFormatter(seconds),
  );
}
