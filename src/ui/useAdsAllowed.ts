import { useEffect, useState } from 'react';
import { canRequestAdsFromUMPConsent } from '@/core/session/stored';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';

/** Whether the member sees ads and has agreed to them; false until it is known. */
export function useAdsAllowed(): boolean {
  const user = useUser();
  const [hasConsent, setConsent] = useState(false);
  useEffect(() => {
    void canRequestAdsFromUMPConsent().then((answer) => setConsent(answer === true));
  }, []);
  useEvent('AdConsentKnown', setConsent);
  return hasConsent && Boolean(user?.shouldShowAd());
}
