/*
 * Chooses what a member sees of the partner's live product: a transfer panel where it can't run,
 * the partner's own view once signed in, a form after a failed sign-in, and otherwise a waiting
 * state. The status comes from the shared manager, read at mounting and then updated by its two
 * events. Meanwhile the viewing time is reported every minute.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useEvent } from '@/core/useEvent';
import { useInterval } from '@/core/useInterval';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { partnerLive } from '@/platform/partnerLive';
import { FailedState } from '@/ui/FailedState';
import { PendingPart } from '@/ui/PendingPart';
import { SceneContainer } from '@/ui/SceneContainer';
import { LandingKivoView } from './components/LandingKivoView';
import { TransferPanel } from './components/TransferPanel';
import { KivoLiveManager } from './KivoLiveManager';

const REPORT_SECONDS = 60;
/** The longest that the partner may take to sign in. */
const PATIENCE_MS = 15_000;

const partner = KivoLiveManager.shareInstance();
const { Status } = KivoLiveManager;

const reportViewing = (duration: number) =>
  quietly(() => ApiClient.sharedInstance().trackKivo({ duration }));

/** The live product of the partner, who draws it. It runs on iPhones, for members who have it. */
export default function HomeKivoView({ navigator }: { navigator: Navigator }) {
  useScreenView('HomeKivoView');
  useEffect(() => navigator.setStyle({ disabledBackGesture: true }), [navigator]);
  useEffect(() => reportViewing(0), []);
  useInterval(() => reportViewing(REPORT_SECONDS), REPORT_SECONDS * 1000);

  // The sign-in may have ended before this view existed, and its event isn't repeated, so the
  // first value is asked for.
  const [status, setStatus] = useState<number>(() => partner.getStatus());
  useEvent('SignInKivoSuccess', () => setStatus(Status.Successful));
  useEvent('SignInKivoFailed', () => setStatus(Status.Failed));
  // While another tab is open, nothing is heard here.
  useEffect(() => setStatus(partner.getStatus()), []);

  // The returns below must stay after all hooks, since React needs the same hooks in each render.
  const hasPartner = useUser()?.tumoEnabled;
  if (!isIOS || !hasPartner || !partnerLive) return <TransferPanel />;
  if (status === Status.Successful) return <partnerLive.Home style={styles.home} />;
  return (
    <SceneContainer>
      {status === Status.Failed ? <LandingKivoView /> : <SigningIn />}
    </SceneContainer>
  );
}

function SigningIn() {
  const [attempt, setAttempt] = useState(1);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    // The first attempt only waits for a sign-in started elsewhere. A retry starts a new one,
    // which makes the manager ignore the outcome of the one before.
    if (attempt > 1) quietly(() => partner.start());
    // Being late cancels nothing: a success that arrives after the 15 seconds still replaces this
    // view.
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [attempt]);
  function retry() {
    setLate(false);
    setAttempt(attempt + 1);
  }
  return isLate ? <FailedState retry={retry} /> : <PendingPart />;
}

const styles = StyleSheet.create({ home: { flex: 1 } });
