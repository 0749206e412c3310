import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';

/** So long a new call waits at the most: the service may not answer at all. */
const PATIENCE_SECONDS = 5;

let ending: Promise<unknown> = Promise.resolve();

/** Ends every call that the service takes this phone to be in. */
export async function endOpenCalls(): Promise<void> {
  const client = ApiClient.sharedInstance();
  ending = Promise.all([client.hangupOngoingCalls(), client.hangupOngoingFriendsCalls()]);
  await ending;
}

/** A call that is placed before the old ones are ended would be ended with them. */
export const oldCallsEnded = () => rejectAfter(PATIENCE_SECONDS, ending).catch(() => {});
