import {
  type GiftRecord,
  getGiftDownloaderVersion,
  giftFile,
  type OwnedGift,
} from '@/core/config/gifts';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';

/** Categories with special treatment in the gift panel. */
export const DefaultTabs = {
  upgrade: 'upgrade',
  noble: 'noble',
  normal: 'normal',
  Pearl: 'pearl',
  gashapon: 'gashapon',
  special: 'special',
  my_birthday_gift: 'my_birthday_gift',
  my_presents: 'my_presents',
} as const;

/** A gift on offer: the configuration's record with additions by the panel. */
export interface RoomGift extends GiftRecord, Omit<OwnedGift, keyof GiftRecord> {
  /** The price in pearls, for gifts that bring only likes. */
  pearl?: number;
  likesCount?: number;
  /** The possible results, each with its weight. */
  all?: readonly (RoomGift & { quantity?: number })[];
  isRandom?: boolean;
  isPersonalPresent?: boolean;
  /** A host's own animation, which is free. */
  isHostAnimate?: boolean;
  gift_action?: string;
  /** Sent instead of `name`, and also shown unless `isDiffGift`. */
  useRealTimeName?: boolean;
  realTimeName?: string;
  realTimeGiftName?: string;
  isDiffGift?: boolean;
  /** Announced in all other rooms. */
  broadcast?: boolean;
  update_text?: string;
}

/** The likes that a gift of this price brings. */
export function toGiftLikesCount(coin = 0): number {
  const band = session.presentToLikesLevel.find(({ start, end }) => coin >= start && coin <= end);
  return band ? Math.floor(coin * band.rate) : 0;
}

/** Whether a gift brings extra likes now. */
export function shouldShowLikeTime(
  { times = 0, times_starts_at, times_expires_at }: Partial<RoomGift>,
  now = serviceNow(),
): boolean {
  if (times <= 1 || !times_starts_at || !times_expires_at) return false;
  return Date.parse(times_starts_at) <= now && now <= Date.parse(times_expires_at);
}

/** Without these files nobody would see the paid gift. */
export const filesToWaitFor = (gift: RoomGift): string[] =>
  (gift.all ?? [gift])
    .filter(({ patch_version = Infinity }) => patch_version <= getGiftDownloaderVersion())
    .flatMap((one) => giftFile(one) ?? []);
