import { ApiClient } from '@/api/ApiClient';
import { cansPaid, payOnce } from '@/core/payOnce';
import { consumeUserCoin, updateUserCoin } from '@/core/session/member';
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

/** The amount as it is read out: what has been typed stays as it is. */
export const amountText = (item: DonationItem, typed: string) =>
  item === DonationItem.CansCustom ? typed || '0' : item;

/** Whole cans; anything else counts as none. */
export const cansIn = (text: string) => (/^\d+$/.test(text) ? Number(text) : 0);

/** Typing an amount chooses it. */
export const afterTyping = (item: DonationItem, typed: string): DonationItem =>
  Number(typed) > 0 ? DonationItem.CansCustom : item;

/** Answers whether the service has taken the cans. */
export async function donate(cans: number): Promise<boolean> {
  const group_id = session.user?.groupConfig?.group_id;
  if (!group_id) return false;
  const client = ApiClient.sharedInstance();
  const findCans = cansPaid(cans);
  return payOnce(
    `${cans} cans for clan ${group_id}`,
    async () => {
      const { success = false, coin } = await client.clanDonation({ group_id, coin: cans });
      if (!success) return false;
      consumeUserCoin(cans);
      if (coin !== undefined) changeOwnClan({ coin });
      return true;
    },
    async () => {
      const coin = await findCans();
      if (coin === undefined) return undefined;
      updateUserCoin(coin);
      void renewClan(['coin']);
      return true;
    },
  );
}
