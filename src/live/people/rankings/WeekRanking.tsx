/*
 * Shows this week's top earning hosts in a sheet. The room's hostInfo fetches them, ranked gives
 * them places and is told which one hosts this room, and besideHosts supplies what stands beside
 * each name.
 */
import { Strings } from '@/i18n/Strings';
import { ranked } from '@/rankings/ranked';
import type { PanelProps } from '../../panels/createPanels';
import { PanelSheet } from '../../panels/PanelSheet';
import { useRoom } from '../../room/useRoom';
import { besideHosts } from './components/besideHosts';
import { RankingList } from './components/RankingList';
import { useRanking } from './state/useRanking';

declare module '../../panels/createPanels' {
  interface RoomPanels {
    /** This week's top earning hosts. */
    rank: Record<never, never>;
  }
}

export default function WeekRanking({ close }: PanelProps) {
  const { hostInfo, isHostedBy } = useRoom();
  // The key is fixed, as there are no tabs or hours to tell apart here.
  const list = useRanking('week', async () =>
    ranked(await hostInfo.fetchRanking(), ({ id }) => isHostedBy(id)),
  );
  return (
    <PanelSheet
      title={Strings.angelRadioView_weekCatnipRank}
      description={Strings.angelRadioView_weekCatnipRankDesc}
      close={close}
    >
      <RankingList list={list} parts={besideHosts()} />
    </PanelSheet>
  );
}
