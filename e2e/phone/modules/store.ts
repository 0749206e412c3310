/*
 * Turns calls to the purchase module into questions to a test backend and shapes its answers as
 * each phone would give them. A purchase first looks for an unfinished one of the same product,
 * then shows the payment window, and only after consent asks the backend to sell. Purchases reach
 * the app both as results and as events, and refusals both as events and as errors. The two phones
 * differ in the shape of arguments and results, in repeated events and in what becomes of
 * unfinished purchases.
 */
import { failure, type Native, type Part } from './Native';

interface Product {
  readonly id: string;
  readonly price: number;
  readonly priceText: string;
  readonly currency: string;
  readonly introductoryPrice?: { readonly price: number; readonly text: string };
}

interface Purchase {
  /** The number that stands in its receipt. */
  readonly id: string;
  readonly productId: string;
  readonly type: 'consumable' | 'auto_renew_subscription';
  readonly buyer?: string;
  readonly isFinished: boolean;
  readonly receipt: { readonly data: string; readonly signature?: string };
}

/**
 * Holds the fields of both phones: an iPhone's product and buyer come in request.apple, Android's
 * in the flat fields below it.
 */
interface Order {
  readonly type: 'in-app' | 'subs';
  readonly request: {
    readonly apple?: { readonly sku: string; readonly appAccountToken?: string };
  };
  readonly skus?: readonly string[];
  readonly obfuscatedAccountId?: string;
  readonly purchaseToken?: string | null;
  readonly subscriptionOffers?: readonly { readonly sku: string; readonly offerToken: string }[];
}

/** The answers of the phone's owner to the store's window. */
export type Payment = 'pay' | 'ask' | 'decline' | 'cancel';

const kinds = { 'in-app': 'consumable', subs: 'auto_renew_subscription' } as const;

/**
 * Both phones' stores as their native side answers, with the local backend's test store behind them: an iPhone tells of
 * a purchase once, and once more after each start until it is finished, and gives it again instead of selling it anew.
 */
export class Store {
  /**
   * Ids already told to an iPhone's app. The set lives as long as this object, so a new Store
   * tells unfinished purchases again.
   */
  private readonly told = new Set<string>();
  /** An iPhone's receipt can be older than what was just bought, until it is asked to renew it. */
  isReceiptOld = false;
  private oldReceipt: string | undefined;
  /** The purchase that waits for approval. */
  private asked: object | undefined;

  constructor(private readonly native: Native) {}

  private get isIPhone() {
    return this.native.system.os === 'ios';
  }

  private async ask<Answer>(question: string, details: object = {}): Promise<Answer> {
    const { service, system } = this.native;
    // The folder serves as the account, so the backend keeps purchases apart by it.
    const account = { account: system.options.folder, phone: system.os, language: 'en-US' };
    const reply = await fetch(`${service}/store/${question}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ ...account, ...details }),
    });
    const answer = await reply.json();
    // An error in the answer's body becomes an exception with the backend's message, whatever the
    // HTTP status.
    if (answer?.error) throw new Error(answer.error.message);
    return answer;
  }

  private async owned() {
    return (await this.ask<{ purchases: Purchase[] }>('owned')).purchases;
  }

  /**
   * Tells the event first and then throws, so the app learns of the failure in both ways. It never
   * returns, and buy relies on that to stop at each refusal.
   */
  private refuse(code: string, message = code): never {
    const error = { code, message, platform: this.native.system.os };
    this.native.tellFrom('ExpoIap', 'purchase-error', error);
    throw failure(code, `OPENIAP_ERROR_JSON:${JSON.stringify(error)}`);
  }

  private async products(ids: readonly string[], type: Order['type']) {
    const { products } = await this.ask<{ products: Product[] }>('products', {
      ids,
      type: kinds[type],
    });
    return products.map((product) => {
      const { id, price, priceText, currency, introductoryPrice: first } = product;
      const common = { id, title: id, description: '', displayName: id, currency, type };
      const full = { price, displayPrice: priceText };
      // One-time products look the same on both phones but for the platform. Only plans go on to
      // the offers below.
      if (type === 'in-app') return { ...common, ...full, platform: this.native.system.os };
      if (this.isIPhone)
        return {
          ...common,
          ...full,
          platform: 'ios',
          subscriptionGroupIdIOS: 'plans',
          subscriptionOffers: first
            ? [{ id: '', type: 'introductory', price: first.price, displayPrice: first.text }]
            : [],
        };
      // Android counts prices in millionths: 2.5 becomes "2500000".
      const phase = ({ price: amount, displayPrice }: typeof full, recurrenceMode: number) => ({
        formattedPrice: displayPrice,
        priceAmountMicros: String(amount * 1_000_000),
        priceCurrencyCode: currency,
        billingPeriod: 'P1M',
        billingCycleCount: 0,
        recurrenceMode,
      });
      // An offer shows the price of its first phase. The last phase gets recurrence mode 1 and
      // each one before it 2.
      const offer = (offerId: string | null, phases: readonly (typeof full)[]) => ({
        ...(phases[0] ?? full),
        id: offerId ?? 'plain',
        // The library calls the plain plan "introductory", too.
        type: offerId ? 'promotional' : 'introductory',
        offerTokenAndroid: `${offerId ?? 'plain'} ${id}`,
        basePlanIdAndroid: 'plain',
        pricingPhasesAndroid: {
          pricingPhaseList: phases.map((one, index) =>
            phase(one, index === phases.length - 1 ? 1 : 2),
          ),
        },
      });
      // The introductory price comes first and the full price after it, as two phases of one
      // offer.
      const newcomers = first && [{ price: first.price, displayPrice: first.text }, full];
      // The order matters, because the product takes its shown price from the first offer. With an
      // introductory price of 1 and a full price of 5 it shows 1, and without the former it shows
      // 5.
      const offers = [...(newcomers ? [offer('first-time', newcomers)] : []), offer(null, [full])];
      const [{ price: shown, displayPrice }] = offers as [ReturnType<typeof offer>];
      return {
        ...common,
        price: shown,
        displayPrice,
        platform: 'android',
        nameAndroid: id,
        subscriptionOffers: offers,
      };
    });
  }

  private shape(purchase: Purchase, purchaseState = 'purchased') {
    const { id, productId, type, buyer, isFinished, receipt } = purchase;
    const isPlan = type === 'auto_renew_subscription';
    const common = { id, productId, ids: [productId], quantity: 1, purchaseState };
    // The time of shaping, not of buying, so it differs from call to call. An iPhone's plan
    // expires 2,600,000,000 ms later, about 30 days.
    const transactionDate = Date.now();
    if (this.isIPhone)
      return {
        ...common,
        transactionDate,
        store: 'apple',
        platform: 'ios',
        transactionId: id,
        isAutoRenewing: isPlan,
        revocationDateIOS: null,
        purchaseToken: 'signed',
        expirationDateIOS: isPlan ? transactionDate + 2_600_000_000 : null,
        // Each month names the first one.
        originalTransactionIdentifierIOS: id,
        appAccountToken: buyer ? `6F726C65-6D00-4000-8000-${buyer.padStart(12, '0')}` : null,
      };
    // Android's token is made from the product id alone. buy and byToken cut off the prefix "token
    // " to get the product back, so the three have to agree on it.
    return {
      ...common,
      transactionDate,
      store: 'google',
      platform: 'android',
      isAutoRenewing: isPlan,
      purchaseToken: `token ${productId}`,
      dataAndroid: receipt.data,
      signatureAndroid: receipt.signature,
      isAcknowledgedAndroid: isFinished,
      obfuscatedAccountIdAndroid: buyer,
    };
  }

  private tell(purchase: Purchase, state?: string) {
    const shaped = this.shape(purchase, state);
    // An iPhone hears of each id once. The shaped purchase is still returned, since buy hands it
    // to the caller either way. Android gets an event every time.
    if (this.isIPhone && this.told.has(shaped.id)) return shaped;
    this.told.add(shaped.id);
    this.native.tellFrom('ExpoIap', 'purchase-updated', shaped);
    return shaped;
  }

  private async buy(order: Order) {
    const { apple } = order.request ?? {};
    const productId = apple?.sku ?? order.skus?.[0] ?? '';
    const type = kinds[order.type];
    // Undoes the padding in shape: a token that ends in 000000000042 gives buyer 42. Without an
    // Apple token the Android field counts.
    const buyer =
      apple?.appAccountToken?.slice(-12).replace(/^0+/, '') ?? order.obfuscatedAccountId;
    const unfinished = (await this.owned()).find(
      (one) => one.productId === productId && !one.isFinished,
    );
    // Decided before the payment window opens, so nothing is paid twice. The iPhone gives back the
    // unfinished purchase, Android refuses.
    if (unfinished) return this.isIPhone ? this.tell(unfinished) : this.refuse('already-owned');
    const token = order.subscriptionOffers?.[0]?.offerToken;
    const payment = (await this.native.system.show('payment', { productId, token })) as Payment;
    if (payment === 'cancel') this.refuse('user-cancelled');
    if (payment === 'decline') this.refuse('purchase-error');
    // Changing plans on Android passes the old plan's token: "token basic" makes the new purchase
    // replace "basic".
    const replaces = order.purchaseToken ? [order.purchaseToken.replace('token ', '')] : [];
    const bought = { productId, type, buyer, replaces };
    // Fetched before the backend sells, so that it lacks the new purchase. While isReceiptOld is
    // set, getReceiptDataIOS gives this one.
    if (this.isIPhone)
      this.oldReceipt = (await this.ask<{ receipt?: string }>('receipt')).receipt ?? '';
    if (payment === 'ask') {
      // Must be kept before the refusal, which throws, because allow sends it later. Android gets
      // a pending purchase instead of an error.
      this.asked = bought;
      if (this.isIPhone) this.refuse('deferred-payment');
      const waiting = { ...bought, id: 'waiting', isFinished: false, receipt: { data: '' } };
      return [this.tell(waiting, 'pending')];
    }
    const { purchase } = await this.ask<{ purchase: Purchase }>('buy', bought);
    const shaped = this.tell(purchase);
    // An iPhone's caller expects a single purchase, Android's a list.
    return this.isIPhone ? shaped : [shaped];
  }

  /** The purchase is approved. The store takes the money, and tells the app. */
  async allow(): Promise<void> {
    const { purchase } = await this.ask<{ purchase: Purchase }>('buy', this.asked);
    // The promise of buy has long been settled, so the app learns of the approval by the event
    // alone.
    this.tell(purchase);
  }

  get part(): Part {
    const connect = async () => {
      // Connecting again with the same Store repeats nothing, because tell skips the ids it knows.
      if (this.isIPhone) for (const one of await this.owned()) if (!one.isFinished) this.tell(one);
      return true;
    };
    const finish = async (productId: string) => {
      await this.ask('finish', { productId });
      return true;
    };
    const byToken = async (token: string) => {
      await finish(token.replace('token ', ''));
      return { responseCode: 0 };
    };
    const receipt = async () => (await this.ask<{ receipt?: string }>('receipt')).receipt ?? null;
    const all = async () => (await this.owned()).map((one) => this.shape(one));
    return {
      expoModules: {
        ExpoIap: {
          initConnection: connect,
          endConnection: async () => true,
          // An iPhone passes one object with skus and type, Android the type first and then the
          // ids.
          fetchProducts: (...given: unknown[]) => {
            const [first, second] = given;
            const { skus, type } = Object(first);
            return this.isIPhone
              ? this.products(skus, type)
              : this.products(second as string[], first as Order['type']);
          },
          // An iPhone leaves one-time purchases out here, even unfinished ones.
          // getAllTransactionsIOS lists them.
          getAvailableItems: async () =>
            (await this.owned())
              .filter(({ type }) => !this.isIPhone || type !== 'consumable')
              .map((one) => this.shape(one)),
          getAllTransactionsIOS: all,
          getReceiptDataIOS: () =>
            this.isReceiptOld ? Promise.resolve(this.oldReceipt ?? null) : receipt(),
          requestReceiptRefreshIOS: () => {
            // Lowered for good, so that later reads without a refresh get the current receipt as
            // well.
            this.isReceiptOld = false;
            return receipt();
          },
          isEligibleForIntroOfferIOS: async () => true,
          requestPurchase: (order: Order) => this.buy(order),
          finishTransaction: ({ productId }: Purchase) => finish(productId),
          consumePurchaseAndroid: byToken,
          acknowledgePurchaseAndroid: byToken,
          deepLinkToSubscriptionsAndroid: async () => this.native.system.did('manage plans'),
          showManageSubscriptionsIOS: async () => {
            this.native.system.did('manage plans');
            return [];
          },
        },
      },
    };
  }
}
