import { EventTracker } from '@/core/tracking/EventTracker';
import type { IAPProductItem } from './IAPProductItem';
import type { Owed, Sale } from './receiptQueue';
import type { Taken } from './takeReceipt';

/** What revenue reports need of a pack of cans or a membership. Other products are no part of them. */
export function saleOf(item: IAPProductItem): Sale | undefined {
  const [price, currency] = [item.getPrice(), item.getCurrency()];
  if (item.category === 'membership') return { type: 'subscription', price, currency };
  return item.count > 0 ? { type: 'cans', price, currency } : undefined;
}

/** Reports what was bought in this app as soon as it has come, however long that has taken. */
export function reportSale({ productId: id, awaited }: Owed, { cans, isUpgraded }: Taken): void {
  const { sale } = awaited ?? {};
  if (!sale) return;
  const product = { id, getPrice: () => sale.price, getCurrency: () => sale.currency };
  if (sale.type === 'subscription' && isUpgraded) EventTracker.trackPurchaseEvent(product);
  if (sale.type === 'cans' && cans > 0) EventTracker.trackPurchaseCoinEvent(product);
}
