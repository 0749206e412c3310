/** What the stores sell. A product's id says by its words to which paywall it belongs. */
export interface Product {
  readonly id: string;
  readonly type: 'consumable' | 'auto_renew_subscription';
  /** US dollars. */
  readonly price: number;
  readonly cans?: number;
  readonly membership?: { amount: number; unit: 'week' | 'month' };
  /** The marks on the member's plan. */
  readonly grants?: Record<string, true>;
  /** Minutes of a profile boost. */
  readonly boost?: number;
}

const cans = (amount: number, price: number): Product => ({
  id: `app.orlem.cans.${amount}`,
  type: 'consumable',
  price,
  cans: amount,
});

const plans = (
  kind: string,
  prices: readonly [number, number, number],
  grants: Record<string, true>,
): Product[] =>
  [1, 3, 6].map((amount, i) => ({
    id: `app.orlem.${kind}.${amount}`,
    type: 'auto_renew_subscription',
    price: prices[i] ?? 0,
    membership: { amount, unit: 'month' },
    grants,
  }));

const coin = [
  cans(60, 0.99),
  cans(300, 4.99),
  cans(680, 9.99),
  cans(2100, 29.99),
  cans(3600, 49.99),
  cans(7500, 99.99),
];
const star = plans('star', [9.99, 23.99, 38.99], { is_star_premium: true });
const match = plans('match', [9.99, 23.99, 38.99], { is_match_premium: true });
const premium = plans('premium', [14.99, 35.99, 59.99], { is_premium: true });
const vip = plans('vip', [14.99, 35.99, 59.99], {
  is_premium: true,
  is_star_premium: true,
  is_match_premium: true,
});
const aurix = plans('aurix', [29.99, 74.99, 129.99], {
  is_premium: true,
  is_star_premium: true,
  is_match_premium: true,
  is_premium_aurix: true,
});
const spotlight = [30, 60].map(
  (boost): Product => ({
    id: `app.orlem.spotlight.${boost}`,
    type: 'consumable',
    price: boost / 15 - 0.01,
    boost,
  }),
);
const bundle: Product = { ...cans(180, 1.99), id: 'app.orlem.bundle.180' };

export const bundleProduct = bundle.id;

const every = [...coin, ...star, ...match, ...premium, ...vip, ...aurix, ...spotlight, bundle];

export const productWithId = (id: unknown): Product | undefined =>
  every.find((product) => product.id === id);

const ids = (...lists: Product[][]) => lists.flat().map(({ id }) => id);

const groups = {
  general: { all: ids(coin, premium), coin, membership: premium },
  star: { all: ids(star), membership: star },
  match: { all: ids(match), membership: match },
  vip: { all: ids(vip, aurix), membership: vip, premium_aurix_membership: aurix },
  aurix: { all: ids(aurix), membership: aurix, premium_aurix_membership: aurix },
  spotlight: { all: ids(spotlight), specific_premium_membership: spotlight },
};

/** Which group each paywall shows; the two stores name the same choice differently. */
const choice = {
  taplytics: ['general', 'general'],
  taplytics_bundle: [
    {},
    {
      match: 'match',
      match_v3: 'match',
      star: 'star',
      star_v3: 'star',
      vip: 'vip',
      vip_v3: 'vip',
      premium_aurix: 'aurix',
      ol_spotlight: 'spotlight',
    },
  ],
  discounted_vip_bundle: { vip: 'vip' },
  plus_bundle_v2: { vip: 'vip' },
  consumable_vip_bundle: {},
};

export const store = {
  iap_type: { ios: choice, android: choice },
  iap_products: { ios: groups, android: groups },
  cans_products: coin.map(({ cans: amount }) => amount),
};
