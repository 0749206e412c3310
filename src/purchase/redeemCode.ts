import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';

/**
 * Redeems a code for cans or a membership. Returns the service's message. `arrive` runs if it was redeemed after all,
 * though the member has read that there is no connection.
 */
export async function redeemCode(code: string, arrive: () => void): Promise<string | undefined> {
  const { takeReceipt } = await import('./state/takeReceipt');
  const reply = await payOnce(ApiClient.sharedInstance().redeemedCode, [{ code }], {
    arrive(late) {
      takeReceipt(late);
      arrive();
    },
  });
  takeReceipt(reply);
  return reply.message;
}
