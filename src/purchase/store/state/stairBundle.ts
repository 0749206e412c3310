import type { BundleReward, StairBundles } from '@/api/routes/wallet';
import { Strings } from '@/i18n/Strings';
import { os } from '@/platform/os';

export interface BundleItem {
  readonly name: string;
  /** The picture; cans use one of the app's. */
  readonly url?: string;
}

/** A set of which the member gets one item. */
interface RandomPack {
  readonly name: string;
  readonly items: readonly BundleItem[];
}

export interface StairBundleContent {
  readonly items: readonly BundleItem[];
  readonly randomPacks: readonly RandomPack[];
  readonly cans?: number;
}

const toItem = ({ name = '', url }: BundleReward): BundleItem => ({ name, url });

/** The content of the first bundle; undefined when there is none for this phone. */
export function bundleContent({
  products,
  rewards = {},
  cans = {},
}: StairBundles): StairBundleContent | undefined {
  const id = products?.[os]?.[0] ?? '';
  const groups = rewards[id];
  if (!groups) return undefined;
  const gifts = Object.values(groups).map(({ payload = [] }) => payload);
  const given = (type: string) => (gift: BundleReward) => gift.give_type === type;
  const amount = cans[id];
  return {
    cans: amount,
    items: [
      ...(amount ? [{ name: `${amount} ${Strings.cans}` }] : []),
      ...gifts.flat().filter(given('give')).map(toItem),
    ],
    randomPacks: gifts
      .map((group) => group.filter(given('random_give')).map(toItem))
      .flatMap((items) => (items[0] ? [{ name: items[0].name, items }] : [])),
  };
}
