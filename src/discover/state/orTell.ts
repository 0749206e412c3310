import { Alerts } from '@/ui/dialogs/Alerts';

/** Says why something that the member asked for was not done; whoever has shown it as done takes it back. */
export const orTell = <T>(work: Promise<T>): Promise<T> =>
  work.catch((error: unknown) => {
    Alerts.failure(error);
    throw error;
  });
