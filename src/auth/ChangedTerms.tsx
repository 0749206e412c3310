/*
 * Shows a lazily loaded policy screen while a flag from the session's user is set, and nothing
 * otherwise.
 */
import { lazy, Suspense, useState } from 'react';
import { session } from '@/core/session/state';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import type { Navigator } from '@/platform/navigator/types';

const PolicyView = lazy(() => untilLoaded(() => import('./screens/PolicyView')));

/** Covers the app until the member has agreed to changed terms. */
export default function ChangedTerms({ navigator }: { navigator: Navigator }) {
  // The session is read only on the first render, so the view closes through the setter it is
  // given.
  const [shouldShowPolicyView, setShowPolicyView] = useState(session.user?.requireConfirmTos);
  if (!shouldShowPolicyView) return null;
  return (
    <Suspense>
      <PolicyView navigator={navigator} setShowPolicyView={setShowPolicyView} />
    </Suspense>
  );
}
