import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';

/** Redeems a code for cans or a membership. Returns the service's message. */
export async function redeemCode(code: string): Promise<string | undefined> {
  const { takeReceipt: arrive } = await import('./state/takeReceipt');
  const reply = await payOnce(ApiClient.sharedInstance().redeemedCode, [{ code }], { arrive });
  arrive(reply);
  return reply.message;
}
