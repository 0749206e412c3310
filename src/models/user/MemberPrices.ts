import { setAsyncStorageItem } from '@/core/keep';
import { storage } from '@/platform/storage';
import { MemberCoupons } from './MemberCoupons';

const INVITATION = 'matchInvitationPrice';
const ANGEL = 'angelPrice';
const WAITING = 'BGWaitingPrice';

interface BackgroundWaiting {
  price?: number;
  value?: boolean;
}

/** A paid action asks before it costs anything, until the member has agreed to its present price on this device. */
export class MemberPrices extends MemberCoupons {
  /** The prices that the member agreed to, by storage key; false when the stored one was another. */
  private agreedPrices?: Readonly<Record<string, number | false>>;
  private lastBackgroundWaiting?: BackgroundWaiting;

  async shouldShowMatchInvitationPrice(): Promise<boolean> {
    const price = this.matchRestrictionConfig?.invitation_price;
    return (price ?? 0) > (this.coin ?? 0) || !(await this.hasAgreed(INVITATION, price));
  }

  setMatchInvitationPriceFlag(): void {
    this.agree(INVITATION, this.matchRestrictionConfig?.invitation_price);
  }

  async shouldShowAngelPrice(price: number, isVideo = false): Promise<boolean> {
    // The lists already show the price of a voice call.
    if (!isVideo && this.premiumChatGridConfig?.price_variant === 'cans') return false;
    return !(await this.hasAgreed(ANGEL, price));
  }

  setAngelPriceFlag(price: number): void {
    this.agree(ANGEL, price);
  }

  async shouldShowBGWaitingPrice(): Promise<boolean> {
    const { enabled, price = 0 } = this.backgroundWaitingConfig ?? {};
    if (!enabled || price === 0 || this.membership?.is_premium) return false;
    return price > (this.coin ?? 0) || (await this.backgroundWaiting()).price !== price;
  }

  setBGWaitingPriceFlag(): void {
    this.keepBackgroundWaiting({ price: this.backgroundWaitingConfig?.price, value: true });
  }

  async setBGWaitingValue(value: boolean): Promise<void> {
    this.keepBackgroundWaiting({ ...(await this.backgroundWaiting()), value });
  }

  /** Whether a match may go on in the background without asking. */
  async getBGWaitingLastValue(): Promise<boolean> {
    const { enabled, price = 0 } = this.backgroundWaitingConfig ?? {};
    if (!enabled) return false;
    if (price === 0 || this.membership?.is_premium) return true;
    if (price > (this.coin ?? 0)) return false;
    const last = await this.backgroundWaiting();
    return last.price === price && Boolean(last.value);
  }

  /** When in doubt the member is asked: nobody pays unasked. */
  private async hasAgreed(key: string, price?: number): Promise<boolean> {
    if (this.agreedPrices?.[key] === undefined) {
      const stored = await storage.get(key).catch(() => undefined);
      if (stored === undefined) return false;
      this.rememberPrice(key, price !== undefined && stored === String(price) && price);
    }
    return this.agreedPrices?.[key] === price;
  }

  private agree(key: string, price = 0): void {
    this.rememberPrice(key, price);
    setAsyncStorageItem(key, String(price));
  }

  private rememberPrice(key: string, price: number | false): void {
    this.agreedPrices = { ...this.agreedPrices, [key]: price };
  }

  /** The price agreed to, and whether the member had it on. */
  private async backgroundWaiting(): Promise<BackgroundWaiting> {
    this.lastBackgroundWaiting ??= await storage
      .get(WAITING)
      .then((text) => JSON.parse(text ?? '{}') ?? {})
      .catch(() => ({}));
    return this.lastBackgroundWaiting ?? {};
  }

  private keepBackgroundWaiting(setting: BackgroundWaiting): void {
    this.lastBackgroundWaiting = setting;
    setAsyncStorageItem(WAITING, setting);
  }
}
