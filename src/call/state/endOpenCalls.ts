import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';

/** The longest wait of a new call, in case the service doesn't answer. */
const PATIENCE_SECONDS = 5;

let ending: Promise<unknown> = Promise.resolve();

/** Ends all calls that the service has open for this phone. */
export async function endOpenCalls(): Promise<void> {
  const client = ApiClient.sharedInstance();
  ending = Promise.all([client.hangupOngoingCalls(), client.hangupOngoingFriendsCalls()]);
  await ending;
}

/** A call placed before the old ones have ended would end with them. */
export const oldCallsEnded = () => rejectAfter(PATIENCE_SECONDS, ending).catch(() => {});
