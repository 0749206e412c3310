import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';

/** Gives the member what a code brings: cans, a membership. Answers what the service says about it. */
export async function redeemCode(code: string): Promise<string | undefined> {
  const reply = await ApiClient.sharedInstance()
    .redeemedCode({ code })
    .catch((error) => {
      // The cans may have come all the same.
      if (!isRefusal(error)) quietly(refreshUserCoin);
      throw error;
    });
  const { takeReceipt } = await import('./state/takeReceipt');
  takeReceipt(reply);
  return reply.message;
}
