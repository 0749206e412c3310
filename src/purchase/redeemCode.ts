import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';

/** Redeems a code for cans or a membership. Returns the service's message. */
export async function redeemCode(code: string): Promise<string | undefined> {
  const reply = await payOnce(ApiClient.sharedInstance().redeemedCode, [{ code }]);
  const { takeReceipt } = await import('./state/takeReceipt');
  takeReceipt(reply);
  return reply.message;
}
