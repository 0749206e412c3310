import { useRef, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { FirstProfile } from '@/api/routes/signUp';
import { EventTracker } from '@/core/tracking/EventTracker';
import type { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { Alerts } from '@/ui/dialogs/Alerts';

/** Gives the service the newcomer's profile, while the newcomer goes on. */
export function useRegistration(tracker: ScreenTracker) {
  const [isRegistering, setRegistering] = useState(false);
  /** Whether the service has taken the profile that was sent last. */
  const last = useRef(Promise.resolve(false));

  async function send(profile: FirstProfile) {
    // One after the other, so that what was changed last stays.
    await last.current;
    tracker.trackAction('Register');
    setRegistering(true);
    try {
      await ApiClient.sharedInstance().registerInfo(profile);
      EventTracker.trackCompleteRegistration();
      return true;
    } catch (error) {
      Alerts.failure(error);
      return false;
    } finally {
      setRegistering(false);
    }
  }

  function register(profile: FirstProfile): Promise<boolean> {
    last.current = send(profile);
    return last.current;
  }

  /** Sends the profile again if it has not arrived. */
  const ensureRegistered = async (profile: FirstProfile) =>
    (await last.current) || register(profile);

  return { isRegistering, register, ensureRegistered };
}
