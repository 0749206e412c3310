/*
 * Follows the gifts in the host's room and turns their totals into effects. When the room opens,
 * follow runs once for rain and once for backgrounds: it adds earlier gifts to new ones and hands
 * each total to rain or offerGrounds, which act when the kind changes. Rain and celebrated names
 * go to the database, while the backgrounds stay in the returned slice. Guests get the slice too,
 * but follow nothing.
 */
import { ApiClient } from '@/api/ApiClient';
import {
  getBackgroundEffect,
  getBackgroundEffectEvent,
  getRadioCampaignRoomEffect,
  getRoomEffect,
  getRoomEffectEvent,
} from '@/core/config/effects';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { isJALanguage } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { GiftRanking } from '@/realtime/room/RoomNode';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    eventEffects: ReturnType<typeof createEventEffects>;
  }
}

/** A background that the host can choose. */
interface BackgroundChoice {
  /** The preview's address. */
  url: string;
  background_url: string;
  name?: string;
}

/** In a restarted event, this much already counts as the full amount. */
const NEW_FROM = 5_000;
const NEW_AS_GOOD_AS = 10_000;

const client = ApiClient.sharedInstance();
const database = FirebaseManager.sharedInstance();

/** The effects of an event's gifts in the host's room: rain for everybody, backgrounds to choose from, names. */
export function createEventEffects(room: LiveRoom) {
  const state = createSlice({ backgroundSelect: [] as readonly BackgroundChoice[] });
  /** The latest effects. */
  let rainKind: string | undefined;
  let groundKind: string | undefined;
  let celebrated: string | undefined;

  // Read anew at each use, because region and campaign may change while the room is open.
  const place = () => [room.about.get().regionId, room.campaigns.current()] as const;

  function rain(given: number) {
    const effect = getRoomEffect(given, ...place()) || {};
    // Each gift leads here, so the same kind must not be written again.
    if (!effect.rain_type_v2 || effect.rain_type_v2 === rainKind) return;
    rainKind = effect.rain_type_v2;
    database.setRoomEffect({ ...effect });
  }
  function offerGrounds(given: number) {
    const { rain_type_v2 } = getBackgroundEffect(given, ...place()) || {};
    if (!rain_type_v2 || rain_type_v2 === groundKind) return;
    // Remembered even if the kind turns out to have no backgrounds, so later gifts don't look it
    // up again.
    groundKind = rain_type_v2;
    const { element = [] } = session.config?.radioCampaignBackgroundEffect?.[groundKind] ?? {};
    if (element.length === 0) return;
    const grounds = element as unknown as readonly BackgroundChoice[];
    // Copied first, because reverse works in place and the list belongs to the session's config.
    state.change({ backgroundSelect: [...grounds].reverse() });
    // Doesn't replace a sheet that the host is using.
    if (!room.panels.get()) room.panels.showPanel('backgroundEffect', {});
  }

  async function totalOf(event: string): Promise<number> {
    const startsAnew = Object.values(getRadioCampaignRoomEffect()).some(
      ({ name_id, restart_effect }) => name_id === event && restart_effect,
    );
    // For an event that starts anew, earlier gifts count just in a restored room, from the number
    // kept in the database. Otherwise the total begins at 0.
    if (startsAnew) return (room.entry.isRestore && (await database.getGiftCount(event))) || 0;
    const { users = [], ranking_type } =
      (await client.fetchStreamerEventCatnip({ event, user_id: room.host.id ?? '' })) ?? {};
    const { catnip = 0 } = users[0] ?? {};
    // With a ranking type of new, 4999 stays 4999 but 5000 becomes 10000.
    return ranking_type === 'new' && catnip >= NEW_FROM ? NEW_AS_GOOD_AS : catnip;
  }
  /** Calls `show` with the total of the host's event gifts, including earlier ones and those during the request. */
  async function follow(event: string | false, show: (given: number) => void): Promise<void> {
    if (!event) return;
    let given = 0;
    let isKnown = false;
    // Listens before asking for the earlier total, so that gifts during the request aren't lost.
    // With 60 meanwhile and 400 before, the first total shown is 460.
    room.gifts.onGift(({ gift, receiveUser }) => {
      // A gift without a receiver counts as the host's.
      const isForHost = !receiveUser || room.isHostedBy(receiveUser.id);
      if (!isForHost || !gift?.name.includes(event)) return;
      given += gift.coin;
      if (isKnown) show(given);
    });
    // If the request fails, the gifts since the opening still count.
    const before = await totalOf(event).catch(() => 0);
    given += before;
    isKnown = true;
    show(given);
  }

  /** The names of an event's top two donors. Shows nothing without any. */
  function celebrate(ranking: readonly GiftRanking[]) {
    const field = isJALanguage() ? 'hotspring_jp' : 'fools';
    // A missing or unreadable amount becomes 0 and is filtered out below.
    const amount = (one: GiftRanking) => Number(one[field]) || 0;
    // The filter makes a new array, so sorting leaves the room's ranking as it was.
    const [audience, audience1] = ranking
      .filter((one) => amount(one) > 0)
      .sort((a, b) => amount(b) - amount(a))
      .map(({ user }) => ({ id: user?.id, name: user?.name, avatar: user?.avatar ?? '' }));
    if (audience) show({ audience, audience1 });
  }
  function show(names: object) {
    const all = { host: { name: room.host.name }, ...names };
    const text = JSON.stringify(all);
    // The ranking may be told again without a change in the top two; comparing the text saves the
    // write.
    if (text !== celebrated) database.setShowRankUser(all);
    celebrated = text;
  }

  if (room.isHost) {
    room.whenOpen(() => {
      quietly(() => follow(getRoomEffectEvent(...place()), rain));
      quietly(() => follow(getBackgroundEffectEvent(...place()), offerGrounds));
      const named = session.config?.radio_campaign_room_rank_user?.[String(room.host.id)];
      // Names set in the config for this host are shown at the opening. A later ranking with
      // amounts replaces them.
      if (named) show(named);
    });
    room.gifts.totals.watch(() => celebrate(room.gifts.totals.get().giftRanking));
  }
  return state;
}
