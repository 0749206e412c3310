import { Strings } from '@/i18n/Strings';
import type { IAPProductItem } from '../../state/IAPProductItem';
import type { PlanKind } from '../../state/kinds';
import { withoutFraction } from '../../state/prices';

const { formatString } = Strings;

const YEAR = 12;

/** "3 months" */
function lengthOf({ amount, unit }: IAPProductItem): string {
  const { week, weeks, month, months } = Strings;
  const [one, many] = unit === 'week' ? [week, weeks] : [month, months];
  return formatString(amount > 1 ? many : one, amount);
}

/** "$4.99 / mo", in the store's own words where it has them. */
function priceOf(item: IAPProductItem): string {
  const { amount, unit, total, perMonthText } = item;
  const text = amount > 1 ? perMonthText : total;
  return formatString(unit === 'week' ? Strings.perWeek : Strings.perMonth, text);
}

interface PlanWords {
  plan?: string;
  trial?: string;
  price: string;
  /** The sum that is charged at once, if it is more. */
  total?: string;
  button: string;
}

interface Situation {
  /** The number of free days for this member. */
  freeDays: number;
  /** While the store reviews this version, it wants the plan named first. */
  isAwesome?: boolean;
}

/** The texts of a paywall with a single plan. */
export function planWords(
  item: IAPProductItem,
  type: PlanKind | undefined,
  { freeDays, isAwesome }: Situation,
): PlanWords {
  const isYear = type === 'plus_premium' && item.amount === YEAR;
  const price = isYear
    ? `${withoutFraction(item.perMonth)}/${Strings.supportProgramUnitMonth}`
    : priceOf(item);
  const total = item.amount > 1 ? formatString(Strings.totalPay, item.total) : undefined;
  if (freeDays === 0)
    return {
      price: isYear ? `${Strings.purchaseIntroView_year}      ${price}` : price,
      total,
      button: Strings.purchaseIntroView_purchaseCTA,
    };
  const trial = formatString(Strings.freeTrial, freeDays);
  if (isAwesome)
    return {
      plan: `${formatString(Strings.membershipCase, lengthOf(item))}, ${price}`,
      trial,
      price: Strings.freeTrialAwesomeHint,
      total,
      button: Strings.freeTrialAwesomeCTA,
    };
  return {
    trial,
    price: formatString(Strings.freeTrialiOSHint, price),
    total,
    button: Strings.freeTrialiOSCTA,
  };
}
