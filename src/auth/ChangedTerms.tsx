import { lazy, Suspense, useState } from 'react';
import { session } from '@/core/session/state';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import type { Navigator } from '@/platform/navigator/types';

const PolicyView = lazy(() => untilLoaded(() => import('./screens/PolicyView')));

/** Nobody gets on before they have agreed to terms that have changed. */
export default function ChangedTerms({ navigator }: { navigator: Navigator }) {
  const [shouldShowPolicyView, setShowPolicyView] = useState(session.user?.requireConfirmTos);
  if (!shouldShowPolicyView) return null;
  return (
    <Suspense>
      <PolicyView navigator={navigator} setShowPolicyView={setShowPolicyView} />
    </Suspense>
  );
}
