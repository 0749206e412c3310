/*
 * Plays the part of a phone's store in a browser by sending each question as a POST request under
 * `/store/`, along with the account of this device. An order passes through the product lookup,
 * the check of what is owned, the payment sheet and the `buy` request, in that order. When a
 * payment needs approval, `buy` rejects at once, and `waitFor` later hands the approved purchase
 * to the listeners that `onPurchase` has collected.
 */
import { alert } from '../alerts';
import { uniqueId } from '../device';
import { languageTag } from '../lang';
import { said } from '../lang/said';
import { os } from '../os';
import { askForPayment } from './purchaseSheet';
import { type PhoneStore, StoreFailure, type StoreProduct, type StorePurchase } from './types';

export const requestStoreReview = (): void =>
  alert(
    said({ en: 'Do you like Orlem?', zh: '喜歡 Orlem 嗎？', ko: 'Orlem이 마음에 드시나요?' }),
    said({
      en: 'On a phone, the store would ask for a rating here.',
      zh: '在手機上，商店會在這裡請你評分。',
      ko: '휴대폰에서는 여기에서 스토어가 평점을 요청해요.',
    }),
  );

/** The interval and number of checks whether a pending purchase was approved. */
const LOOK_MS = 3000;
const MOST_LOOKS = 20;

const account = () => ({ account: uniqueId(), phone: os });

/** The local backend acts as the store, with an account for each phone. */
async function ask<Answer>(question: string, details: object = {}): Promise<Answer> {
  // `details` is spread last, so a key in it would replace the account or language of the same
  // name.
  const response = await fetch(`/store/${question}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ ...account(), language: languageTag(), ...details }),
  });
  const answer = await response.json();
  // The HTTP status is not looked at: a failure shows in the `error` field of the JSON answer.
  if (answer.error) throw new Error(answer.error.message);
  return answer;
}

const listeners = new Set<(purchase: StorePurchase) => void>();

const owned = () => ask<{ purchases: StorePurchase[] }>('owned').then((reply) => reply.purchases);

/** Waits for another person's approval, which comes a little later. After a longer time the next start finds it. */
async function waitFor(productId: string) {
  // The pause comes before each look, so 20 looks 3000 ms apart last about a minute, plus the time
  // of the requests.
  for (let looks = 0; looks < MOST_LOOKS; looks++) {
    await new Promise((resolve) => setTimeout(resolve, LOOK_MS));
    // A failed request counts as an empty list: it uses up one look but doesn't end the waiting.
    const purchase = (await owned().catch(() => [])).find(
      (one) => one.productId === productId && !one.isFinished,
    );
    if (!purchase) continue;
    for (const listener of listeners) listener(purchase);
    return;
  }
}

export const phoneStore: PhoneStore = {
  async loadProducts(ids, type) {
    if (ids.length === 0) return [];
    return (await ask<{ products: StoreProduct[] }>('products', { ids, type })).products;
  },

  async buy(order) {
    // `loadProducts` is reached through `this`, so `buy` has to be called on the store object.
    const [product] = await this.loadProducts([order.productId], order.type);
    if (!product) throw new Error('The store does not sell this.');
    // This comes before the payment sheet, so that nobody pays for something the account still
    // has.
    const isOwned = (await owned()).some(({ productId }) => productId === order.productId);
    if (isOwned) throw new StoreFailure('owned');
    const choice = await askForPayment(product, order.type);
    if (choice === 'cancelled' || choice === 'failed') throw new StoreFailure(choice);
    const isPending = choice === 'pending';
    const { purchase } = await ask<{ purchase?: StorePurchase }>('buy', { ...order, isPending });
    if (purchase) return purchase;
    // Not awaited, because the caller must learn of the pending state now and not after the
    // approval.
    void waitFor(order.productId);
    throw new StoreFailure('pending');
  },

  owned,
  receipt: async () => (await ask<{ receipt?: string }>('receipt')).receipt,
  finish: async (productId) => void (await ask('finish', { productId })),

  onPurchase(listener) {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },

  manageSubscriptions() {
    window.open(`/store/subscriptions?${new URLSearchParams(account())}`, '_blank', 'noopener');
  },
};
