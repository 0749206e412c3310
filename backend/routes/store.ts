import type { StoreProduct, StorePurchase } from '@/platform/store/types';
import type { ApiRequest, Handler } from '../http/ApiRequest';
import { currencies, type Product, productWithId } from '../world/products';
import { Refusal } from '../world/Refusal';
import { notThere } from '../world/refusals';
import type { StorePurchase as Purchase } from '../world/Store';
import { say, wordsFor } from '../world/words';

/** How long the approval of a purchase takes, as by a parent. */
const ALLOWED_AFTER_MS = 5_000;

/** Each phone's owner has an account in the store of that phone. */
export const accountOf = ({ text }: ApiRequest): string => {
  if (!text('account'))
    throw new Refusal({
      en: 'Please sign in to the store.',
      zh: '請先登入商店。',
      ko: '스토어에 로그인해 주세요.',
    });
  return `${text('phone')} ${text('account')}`;
};

const isIPhone = ({ text }: ApiRequest) => text('phone') === 'ios';

/** The account's country, which the phone's language tells. */
const countries: readonly [RegExp, (typeof currencies)[number]][] = [
  [/^zh\b.*\bTW\b/i, 'TWD'],
  [/^ja\b/i, 'JPY'],
  [/^ko\b/i, 'KRW'],
];

const familyOf = (product?: Product) => String(product?.grants?.category).split('_')[0];

/**
 * Whether the account has used up its first offer. An iPhone has one for each family of plans, Android one of free
 * days and one of a cheap first month.
 */
function hasBegunForLess(request: ApiRequest, product: Product): boolean {
  const isFree = ({ firstPrices }: Product) => firstPrices?.[0] === 0;
  return request.world.store.history(accountOf(request)).some(({ productId }) => {
    const had = productWithId(productId);
    if (!had?.firstPrices) return false;
    return isIPhone(request)
      ? familyOf(had) === familyOf(product)
      : isFree(had) === isFree(product);
  });
}

const free = say('Free', '免費', '무료');

function priced(request: ApiRequest, product: Product): StoreProduct {
  const { id, prices, firstPrices } = product;
  const currency = countries.find(([tag]) => tag.test(request.text('language')))?.[1] ?? 'USD';
  const written = new Intl.NumberFormat('en-US', { style: 'currency', currency });
  const place = currencies.indexOf(currency);
  const price = prices[place] ?? 0;
  const first = firstPrices?.[place];
  return {
    id,
    price,
    priceText: written.format(price),
    currency,
    currencySymbol: written.format(0).replace(/[\d.]/g, ''),
    ...(first !== undefined &&
      !hasBegunForLess(request, product) && {
        introductoryPrice: {
          price: first,
          text: first ? written.format(first) : wordsFor(request, free),
        },
      }),
  };
}

const soldHere = ({ text }: ApiRequest): Product => {
  const product = productWithId(text('productId'));
  if (!product) throw notThere();
  return product;
};

function purchaseFor(request: ApiRequest, purchase: Purchase): StorePurchase {
  const { store } = request.world;
  const { orderId: id, productId, type, buyer, isFinished } = purchase;
  const receipt = isIPhone(request) ? { data: wholeReceipt(request) } : store.write([purchase]);
  return { id, productId, type, buyer, isFinished, receipt };
}

/** As an iPhone's: everything in one text, which can be read, but not changed. */
const wholeReceipt = (request: ApiRequest): string => {
  const { store } = request.world;
  const { data, signature } = store.write(store.history(accountOf(request)));
  return Buffer.from(`${data}.${signature}`).toString('base64');
};

/** The stores of the phones that a browser plays. */
export const store: Record<string, Handler> = {
  'POST /store/products': (request) => ({
    products: request.list('ids').flatMap((id) => {
      const product = productWithId(id);
      return product?.type === request.text('type') ? [priced(request, product)] : [];
    }),
  }),
  'POST /store/buy': (request) => {
    const { world, text, flag, list } = request;
    const account = accountOf(request);
    const product = soldHere(request);
    // On an iPhone a plan takes the place of another one of its family; on Android the app says which it replaces.
    const replaces = isIPhone(request)
      ? world.store.plans(account).filter((id) => familyOf(productWithId(id)) === familyOf(product))
      : list('replaces').map(String);
    const order = { account, product, buyer: text('buyer'), replaces };
    if (!flag('isPending')) return { purchase: purchaseFor(request, world.store.buy(order)) };
    world.clock.after(ALLOWED_AFTER_MS, () => {
      if (!world.store.owns(account, product.id)) world.store.buy(order);
    });
    return {};
  },
  'POST /store/owned': (request) => ({
    purchases: request.world.store
      .owned(accountOf(request))
      .map((purchase) => purchaseFor(request, purchase)),
  }),
  'POST /store/receipt': (request) => {
    const hasBought = request.world.store.history(accountOf(request)).length > 0;
    return { receipt: hasBought ? wholeReceipt(request) : undefined };
  },
  'POST /store/finish': (request) =>
    request.world.store.finish(accountOf(request), request.text('productId')),
};
