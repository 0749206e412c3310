import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { AdLineup } from './components/AdLineup';
import { HotStreams } from './components/HotStreams';
import { WaitingGallery } from './components/WaitingGallery';

/** Whether the member sees something else than the people among whom the partner is sought. */
export const hasPastime = (isGroup: boolean): boolean =>
  !isGroup && !session.user?.matchRadarConfig?.enabled;

interface PastimeProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
}

/** What there is to look at while a partner is sought. */
export function Pastime({ navigator, buttonClickEvent }: PastimeProps) {
  const { user } = session;
  if (user?.waitingGallery?.enabled)
    return <WaitingGallery navigator={navigator} buttonClickEvent={buttonClickEvent} />;
  return user?.isMatchLiveAvailable() ? <HotStreams /> : <AdLineup />;
}
