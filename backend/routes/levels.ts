import type { levels as family } from '@/api/routes/levels';
import type { HandlersFor } from '../http/ApiRequest';
import type { Member } from '../world/Member';
import { presents } from '../world/presents';
import { Refusal } from '../world/Refusal';
import type { World } from '../world/World';

/** The likes sent in live rooms at which each VIP level begins. */
const vipStages = [0, 100, 500, 1500, 4000, 10000, 20000, 40000, 80000, 150000, 300000, 600000];
const G_LEVEL_EXPERIENCE = 200;
const DAY = 24 * 3600 * 1000;

const vipInfo = (world: World, { vip_badge_level }: Member) => {
  const startStage = vipStages[vip_badge_level] ?? 0;
  return {
    vip_badge_level,
    expires_at: world.clock.text(world.clock.now() + 30 * DAY),
    current_stage: startStage,
    start_stage: startStage,
    next_stage: vipStages[vip_badge_level + 1] ?? startStage,
    level_threshold: Math.round(startStage / 2),
    preservable: vip_badge_level > 0,
  };
};

/** What a streamer needs for the next level, and has. */
const needed = { followers: 50, max_concurrent_user: 20, streamer_likes: 1000 };

export const levels: HandlersFor<typeof family> = {
  fetchVIPInfo: ({ world, me }) => vipInfo(world, me),
  fetchVIPInfoV2: ({ world, me }) => ({ meta: vipInfo(world, me) }),
  fetchGLevelInfo: ({ me: { g_level } }) => {
    const last_stage = (g_level - 1) * G_LEVEL_EXPERIENCE;
    return {
      g_level,
      last_stage,
      current_stage: last_stage + G_LEVEL_EXPERIENCE / 4,
      next_stage: g_level * G_LEVEL_EXPERIENCE,
    };
  },
  fetchStreamerLevel: ({ world, me }) => {
    const streams = world.streams.all.filter(({ host }) => host === me);
    const reached = {
      followers: world.relations.to('follow', me).length,
      max_concurrent_user: Math.max(0, ...streams.map(({ audience }) => audience.size)),
      streamer_likes: streams.reduce((sum, { likes }) => sum + likes, 0),
    };
    const met = Object.entries(needed).map(([key, count]) => [
      key,
      reached[key as keyof typeof needed] >= count,
    ]);
    return {
      ...reached,
      is_contracted: false,
      streamer_level: met.every(([, done]) => done) ? 2 : 1,
      current_condition: reached,
      next_condition: needed,
      next_condition_status: Object.fromEntries(met),
    };
  },
  fetchContinueStreamBadge: ({ world }) => ({
    continuous_stream_badge_info: {
      image_url: world.files.address('/pictures/emoji/fire.png'),
      continuous_days: 1,
      current_level: 0,
    },
  }),
  fetchHonorBadges: ({ world, member }) => {
    const { is_streamer, badges } = member('user_id');
    const badge = (emoji: string, name: string, description: string) => ({
      image: world.files.address(`/pictures/emoji/${emoji}.png`),
      name,
      description,
    });
    const badges_info = [
      ...(is_streamer
        ? [badge('sports-medal', 'First broadcast', 'Went on air for the first time')]
        : []),
      ...badges.map((emoji) => badge(emoji, 'Lucky find', 'Came with a bundle')),
    ];
    return { count: badges_info.length, badges_info };
  },
  fetchToppedUpRecords: ({ world, me, page }) => {
    const records = [...world.wallet.purchases.values()]
      .filter(({ member }) => member === me)
      .reverse()
      .map(({ product, at }) => ({
        id: at,
        created_at: world.clock.text(at),
        product_id: product.id,
        coin: product.cans ?? 0,
        price: product.prices[0],
      }));
    return {
      records: page(records),
      stream_room_likes_count: 0,
      current_month_record: { coin: records.reduce((sum, { coin }) => sum + coin, 0) },
      last_created_at: records[0]?.created_at,
    };
  },
  toggleHideJoinMessage: ({ me }) => {
    me.hide_join_message = !me.hide_join_message;
    return { toggle: me.hide_join_message };
  },
  toggleHideBadge: ({ me }) => {
    me.hide_badge = !me.hide_badge;
    return { toggle: me.hide_badge };
  },

  changeAngelPrice: ({ me, number }) => {
    if (!me.is_angel) throw new Refusal('Only hosts have a price.');
    me.angel_price_per_min = Math.max(0, number('price')) || me.angel_price_per_min;
    me.angel_video_price_per_min =
      Math.max(0, number('video_price')) || me.angel_video_price_per_min;
    const { angel_price_per_min, angel_video_price_per_min } = me;
    return { angel_price_per_min, angel_video_price_per_min };
  },
  toggleVideoCall: ({ me, flag }) => {
    me.allow_video_call = flag('toggle');
    return { success: true };
  },
  unlockStreaming: ({ me }) => {
    me.is_streamer = true;
    return { success: true };
  },

  myPresents: () => [],
  fetchGashaponPresents: () => ({
    surprise: presents
      .filter(({ category }) => category === 'normal')
      .map(({ name, gift_name, coin }) => ({ name, gift_name, coin, category: 'gashapon' })),
  }),
  fetchUpgradePresents: () => ({}),
  clanGechaUnreadStatus: () => ({ gacha_draw_status: false }),
};
