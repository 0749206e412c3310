import {
  type GiftRecord,
  getGiftDownloaderVersion,
  giftFile,
  type OwnedGift,
} from '@/core/config/gifts';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';

/** The categories that the gift panel treats in a way of their own. */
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

/** A gift as it is offered and sent: the configuration's record, with what the panel has found out about it. */
export interface RoomGift extends GiftRecord, Omit<OwnedGift, keyof GiftRecord> {
  /** Its price in pearls; then it gives nothing but likes. */
  pearl?: number;
  likesCount?: number;
  /** What may come out of it, each with how often it does. */
  all?: readonly (RoomGift & { quantity?: number })[];
  isRandom?: boolean;
  isPersonalPresent?: boolean;
  /** One of the host's own animations: it costs nothing. */
  isHostAnimate?: boolean;
  gift_action?: string;
  /** Sent in place of `name`, and shown instead unless it is only for the service. */
  useRealTimeName?: boolean;
  realTimeName?: string;
  realTimeGiftName?: string;
  isDiffGift?: boolean;
  /** Every other room hears of it. */
  broadcast?: boolean;
  update_text?: string;
}

/** The likes that a gift of this price brings its receiver. */
export function toGiftLikesCount(coin = 0): number {
  const band = session.presentToLikesLevel.find(({ start, end }) => coin >= start && coin <= end);
  return band ? Math.floor(coin * band.rate) : 0;
}

/** Whether a gift brings several times its likes now. */
export function shouldShowLikeTime(
  { times = 0, times_starts_at, times_expires_at }: Partial<RoomGift>,
  now = serviceNow(),
): boolean {
  if (times <= 1 || !times_starts_at || !times_expires_at) return false;
  return Date.parse(times_starts_at) <= now && now <= Date.parse(times_expires_at);
}

/** Without these nobody would see what was paid for. */
export const filesToWaitFor = (gift: RoomGift): string[] =>
  (gift.all ?? [gift])
    .filter(({ patch_version = Infinity }) => patch_version <= getGiftDownloaderVersion())
    .flatMap((one) => giftFile(one) ?? []);
