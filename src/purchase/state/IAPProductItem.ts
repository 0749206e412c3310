import { settings } from '@/core/settings';
import type { ReportedProduct } from '@/core/tracking/ReportedProduct';
import { Strings } from '@/i18n/Strings';
import type { ProductRecord } from '@/models/user/purchaseFields';
import { isIOS } from '@/platform/os';
import type { StoreProduct } from '@/platform/store/types';
import {
  fullPercentSaved,
  pricePerUnit,
  shouldTrimPrice,
  tenthsLeft,
  trimPrice,
  withoutFraction,
} from './prices';

type Category = 'coin' | 'lite_vip' | 'membership';

/** The first plan of these memberships is for one week; four weeks count as a month. */
const beginsWithWeek = (id: string) => /star|match/.test(id);
const WEEKS = 4;

const USUAL_FREE_DAYS = 7;

/** A product as the app offers it: the service's record with the data of the phone's store. */
export class IAPProductItem implements ReportedProduct {
  constructor(
    readonly category: Category,
    private readonly record: ProductRecord,
    readonly product: StoreProduct,
    /** The index of a plan among those of its kind. */
    readonly index = 0,
    /** The price of one week or month of the first plan; 0 when unknown. */
    readonly basePrice = 0,
  ) {}

  get id() {
    return this.record.id;
  }
  get type() {
    return this.record.type ?? 'consumable';
  }
  get amount() {
    return this.record.membership?.amount ?? 1;
  }
  get unit() {
    return this.record.membership?.unit ?? 'month';
  }
  /** The free days of the plan. The store offers them only to accounts that have not used any. */
  get freeDays(): number {
    if (this.product.introductoryPrice?.price !== 0) return 0;
    return Number(this.id.split(settings.PLUS_TRIAL_PREFIX)[1]) || USUAL_FREE_DAYS;
  }
  /** Cans. */
  get count() {
    return this.record.count ?? 0;
  }
  get highlight() {
    return Boolean(this.record.highlight);
  }
  /** For reports that compare countries. */
  get dollars() {
    return this.record.price;
  }

  getPrice = () => this.product.price;
  getCurrency = () => this.product.currency;

  get currencySymbol() {
    return this.product.currencySymbol;
  }
  get isJapanCurrency() {
    return this.product.currency === 'JPY';
  }
  /** The price on a button. */
  get title() {
    const { currency, priceText } = this.product;
    return isIOS ? priceText : `${currency} ${priceText}`;
  }
  get total() {
    return trimPrice(this.product.currency, this.product.priceText);
  }
  get introductoryPrice() {
    const { currency, introductoryPrice } = this.product;
    return introductoryPrice && trimPrice(currency, introductoryPrice.text);
  }
  /** The price of one week or month of a plan. */
  get perMonth() {
    return pricePerUnit(this.product.price, this.amount);
  }
  /** The same with its currency, for paywalls. */
  get perMonthText() {
    const { currency, currencySymbol } = this.product;
    const price = shouldTrimPrice(currency) ? withoutFraction(this.perMonth) : this.perMonth;
    return `${currencySymbol}${price}`;
  }

  /** The saving against the first plan: "15%", or in Chinese the tenths left to pay. Empty when there is none. */
  get discount(): string {
    const reference = this.basePrice * (beginsWithWeek(this.id) ? WEEKS : 1);
    const percent = this.index === 0 ? undefined : fullPercentSaved(reference, this.perMonth);
    if (!percent || percent < 0) return '';
    if (Strings.getLanguage() !== 'zh') return `${percent}%`;
    return String(tenthsLeft(reference, this.perMonth));
  }
}
