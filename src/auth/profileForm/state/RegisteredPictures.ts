import type { ApiClient } from '@/api/ApiClient';

/** A picture as the service keeps it for a newcomer: plain, and blurred in three steps. */
export type RegisteredPictures = Awaited<
  ReturnType<ReturnType<typeof ApiClient.sharedInstance>['picturesForRegister']>
>;
