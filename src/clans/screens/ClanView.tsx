/*
 * Shows the member's own clan if `useOwnClan` yields one, and suggestions otherwise. The bar and
 * the hint belong to the screen and not to either branch, so both stay mounted when the member
 * joins or leaves a clan.
 */
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenEvent } from '@/core/useScreenEvent';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { useTell } from '@/ui/useTell';
import { ClanBar } from '../components/ClanBar';
import { ClanSuggestions } from '../components/ClanSuggestions';
import { OwnClan } from '../components/OwnClan';
import { useOwnClan } from '../state/useOwnClan';

/** The member's clan, or ways to join one. */
export default function ClanView({
  navigator,
  hasClanRedDot = false,
  refetchClanGechaUnreadStatus,
}: ScreenProps<'views.ClanView'>) {
  useScreenTracking('ClanView');
  const hasClan = useOwnClan(navigator) !== undefined;
  const { tell, hint } = useTell();
  // The bar and the back press both end here, so either way the opener, if it passed the callback,
  // refetches its unread status before the screen goes.
  function leave() {
    refetchClanGechaUnreadStatus?.();
    navigator.pop();
  }
  useScreenEvent(navigator, ({ type }) => type === 'backPress' && leave());
  return (
    <SceneContainer>
      <ClanBar navigator={navigator} hasClan={hasClan} leave={leave} />
      {hasClan ? (
        <OwnClan navigator={navigator} tell={tell} hasCapsule={hasClanRedDot} />
      ) : (
        <ClanSuggestions navigator={navigator} tell={tell} />
      )}
      {hint}
    </SceneContainer>
  );
}
