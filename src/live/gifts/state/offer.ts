/*
 * Builds the pages of the gift panel from the configured gifts, the session and what the service
 * has told about this room. `giftPages` first drops expired records, then fills the tabs that the
 * place allows. Pages of presents, upgrades and normal gifts have their own builders, and the
 * other pages take their records by category. Nothing is stored here, so a changed stock or newly
 * loaded groups show up at the next call.
 */
import type { RadioCampaign } from '@/api/routes/sideServices';
import {
  type GiftRecord,
  getGiftTab,
  getRadioGiftDependencyList,
  getRadioGiftList,
  getRadioGiftTabs,
} from '@/core/config/gifts';
import { type Id, session } from '@/core/session/state';
import { checkIsExpired } from '@/core/time/periods';
import { DefaultTabs, type RoomGift, shouldShowLikeTime, toGiftLikesCount } from '../giftRules';

/** Entries by the name of their gift or group. */
export type GiftGroups = Readonly<
  Record<string, readonly (Partial<RoomGift> & { name: string })[]>
>;

export interface Shop {
  /** The place of giving. */
  place: 'live' | 'clan' | 'chat' | 'post';
  regionId?: number;
  hostId?: Id;
  /** Events with their own tab. */
  campaigns?: readonly RadioCampaign[];
  /** The possible results of random gifts. */
  groups?: GiftGroups;
  /** The member's progress with upgradable gifts. */
  upgrades?: GiftGroups;
  onPK?: boolean;
}

export interface GiftPage {
  key: string;
  category: string;
  title: string;
  eventName?: string;
  event?: RadioCampaign;
  gifts: readonly RoomGift[];
}

const { normal, special, Pearl, gashapon, upgrade, my_presents, my_birthday_gift } = DefaultTabs;
/** These pages stay even when empty, with a text that says so. */
const kept: readonly string[] = [my_presents, gashapon, upgrade];
const usual: readonly string[] = [normal, special];
const elsewhere = { clan: [...usual, my_birthday_gift], chat: usual, post: usual };
/** These free gifts would decide a contest. */
const unfair = ['stick_bag', 'stick'];

function tabsOf({ place, regionId, hostId, campaigns = [] }: Shop) {
  const tabs = getRadioGiftTabs(regionId, hostId);
  if (place !== 'live') return tabs.filter(({ category }) => elsewhere[place].includes(category));
  // In this mode the live room shows even pearl and event tabs that are otherwise filtered out.
  if (session.useGiftDevMode) return tabs;
  const hasPearls = session.user?.pearlEnabledConfig?.enabled;
  const allowed = getGiftTab().filter((category) => hasPearls || category !== Pearl);
  const events = campaigns.map(({ name_id }) => name_id);
  return tabs.filter(({ category }) =>
    [...allowed, ...events, my_birthday_gift].includes(category),
  );
}

function priced(gift: GiftRecord): RoomGift {
  const { coin = 0, category } = gift;
  const { enabled, per_like_cost_pearl = 1 } = session.user?.pearlEnabledConfig ?? {};
  // With pearls enabled the configured price counts as pearls and the coin price becomes 0. A
  // price of 10 at 2 pearls for a like gives 5 likes. Otherwise the likes follow from the coin
  // price.
  return category === Pearl && enabled
    ? { ...gift, coin: 0, pearl: coin, likesCount: coin / per_like_cost_pearl }
    : { ...gift, likesCount: toGiftLikesCount(coin) };
}

const pageOf = ({ category }: GiftRecord) =>
  category === 'invisibleCategory' ? my_presents : category;

/** The gifts of a place, by page. */
export function giftPages(shop: Shop): GiftPage[] {
  const { place, regionId, campaigns, groups = {}, upgrades = {}, onPK } = shop;
  const isRoom = place === 'live';
  const records = getRadioGiftList(regionId).filter(
    ({ expires_at }) => !expires_at || !checkIsExpired(expires_at),
  );
  // Searches the records of all pages, because a result may belong to a category that has no tab.
  const named = (name: string) => records.find((gift) => gift.name === name);
  /** The possible results of a gift, without those missing in the region. */
  const childrenIn = (name: string) =>
    (groups[name] ?? []).flatMap((child) => {
      const record = named(child.name);
      // The group's entry comes last, so its values, such as the quantity, win over those of the
      // record.
      return record ? { ...priced(record), ...child } : [];
    });
  const on = (page: string) => records.filter((gift) => pageOf(gift) === page);

  /** A random gift needs some results; a capsule machine needs all that the service may draw. */
  const drawn = (page: string) =>
    on(page).flatMap((gift): RoomGift[] => {
      const isMachine = page === gashapon;
      if (!gift.is_random_gift_parent && !isMachine) return [priced(gift)];
      const all = childrenIn(gift.name);
      // With one of two results missing, a random gift stays on offer with the other, but a
      // machine is left out. Before the groups are loaded neither is offered.
      const isWhole = all.length > 0 && (!isMachine || all.length === groups[gift.name]?.length);
      return isRoom && isWhole
        ? [{ ...priced(gift), is_random_gift_parent: true, isRandom: true, all }]
        : [];
    });

  const own = () =>
    session.myPresents.flatMap((present): RoomGift[] => {
      // The presents give the order and the amounts. One without a record on this page, or with
      // none left, is skipped.
      const record = on(my_presents).find(({ name }) => name === present.name);
      if (!record || !present.amount || (onPK && unfair.includes(record.name))) return [];
      const parts = getRadioGiftDependencyList(regionId).filter(
        ({ dependency }) => dependency === record.name,
      );
      // The gifts inside, from which `shownGift` draws one after sending.
      const all = record.has_sub_gifts && parts.length > 0 ? { all: parts } : {};
      // The order of spreading matters: the record wins over the present, and the page's category
      // replaces one such as `invisibleCategory`.
      return [{ ...present, ...record, ...all, category: my_presents, isPersonalPresent: true }];
    });

  const growing = () =>
    Object.entries(upgrades).flatMap(([group, levels]) => {
      // The current level carries its whole group along, so that `shownGift` can find the result
      // when the service names another level.
      const all = on(upgrade)
        .filter(({ update_level_name_id }) => update_level_name_id === group)
        .map(priced);
      return levels.flatMap((level): RoomGift[] => {
        const record = all.find(({ name }) => name === level.name);
        // Here the member's progress wins over the record, while `all` is always the configured
        // group.
        return record && level.is_current_level ? [{ ...record, ...level, all }] : [];
      });
    });

  // The free gift is kept out of a contest, like the unfair presents above.
  const free = session.freeGift && !onPK ? [session.freeGift] : [];
  const contents: Record<string, () => RoomGift[]> = {
    // These are functions so that a page is built only when its tab is shown.
    [normal]: () => [...free, ...drawn(normal)],
    [my_presents]: own,
    [upgrade]: growing,
  };
  return tabsOf(shop)
    .map(({ category, event_name, text }) => {
      // A page with its own builder must not fall through to `drawn`, even when it is empty; an
      // empty list still counts as an answer.
      const gifts = contents[category]?.() ?? drawn(category);
      return {
        key: `${category} ${event_name}`,
        category,
        title: text ?? '',
        eventName: event_name,
        event: campaigns?.find(({ name_id }) => name_id === event_name),
        gifts: gifts.sort((a, b) => Number(shouldShowLikeTime(b)) - Number(shouldShowLikeTime(a))),
      };
    })
    .filter(({ category, gifts }) => gifts.length > 0 || kept.includes(category));
}
