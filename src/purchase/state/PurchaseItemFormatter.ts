import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { IAPProductItem } from './IAPProductItem';
import type { PurchaseKind } from './kinds';
import { percentSaved, stringPriceFormat } from './prices';

/** The texts of a plan or pack on a paywall. Absent ones are not shown. */
export interface PlanDisplayItem {
  /** The product that the entry buys. */
  item: IAPProductItem;
  index: number;
  /** The badge or heading, such as "Save 10%". */
  title?: string;
  /** The length of the plan, or the content of the pack. */
  desc?: string;
  /** The price of one week or month, or of the pack, without the currency. */
  price?: string;
  unit?: string;
  /** The total price, formatted by the store. */
  total_price?: string;
  /** The length of a plan in its unit. */
  month?: number;
  highlightHint?: string;
  buttonText: string;
  /** Yen: the monthly price that is crossed out. */
  fakePrice?: number;
}

const { formatString } = Strings;

const YEAR = 12;
const WEEKS = 4;

const base = (item: IAPProductItem) => ({ item, index: item.index, total_price: item.total });
const packPrice = ({ product }: IAPProductItem) => stringPriceFormat(product.price.toFixed(2));
const perUnit = ({ perMonth }: IAPProductItem) => String(perMonth);

/** The saving compared with the first plan over the same time. */
const saved = ({ basePrice, amount, product }: IAPProductItem, unitsAMonth = 1) =>
  percentSaved(unitsAMonth * basePrice * amount, product.price);

const off = (percent?: number) => (percent === undefined ? undefined : `${percent}% off`);

const saving = (template: string, percent?: number) =>
  percent ? formatString(template, '', `${percent}%`) : undefined;

/** "3 months" */
const lengthOf = ({ unit, amount }: IAPProductItem) => {
  if (unit === 'week') return formatString(Strings.supportProgramsDescWeek, amount);
  return amount > 1
    ? formatString(Strings.supportProgramsDesc, amount)
    : Strings.supportProgramsDesc1;
};

const liteTitles = [
  Strings.liteVipProduct_1d,
  Strings.liteVipProduct_1w,
  Strings.liteVipProduct_1m,
];

/** Plans that are used up, the longest first. */
const formatLitePremium = (items: readonly IAPProductItem[]): PlanDisplayItem[] =>
  items
    .map((item, index) => ({
      item,
      index,
      title: liteTitles[index],
      price: packPrice(item),
      buttonText: Strings.cansChoice,
    }))
    .reverse();

/** The packs that the service offers to this member, the largest first. */
function regularCans(items: readonly IAPProductItem[]): PlanDisplayItem[] {
  const { cansProducts, enableDailyLimit, dailyLimitConfig } = session.user ?? {};
  const matches = ({ count }: IAPProductItem) => {
    const price = dailyLimitConfig?.cans_per_match;
    if (!enableDailyLimit || !price) return '';
    return ` ${formatString(Strings.dailyLimitUnit, Math.floor(count / price))}`;
  };
  return items
    .map((item, index) => ({
      item,
      index,
      title: item.highlight ? `🔥 ${Strings.purchaseDetailView_mostPopular}` : undefined,
      desc: formatString(Strings.cansDesc, item.count) + matches(item),
      price: packPrice(item),
      buttonText: Strings.cansChoice,
    }))
    .filter(({ item }) => cansProducts?.includes(item.count))
    .reverse();
}

/** The star and match plans, the longest first. Their shortest is for one week. */
const regularPrograms = (items: readonly IAPProductItem[]): PlanDisplayItem[] =>
  items
    .filter(({ index }) => index <= 2)
    .map((item): PlanDisplayItem => {
      const entry = { ...base(item), buttonText: Strings.programChoice };
      if (item.unit === 'week')
        return {
          ...entry,
          desc: Strings.programDesc1,
          price: String(item.product.price),
          unit: Strings.programUnitWeek,
        };
      return {
        ...entry,
        title:
          item.index === 1
            ? Strings.programTitle1
            : saving(Strings.programTitle, saved(item, WEEKS)),
        desc: lengthOf(item),
        price: perUnit(item),
        unit: Strings.programUnitMonth,
        month: item.amount,
      };
    })
    .reverse();

const flags = RemoteConfigManager.sharedInstance();

/** The way in which large memberships are compared. */
function modeOf(type: PurchaseKind): 'weekly' | 'monthly' | 'classic' {
  if (type === 'premium' && flags.isAurixWeeklyPlanEnable()) return 'weekly';
  if (type !== 'premium_aurix' || !flags.isPremiumAurixPaywallEnable()) return 'classic';
  return flags.isPremiumAurixWeeklyPlanEnable() ? 'weekly' : 'monthly';
}

/** The indexes of the popular plan and of the best value. */
const marked = { weekly: [1, 3], monthly: [0, 2], classic: [] } as const;

function markOf(mode: keyof typeof marked, index: number): string | undefined {
  const [popular, best] = marked[mode];
  if (index === popular) return Strings.purchaseItem_popular;
  return index === best ? Strings.purchaseItem_goodDeal : undefined;
}

/** The plans of the large memberships; the longest first, except in the newer two modes. */
function regularSupportPrograms(
  items: readonly IAPProductItem[],
  type: PurchaseKind = 'premium',
): PlanDisplayItem[] {
  const mode = modeOf(type);
  const entries = items.map((item): PlanDisplayItem => {
    const { index, unit, basePrice, perMonth } = item;
    const entry = {
      ...base(item),
      desc: lengthOf(item),
      month: item.amount,
      buttonText: Strings.supportProgramChoice,
      highlightHint: markOf(mode, index),
    };
    if (mode === 'weekly') {
      const price = unit === 'week' ? perMonth : perMonth / WEEKS;
      const percent = index === 0 ? undefined : percentSaved(basePrice, price);
      return {
        ...entry,
        price: price.toFixed(2),
        unit: Strings.supportProgramUnitWeek,
        title: off(percent),
      };
    }
    const percent = index === 0 ? undefined : saved(item);
    const classicTitle = index <= 2 ? saving(Strings.supportProgramsTitle1, percent) : undefined;
    return {
      ...entry,
      price: perUnit(item),
      unit: Strings.supportProgramUnitMonth,
      title: mode === 'monthly' ? off(percent) : classicTitle,
    };
  });
  return mode === 'classic' ? entries.reverse() : entries;
}

/** Yen: the heading has the total price, and the monthly price is compared with a crossed-out one. */
const japanEntry = (item: IAPProductItem, isYear: boolean): PlanDisplayItem => {
  const amount = isYear ? 1 : item.amount;
  const template = isYear ? Strings.iapProduct_supportProgramsDesc2 : Strings.supportProgramsDesc;
  return {
    ...base(item),
    title: `${formatString(template, amount)}   ${item.total}`,
    desc: lengthOf(item),
    price: perUnit(item),
    unit: isYear ? Strings.iapProduct_programUnitYear : Strings.supportProgramUnitMonth,
    month: amount,
    buttonText: Strings.supportProgramsContentButton,
  };
};

const japanRegularSupportPrograms = (items: readonly IAPProductItem[]): PlanDisplayItem[] =>
  items
    .filter(({ index }) => index <= 3)
    .map((item) => {
      const entry = japanEntry(item, item.index === 3 && item.amount === YEAR);
      return { ...entry, title: `${Strings.membership}\n${entry.title}`, fakePrice: 5000 };
    })
    .reverse();

const japanRegularPrograms = (items: readonly IAPProductItem[]): PlanDisplayItem[] =>
  items
    .filter(({ index }) => index <= 4)
    .map((item) => {
      const entry = japanEntry(item, item.index >= 3 && item.amount === YEAR);
      if (item.unit !== 'week') return { ...entry, fakePrice: 3800 };
      const desc = Strings.programDesc1;
      return { ...entry, title: undefined, desc, unit: Strings.programUnitWeek, fakePrice: 3800 };
    })
    .reverse();

/** Turns products into entries for paywalls. */
export const PurchaseItemFormatter = {
  formatLitePremium,
  regularCans,
  regularPrograms,
  regularSupportPrograms,
  japanRegularPrograms,
  japanRegularSupportPrograms,
};
