import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';

/** Gives the member what a code brings: cans, a membership. Answers what the service says about it. */
export async function redeemCode(code: string): Promise<string | undefined> {
  const reply = await payOnce(ApiClient.sharedInstance().redeemedCode, [{ code }]);
  const { takeReceipt } = await import('./state/takeReceipt');
  takeReceipt(reply);
  return reply.message;
}
