import { useEffect } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { Countdown } from './components/Countdown';
import { Likers } from './components/Likers';
import { MatchRecord } from './components/MatchRecord';
import { PickGrid } from './components/PickGrid';
import { useClock } from './state/clock';
import { variant } from './state/visit';

/** From its first look on, the member is suggested to others, too. */
async function joinIn() {
  if (!(await session.user?.hasToggleTopPicksBot()))
    await ApiClient.sharedInstance().sendTopPickStart();
}

/** Whom the member may like today, and who has liked them. It fills the page that it is on. */
export function TopPicks({ navigator }: { navigator: Navigator }) {
  useScreenTracking('TopPicksView');
  useUser();
  useClock();
  useEffect(() => quietly(joinIn), []);
  if (variant() !== 'full') return <Likers navigator={navigator} />;
  return (
    <PickGrid
      of="picks"
      navigator={navigator}
      head={<MatchRecord navigator={navigator} />}
      empty={<Countdown />}
    />
  );
}
