import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto';
import type { Clock } from './Clock';
import type { Product } from './products';
import { Refusal } from './Refusal';

/** A purchase as its receipt describes it. */
export interface Transaction {
  readonly orderId: string;
  readonly productId: string;
  /** The member it was bought for. */
  readonly buyer: string;
  /** The phone whose owner has paid. */
  readonly account: string;
  readonly at: number;
  /** Stands in the receipts of plans alone. */
  readonly autoRenewing?: true;
}

export interface StorePurchase extends Transaction {
  readonly type: Product['type'];
  /** The app has delivered it. */
  isFinished: boolean;
  /** The plan has ended, or another one took its place. */
  isOver: boolean;
}

interface Order {
  account: string;
  product: Product;
  buyer: string;
  /** The plans that end with this purchase. */
  replaces: readonly string[];
}

/**
 * Plays the phones' stores. What an account has bought stays its own until the app has delivered it, plans until they
 * are ended. Receipts carry a signature, by which the service knows that the store has written them.
 */
export class Store {
  private readonly purchases: StorePurchase[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly secret: string | Buffer,
    /** Hears of plans that have ended, and whether another one takes their place. */
    private readonly ended: (orderId: string, isReplaced: boolean) => void,
  ) {}

  buy({ account, product, buyer, replaces }: Order): StorePurchase {
    if (this.owns(account, product.id))
      throw new Refusal({
        en: 'You already own this.',
        zh: '你已經擁有這個商品了。',
        ko: '이미 가지고 있어요.',
      });
    if (product.type !== 'consumable') for (const id of replaces) this.end(account, id, true);
    const purchase = {
      orderId: randomUUID(),
      productId: product.id,
      type: product.type,
      buyer,
      account,
      at: this.clock.now(),
      isFinished: false,
      isOver: false,
    };
    this.purchases.push(purchase);
    return purchase;
  }

  /** Everything that the account has ever bought. */
  history = (account: string) => this.purchases.filter((purchase) => purchase.account === account);

  owned = (account: string) =>
    this.history(account).filter(({ type, isFinished, isOver }) =>
      type === 'consumable' ? !isFinished : !isOver,
    );

  owns = (account: string, productId: string) =>
    this.owned(account).some((purchase) => purchase.productId === productId);

  /** The plans that run. */
  plans = (account: string) =>
    this.owned(account)
      .filter(({ type }) => type !== 'consumable')
      .map(({ productId }) => productId);

  finish(account: string, productId: string): void {
    const purchase = this.owned(account).findLast((one) => one.productId === productId);
    if (purchase) purchase.isFinished = true;
  }

  end(account: string, productId: string, isReplaced = false): void {
    for (const purchase of this.owned(account)) {
      if (purchase.productId !== productId || purchase.type === 'consumable') continue;
      purchase.isOver = true;
      this.ended(purchase.orderId, isReplaced);
    }
  }

  /** A receipt for one purchase or several: the text, and what proves that it comes from here. */
  write(purchases: readonly StorePurchase[]): { data: string; signature: string } {
    const transactions = purchases.map(
      ({ orderId, productId, buyer, account, at, type }): Transaction => ({
        orderId,
        productId,
        buyer,
        account,
        at,
        autoRenewing: type === 'consumable' ? undefined : true,
      }),
    );
    const data = JSON.stringify(transactions.length === 1 ? transactions[0] : transactions);
    return { data, signature: this.sign(data) };
  }

  /** Nothing from a receipt that the store has not written. */
  read(data: string, signature: string): readonly Transaction[] {
    const [given, right] = [signature, this.sign(data)].map((text) => Buffer.from(text));
    if (!given || !right || given.length !== right.length || !timingSafeEqual(given, right))
      return [];
    return [JSON.parse(data)].flat();
  }

  private sign = (data: string) =>
    createHmac('sha256', this.secret).update(`receipt ${data}`).digest('hex');
}
