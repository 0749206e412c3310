import { useEffect, useState } from 'react';
import { session } from '@/core/session/state';
import { canRequestAdsFromUMPConsent } from '@/core/session/stored';

/** Whether the member sees ads and has agreed to them; false until that is known. */
export function useAdsAllowed(): boolean {
  const [hasConsent, setConsent] = useState(false);
  useEffect(() => {
    void canRequestAdsFromUMPConsent().then((answer) => setConsent(answer === true));
  }, []);
  return hasConsent && Boolean(session.user?.shouldShowAd());
}
