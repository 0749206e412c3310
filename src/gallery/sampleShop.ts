/*
 * Provides the goods and the member record that shop pages can be tried with. Short price lists
 * pass through one function that writes both halves of a product, the server's record and the
 * store's price, and joins them in an IAPProductItem. The member record beside them switches on
 * the offers and introductions, with times counted from the moment the module loads.
 */
import { HOUR_S } from '@/core/time/units';
import type { User } from '@/models/User';
import type { ProductRecord } from '@/models/user/purchaseFields';
import { IAPProductItem } from '@/purchase/state/IAPProductItem';

/**
 * A product as it is written down here: the server's record without its id, which comes from the
 * place on the shelf, plus the price.
 */
interface Sold extends Omit<ProductRecord, 'id'> {
  /**
   * Price in whole Taiwan dollars.
   */
  nt: number;
  /**
   * Gives the product an introductory price of 0 while its regular price stays as it is.
   */
  beginsFree?: boolean;
}

/**
 * Writes the store's half. A price of 1490 becomes "NT$1,490.00": the fixed "en" locale sets the
 * comma, and the decimals are appended as text, so prices have to be whole numbers.
 */
const priced = (price: number, beginsFree?: boolean) => ({
  price,
  introductoryPrice: beginsFree ? { price: 0, text: 'Free' } : undefined,
  priceText: `NT$${price.toLocaleString('en')}.00`,
  currency: 'TWD',
  currencySymbol: 'NT$',
});

/**
 * The first product sets the base for the whole shelf: its price divided by its membership amount,
 * or by 1 without a membership. For premium that is 590 / 1 = 590, for cans 33. Order therefore
 * matters. An empty list gives no items.
 */
function shelf(category: 'coin' | 'lite_vip' | 'membership', name: string, products: Sold[]) {
  const [first] = products;
  const base = first ? first.nt / (first.membership?.amount ?? 1) : 0;
  // The price and the flag are taken off, so the record keeps only its own fields. Both halves get
  // the same id, such as app.orlem.vip.1 for three months of premium; reordering a shelf changes
  // these ids.
  return products.map(({ nt, beginsFree, ...record }, index) => {
    const id = `app.orlem.${name}.${index}`;
    return new IAPProductItem(
      category,
      { id, ...record },
      { id, ...priced(nt, beginsFree) },
      index,
      base,
    );
  });
}

/**
 * Shorthand for a membership counted in months; nothing is highlighted unless asked for.
 */
const months = (amount: number, nt: number, highlight = false): Sold => ({
  nt,
  highlight,
  membership: { amount, unit: 'month' },
});

/**
 * The counts are the same three numbers as cansProducts in the member record below.
 */
export const cans = shelf('coin', 'cans', [
  { nt: 33, count: 100 },
  { nt: 90, count: 300, highlight: true },
  { nt: 290, count: 1000 },
]);
/**
 * Three months cost 1490, about 497 a month against the base of 590.
 */
export const premium = shelf('membership', 'vip', [
  months(1, 590),
  months(3, 1490, true),
  months(6, 2690),
]);
export const aurix = shelf('membership', 'aurix', [
  months(1, 890),
  months(3, 2290, true),
  months(12, 7990),
]);
/**
 * The spread adds the free beginning to an ordinary month at 390, which the shorthand has no
 * parameter for.
 */
export const star = shelf('membership', 'star', [
  { nt: 150, membership: { amount: 1, unit: 'week' } },
  { ...months(1, 390), beginsFree: true },
  months(3, 990),
]);
/**
 * These have neither a count nor a membership, so the base is simply the first price, 60.
 */
export const lite = shelf('lite_vip', 'lite', [
  { nt: 60 },
  { nt: 190, highlight: true },
  { nt: 490 },
]);

/**
 * Shared by two introductions, while the one for star takes just the first page. The last page has
 * no id and no background colour, so it also shows how a page looks without them.
 */
const pages = [
  {
    id: 'NearBy',
    title: 'See who is near',
    desc: 'Meet the voices of your own street, and say hello first.',
    icon_font: 'icon_locate',
    icon_color: '#7B39FB',
    background_color: '#EFE6FF',
  },
  {
    id: 'MatchSpeedUp',
    title: 'Get matched first',
    desc: 'You stand at the head of the line.',
    icon_font: 'icon_heart',
    icon_color: '#C42C6E',
    background_color: '#FFE3EC',
    subIcon: { backgroundColor: '#7B39FB', text: '2×' },
  },
  { title: 'No more ads', desc: 'Only voices.', icon_font: 'icon_mute', icon_color: '#0074E2' },
];

/**
 * Read once at load, so both offers start at the same moment and do not start again when a page is
 * reopened. It goes into start_time in milliseconds and into assigned_at divided by 1000, in
 * seconds.
 */
const now = Date.now();

/** The record of a member who is offered everything. */
export const offered: Partial<User> = {
  limitedSellConfig: {
    enabled: true,
    start_time: now,
    time_limit: HOUR_S,
    scenario: 'time_quota',
    quota: 20,
    purchase_desc: 'Ends in {0}',
    quota_banner_hint: '{0} left',
    match: {
      title: '7 days for free',
      desc: 'Orlem Boost',
      top_color: '#7A2340',
      bottom_color: '#3D1A2C',
    },
  },
  iapIntroductoryConfigV3: {
    enabled: true,
    assigned_at: now / 1000,
    time_limit: HOUR_S,
    purchase_desc: 'Ends in {0}',
    orlem_aurix: {
      title: 'For your first month',
      item_name: 'Orlem Aurix',
      original_price: '{0} a month',
      price_hint: 'First month',
      iap_hint: 'Then {0} a month, until you cancel.',
      cta: 'Start the first month',
      privilege: ['First in line', 'Call whoever is online', 'Choose whom you meet'],
    },
  },
  coin: 120,
  cansProducts: [100, 300, 1000],
  membership: {},
  vipIntroV2Config: {
    enabled: true,
    dialog_color: '#4B2A8C',
    buy_cta: 'Get Orlem Aurix',
    intro_pager: pages,
  },
  premiumAurixIntroConfig: {
    enabled: true,
    dialog_color: '#5A4A1C',
    buy_cta: 'Get Premium Aurix',
    intro_pager: pages,
  },
  starIntroV2Config: {
    enabled: true,
    dialog_color: '#1F4E8C',
    buy_cta: 'Start free trial',
    intro_pager: pages.slice(0, 1),
  },
  cansIntroV2Config: {
    enabled: true,
    dialog_color: '#1F4E8C',
    buy_cta: 'Get cans',
    show_upgrade_button: true,
    upgrade_hint: 'Members talk for as long as they like.',
    upgrade_cta: 'See the plans',
    intro_pager: [
      { title: 'Cans open doors', desc: 'Skip the line and call a host.', icon_font: 'icon_can' },
    ],
  },
  helloIntroConfig: {
    enabled: true,
    buy_cta: 'Get waves',
    hello_products: [
      { cans: 100, amount: 10 },
      { cans: 300, amount: 40 },
      { cans: 1000, amount: 150 },
    ],
    intro_pager: [
      {
        scenario: 'hello',
        title: 'Say hello to more people',
        desc: 'A wave opens the conversation.',
        icon_font: 'icon_hello',
        icon_color: '#0074E2',
      },
    ],
  },
};
