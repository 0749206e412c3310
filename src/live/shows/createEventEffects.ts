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

/** A ground that the host may put behind the room. */
interface BackgroundChoice {
  /** Of a small picture of it. */
  url: string;
  background_url: string;
  name?: string;
}

/** In an event that has begun anew, half of the way is as good as the whole. */
const NEW_FROM = 5_000;
const NEW_AS_GOOD_AS = 10_000;

const client = ApiClient.sharedInstance();
const database = FirebaseManager.sharedInstance();

/** What the gifts of an event bring about in the host's room: rain for everybody, grounds to choose from, names. */
export function createEventEffects(room: LiveRoom) {
  const state = createSlice({ backgroundSelect: [] as readonly BackgroundChoice[] });
  /** What has been brought about so far. */
  let rainKind: string | undefined;
  let groundKind: string | undefined;
  let celebrated: string | undefined;

  const place = () => [room.about.get().regionId, room.campaigns.current()] as const;

  function rain(given: number) {
    const effect = getRoomEffect(given, ...place()) || {};
    if (!effect.rain_type_v2 || effect.rain_type_v2 === rainKind) return;
    rainKind = effect.rain_type_v2;
    database.setRoomEffect({ ...effect });
  }
  function offerGrounds(given: number) {
    const { rain_type_v2 } = getBackgroundEffect(given, ...place()) || {};
    if (!rain_type_v2 || rain_type_v2 === groundKind) return;
    groundKind = rain_type_v2;
    const { element = [] } = session.config?.radioCampaignBackgroundEffect?.[groundKind] ?? {};
    if (element.length === 0) return;
    const grounds = element as unknown as readonly BackgroundChoice[];
    state.change({ backgroundSelect: [...grounds].reverse() });
    // Whatever the host does just now goes before.
    if (!room.panels.get()) room.panels.showPanel('backgroundEffect', {});
  }

  async function totalOf(event: string): Promise<number> {
    const startsAnew = Object.values(getRadioCampaignRoomEffect()).some(
      ({ name_id, restart_effect }) => name_id === event && restart_effect,
    );
    if (startsAnew) return (room.entry.isRestore && (await database.getGiftCount(event))) || 0;
    const { users = [], ranking_type } =
      (await client.fetchStreamerEventCatnip({ event, user_id: room.host.id ?? '' })) ?? {};
    const { catnip = 0 } = users[0] ?? {};
    return ranking_type === 'new' && catnip >= NEW_FROM ? NEW_AS_GOOD_AS : catnip;
  }
  /** Shows what the host's gifts of an event bring about, also of those given before and while the service is asked. */
  async function follow(event: string | false, show: (given: number) => void): Promise<void> {
    if (!event) return;
    let given = 0;
    let isKnown = false;
    room.gifts.onGift(({ gift, receiveUser }) => {
      const isForHost = !receiveUser || room.isHostedBy(receiveUser.id);
      if (!isForHost || !gift?.name.includes(event)) return;
      given += gift.coin;
      if (isKnown) show(given);
    });
    const before = await totalOf(event).catch(() => 0);
    given += before;
    isKnown = true;
    show(given);
  }

  /** The names of the two who have given most in an event. Without one nobody is celebrated. */
  function celebrate(ranking: readonly GiftRanking[]) {
    const field = isJALanguage() ? 'hotspring_jp' : 'fools';
    const amount = (one: GiftRanking) => Number(one[field]) || 0;
    const [audience, audience1] = ranking
      .filter((one) => amount(one) > 0)
      .sort((a, b) => amount(b) - amount(a))
      .map(({ user }) => ({ name: user?.name, avatar: user?.avatar ?? '' }));
    if (audience) show({ audience, audience1 });
  }
  function show(names: object) {
    const all = { host: { name: room.host.name }, ...names };
    const text = JSON.stringify(all);
    if (text !== celebrated) database.setShowRankUser(all);
    celebrated = text;
  }

  if (room.isHost) {
    room.whenOpen(() => {
      quietly(() => follow(getRoomEffectEvent(...place()), rain));
      quietly(() => follow(getBackgroundEffectEvent(...place()), offerGrounds));
      const named = session.config?.radio_campaign_room_rank_user?.[String(room.host.id)];
      if (named) show(named);
    });
    room.gifts.totals.watch(() => celebrate(room.gifts.totals.get().giftRanking));
  }
  return state;
}
