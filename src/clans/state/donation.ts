import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';
import { session } from '@/core/session/state';
import { changeOwnClan, renewClan } from './ownClan';

export const DonationItem = {
  Cans5: '5',
  Cans10: '10',
  Cans50: '50',
  Cans500: '500',
  CansCustom: 'custom',
} as const;
export type DonationItem = (typeof DonationItem)[keyof typeof DonationItem];

/** The chosen amount as text; a typed one stays as it is. */
export const amountText = (item: DonationItem, typed: string) =>
  item === DonationItem.CansCustom ? typed || '0' : item;

/** Whole cans; anything else counts as none. */
export const cansIn = (text: string) => (/^\d+$/.test(text) ? Number(text) : 0);

/** Typing an amount chooses it. */
export const afterTyping = (item: DonationItem, typed: string): DonationItem =>
  Number(typed) > 0 ? DonationItem.CansCustom : item;

/**
 * Answers whether the service took the cans. `arrive` runs if it did after all, though the member has read that there is
 * no connection.
 */
export async function donate(cans: number, arrive = () => {}): Promise<boolean> {
  const group_id = session.user?.groupConfig?.group_id;
  if (!group_id) return false;
  const { clanDonation } = ApiClient.sharedInstance();
  const { success, coin } = await payOnce(clanDonation, [{ group_id, coin: cans }], {
    cans,
    arrive() {
      void renewClan(['coin']);
      arrive();
    },
  });
  if (!success) return false;
  if (coin !== undefined) changeOwnClan({ coin });
  return true;
}
