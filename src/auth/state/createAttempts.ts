import { ApiClient } from '@/api/ApiClient';
import type { Credentials } from '@/api/routes/signUp';
import type { ScreenTracker } from '@/core/tracking/ScreenTracker';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { pushFields } from './pushFields';

/** The screen that offers the ways of signing in. */
export interface Chooser {
  navigator: Navigator;
  tracker: Pick<ScreenTracker, 'trackAction' | 'trackError'>;
  buttonClickEvent: (name: string) => void;
  setLoading: (loading: boolean) => void;
}

/** Runs when an attempt is over, for example to enable a button again. */
export type Done = () => void;
export const nothing: Done = () => {};

/** The attempts to sign in that are under way on one screen. */
export function createAttempts({ setLoading }: Pick<Chooser, 'setLoading'>) {
  let running = 0;
  let isAsking = false;
  return {
    /** A member who changes their mind starts a second attempt beside the first. */
    async attempt(run: () => Promise<unknown>, done: Done): Promise<void> {
      running += 1;
      setLoading(true);
      try {
        await run();
      } finally {
        running -= 1;
        setLoading(running > 0);
        done();
      }
    },
    /** Without a member when another sign-in is under way, or when the service is closed for maintenance. */
    async askServer(credentials: Credentials): Promise<User | null | undefined> {
      if (isAsking) return undefined;
      isAsking = true;
      try {
        const fields = { avatar_experiment: true, ...(await pushFields()), ...credentials };
        return await ApiClient.sharedInstance().login(fields);
      } finally {
        isAsking = false;
      }
    },
  };
}

export type Attempts = ReturnType<typeof createAttempts>;
