import { setAsyncStorageItem } from '@/core/keep';
import { storage } from '@/platform/storage';
import type { MemberCoupons as Member } from './MemberCoupons';
import { memoryOf } from './memoryOf';

const INVITATION = 'matchInvitationPrice';
const ANGEL = 'angelPrice';
const WAITING = 'BGWaitingPrice';

/** Whether the member has agreed to this price before. When in doubt they are asked: nobody pays unasked. */
async function hasConfirmed(member: Member, key: string, price?: number): Promise<boolean> {
  const { prices } = memoryOf(member);
  if (!prices.has(key)) {
    const stored = await storage.get(key).catch(() => undefined);
    if (stored === undefined) return false;
    prices.set(key, price !== undefined && stored === String(price) && price);
  }
  return prices.get(key) === price;
}

function confirm(member: Member, key: string, price = 0): void {
  memoryOf(member).prices.set(key, price);
  setAsyncStorageItem(key, String(price));
}

/** What the device knows about background waiting: the price agreed to, and whether the member had it on. */
async function backgroundWaiting(member: Member) {
  const memory = memoryOf(member);
  memory.backgroundWaiting ??= await storage
    .get(WAITING)
    .then((text) => JSON.parse(text ?? '{}') ?? {})
    .catch(() => ({}));
  return memory.backgroundWaiting ?? {};
}

function keepBackgroundWaiting(member: Member, setting: { price?: number; value: boolean }): void {
  memoryOf(member).backgroundWaiting = setting;
  setAsyncStorageItem(WAITING, setting);
}

/**
 * A paid action asks before it costs anything, until the member has agreed to its present price.
 * These functions become methods of `User`.
 */
export const priceConfirmations = {
  async shouldShowMatchInvitationPrice(this: Member): Promise<boolean> {
    const price = this.matchRestrictionConfig?.invitation_price;
    return (price ?? 0) > (this.coin ?? 0) || !(await hasConfirmed(this, INVITATION, price));
  },
  setMatchInvitationPriceFlag(this: Member): void {
    confirm(this, INVITATION, this.matchRestrictionConfig?.invitation_price);
  },

  async shouldShowAngelPrice(this: Member, price: number, isVideo = false): Promise<boolean> {
    // The lists say what a voice call costs.
    if (!isVideo && this.premiumChatGridConfig?.price_variant === 'cans') return false;
    return !(await hasConfirmed(this, ANGEL, price));
  },
  setAngelPriceFlag(this: Member, price: number): void {
    confirm(this, ANGEL, price);
  },

  async shouldShowBGWaitingPrice(this: Member): Promise<boolean> {
    const { enabled, price = 0 } = this.backgroundWaitingConfig ?? {};
    if (!enabled || price === 0 || this.membership?.is_premium) return false;
    return price > (this.coin ?? 0) || (await backgroundWaiting(this)).price !== price;
  },
  setBGWaitingPriceFlag(this: Member): void {
    keepBackgroundWaiting(this, { price: this.backgroundWaitingConfig?.price, value: true });
  },
  async setBGWaitingValue(this: Member, value: boolean): Promise<void> {
    keepBackgroundWaiting(this, { ...(await backgroundWaiting(this)), value });
  },
  /** Whether a match may go on in the background without asking. */
  async getBGWaitingLastValue(this: Member): Promise<boolean> {
    const { enabled, price = 0 } = this.backgroundWaitingConfig ?? {};
    if (!enabled) return false;
    if (price === 0 || this.membership?.is_premium) return true;
    if (price > (this.coin ?? 0)) return false;
    const last = await backgroundWaiting(this);
    return last.price === price && Boolean(last.value);
  },
};
