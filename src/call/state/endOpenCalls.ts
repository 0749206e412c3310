import { ApiClient } from '@/api/ApiClient';

/** Ends every call that the service takes this phone to be in. */
export async function endOpenCalls(): Promise<void> {
  const client = ApiClient.sharedInstance();
  await Promise.all([client.hangupOngoingCalls(), client.hangupOngoingFriendsCalls()]);
}
