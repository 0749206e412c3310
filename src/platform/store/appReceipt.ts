import { getReceiptDataIOS, type Purchase, requestReceiptRefreshIOS } from 'expo-iap';
import type { Receipt } from './types';

/*
 * An iPhone has a single receipt for all purchases in the app, and adds a new one with a short delay. It is signed but
 * not encrypted, so the purchase numbers can be read in it.
 */

const LOOK_MS = 500;
const MOST_LOOKS = 6;

const written = () =>
  getReceiptDataIOS().then(
    (receipt) => receipt ?? '',
    () => '',
  );
const renewed = () => requestReceiptRefreshIOS().catch(() => '');

function isIn(receipt: string, { id }: Purchase): boolean {
  try {
    return atob(receipt).includes(id);
  } catch {
    return false;
  }
}

export const wholeReceipt = async () => (await written()) || renewed();

/** The current receipt. */
export async function receiptWith(purchase: Purchase): Promise<Receipt> {
  const data = await written();
  return { data, isOld: !isIn(data, purchase) };
}

/** Waits until the receipt contains the purchase. After a payment the phone may ask for the password to renew it. */
export async function freshReceiptWith(purchase: Purchase, isAwaited: boolean): Promise<Receipt> {
  for (let looks = 0; looks < MOST_LOOKS; looks++) {
    const receipt = await receiptWith(purchase);
    if (!receipt.isOld) return receipt;
    await new Promise((resolve) => setTimeout(resolve, LOOK_MS));
  }
  const data = isAwaited && (await renewed());
  return data ? { data } : receiptWith(purchase);
}
