import type { ProductRecord } from '@/models/user/purchaseFields';

/** The price list of the stores: one for each of these countries, the last three with money that has no cents. */
export const currencies = ['USD', 'TWD', 'JPY', 'KRW'] as const;
type Prices = readonly [dollars: number, TWD: number, JPY: number, KRW: number];

type Unit = 'day' | 'week' | 'month';

export interface Product {
  /** Its words tell the app to which paywall it belongs. */
  readonly id: string;
  readonly type: 'consumable' | 'auto_renew_subscription';
  readonly prices: Prices;
  /** A store account's price for the first time, 0 for free days. */
  readonly firstPrices?: Prices;
  readonly cans?: number;
  readonly highlight?: boolean;
  readonly membership?: { readonly amount: number; readonly unit: Unit };
  /** Fields that the plan sets in the member's record. */
  readonly grants?: Readonly<Record<string, string | true>>;
  /** Amounts that are added to the member's record. */
  readonly gifts?: Readonly<
    Partial<Record<'boost_minutes' | 'speed_boosts' | 'gender_ticket', number>>
  >;
  /** One of these badges, by the names of their pictures. */
  readonly badges?: readonly string[];
}

const FREE: Prices = [0, 0, 0, 0];

const pack = (id: string, prices: Prices, brings: Partial<Product>): Product => ({
  id: `app.orlem.${id}`,
  type: 'consumable',
  prices,
  ...brings,
});

const star = { category: 'star', is_star_premium: true } as const;
const match = { category: 'match', is_match_premium: true } as const;
const vip = { ...star, ...match, category: 'vip', is_premium: true } as const;
const aurix = { ...vip, category: 'vip_aurix', is_premium_aurix: true } as const;

const plan = (
  id: string,
  [amount, unit]: [number, Unit],
  prices: Prices,
  grants: Product['grants'],
  more: Partial<Product> = {},
): Product => ({
  id: `app.orlem.${id}`,
  type: 'auto_renew_subscription',
  prices,
  membership: { amount, unit },
  grants,
  ...more,
});

const starTrial = { ...star, star_free_trial_redeemed: true } as const;
const matchTrial = { ...match, match_free_trial_redeemed: true } as const;
const free = { firstPrices: FREE };
const firstMonth = { firstPrices: [11.49, 450, 1_750, 9_900] } as const;
const passing = { type: 'consumable' } as const;

/** How long one time in the spotlight is. */
export const SPOTLIGHT_MINUTES = 60;

/** Everything that is sold, by the group in which it is offered. In each the service's order is that of the app. */
export const products = {
  cans: [
    pack('cans.100', [1.99, 60, 300, 2_500], { cans: 100 }),
    pack('cans.300', [4.99, 150, 750, 6_500], { cans: 300, highlight: true }),
    pack('cans.1000', [14.99, 450, 2_250, 19_500], { cans: 1000 }),
  ],
  star: [
    plan('star.week.1', [1, 'week'], [3.99, 90, 450, 2_900], star),
    plan('star.month.1', [1, 'month'], [9.99, 300, 1_490, 9_900], starTrial, free),
    plan('star.month.3', [3, 'month'], [23.99, 720, 3_600, 23_900], star),
  ],
  match: [
    plan('match.week.1', [1, 'week'], [3.99, 90, 450, 2_900], match),
    plan('match.month.1', [1, 'month'], [9.99, 300, 1_490, 9_900], matchTrial, free),
    plan('match.month.3', [3, 'month'], [23.99, 720, 3_600, 23_900], match),
  ],
  vip: [
    plan('vip.week.1', [1, 'week'], [4.99, 190, 750, 4_200], vip),
    plan('vip.month.1', [1, 'month'], [14.99, 590, 2_290, 12_900], vip),
    plan('vip.month.3', [3, 'month'], [37.99, 1_490, 5_800, 32_900], vip),
    plan('vip.month.6', [6, 'month'], [64.99, 2_590, 9_900, 55_900], vip),
  ],
  aurix: [
    plan('aurix.week.1', [1, 'week'], [9.99, 350, 1_500, 8_600], aurix),
    plan('aurix.month.1', [1, 'month'], [29.99, 1_090, 4_490, 25_900], aurix, { cans: 30 }),
    plan('aurix.month.3', [3, 'month'], [74.99, 2_690, 11_200, 64_900], aurix, { cans: 100 }),
    plan('aurix.month.12', [12, 'month'], [239.99, 8_590, 35_900, 206_900], aurix, { cans: 500 }),
  ],
  /** The first month for less. The app asks for the version of the offer that the member has. */
  introduction: [
    plan('vip.intro.v4.month.1', [1, 'month'], [14.99, 590, 2_290, 12_900], vip, firstMonth),
    plan('vip.intro.v3.month.1', [1, 'month'], [14.99, 590, 2_290, 12_900], vip, firstMonth),
  ],
  aurixIntroduction: [
    plan('aurix.intro.v4.month.1', [1, 'month'], [29.99, 1_090, 4_490, 25_900], aurix, {
      firstPrices: [19.99, 750, 2_990, 17_900],
    }),
  ],
  /** The number at the end is that of the free days. */
  plus: [plan('vip.plus.trial.14', [12, 'month'], [99.99, 3_990, 15_900, 89_900], vip, free)],
  /** They end by themselves. */
  lite: [
    plan('lite.day.1', [1, 'day'], [1.49, 50, 230, 1_500], vip, passing),
    plan('lite.week.1', [1, 'week'], [4.99, 190, 750, 4_200], vip, passing),
    plan('lite.month.1', [1, 'month'], [14.99, 590, 2_290, 12_900], vip, passing),
  ],
  spotlight: [
    pack('spotlight.60', [3.49, 110, 530, 4_500], {
      gifts: { boost_minutes: SPOTLIGHT_MINUTES },
    }),
  ],
  /** Each is offered once, when those before it have been bought. */
  bundles: [
    pack('bundle.300', [2.99, 90, 450, 3_900], {
      cans: 300,
      gifts: { speed_boosts: 2, gender_ticket: 3 },
      badges: ['glowing-star', 'rainbow', 'four-leaf-clover'],
    }),
    pack('bundle.1000', [9.99, 300, 1_490, 12_900], {
      cans: 1000,
      gifts: { speed_boosts: 5, gender_ticket: 10 },
      badges: ['gem-stone', 'crown', 'rocket'],
    }),
  ],
} as const satisfies Record<string, readonly Product[]>;

/** How many waves the cans of a pack buy. */
export const helloProducts = [
  { cans: 100, amount: 10 },
  { cans: 300, amount: 35 },
  { cans: 1000, amount: 130 },
];

const every: readonly Product[] = Object.values(products).flat();

export const productWithId = (id: unknown): Product | undefined =>
  every.find((product) => product.id === id);

/** A product as the member's record names it. */
export const recordOf = ({
  id,
  type,
  prices: [price],
  cans: count,
  highlight,
  membership,
}: Product): ProductRecord => ({ id, type, price, count, highlight, membership });
