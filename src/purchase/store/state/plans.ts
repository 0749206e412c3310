import { session } from '@/core/session/state';
import { freeDaysOf } from '../../state/choosePaywall';
import { IAPManager } from '../../state/IAPManager';
import type { IAPProductItem } from '../../state/IAPProductItem';

const lists = {
  match_premium: IAPManager.matchPremiumItems,
  star_premium: IAPManager.starPremiumItems,
  premium: IAPManager.vipItems,
};

/** The memberships that the store sells. */
export type StorePlan = keyof typeof lists;

export const isPlan = (type: string): type is StorePlan => Object.hasOwn(lists, type);

export const plansOf = (kind: StorePlan) => lists[kind]();

const isMonth = ({ unit, amount }: IAPProductItem) => unit === 'month' && amount === 1;

/** The plan of the main button; the others are in a list. */
export const monthOf = (kind: StorePlan) => plansOf(kind).find(isMonth);

/** The free days of the plan for this member. */
export function freeDaysIn(kind: StorePlan, item = monthOf(kind)): number {
  const { user } = session;
  return user && item ? freeDaysOf(user, item, kind) : 0;
}
