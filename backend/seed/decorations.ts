/*
 * Builds the decorations that members own and the ones that residents have chosen, both by region
 * and then by member id. The wardrobe is the one source: owned turns its items into entries with
 * ids, addresses and words of the region. Streamers get one item of each worn kind in every
 * region, while dressed members get the whole wardrobe, only in the region of their first
 * favourite language. These come later in the list, so for a member who is both, the fuller entry
 * replaces the streamer's there.
 */
import { LangReward, type Region, regionOf } from '@/core/session/regions';
import { DAY } from '@/core/time/units';
import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { readerIn, say, type Words, wordsIn } from '../world/words';
import { badgesOf, firstBroadcast, honorsOf, isDressed, medal } from './honors';

/**
 * An item shows itself by a picture, a color or both color and corners; owned leaves out of the
 * entry whatever is not set here.
 */
interface Item {
  name: Words;
  picture?: string;
  color?: string | string[];
  /**
   * From the name of a corner to the name of the picture that stands in it; owned turns these
   * names into addresses.
   */
  corners?: Record<string, string>;
  /** After so many days it is lost. */
  days?: number;
}

/**
 * Shortens the entries that have a picture only. Without days the item does not run out.
 */
const item = (picture: string, name: Words, days?: number): Item => ({
  name,
  picture,
  days,
});

/**
 * The order matters, of the kinds as well as of the items within each: idOf makes ids from both
 * places, and placeOf deals out items by the length of a list. A new kind or item put anywhere but
 * at the end changes the ids after it, and a longer list also changes what residents wear.
 */
const wardrobe: Record<string, readonly Item[]> = {
  user_badge: [
    item('medal-sparkles', say('Sparkle', '閃耀', '반짝임')),
    item('medal-cat', say('Cat friend', '貓奴', '고양이 집사'), 12),
    item('medal-owl', say('All ears', '用心傾聽', '잘 들어 주는 사람')),
  ],
  user_message_background: [
    { name: say('Midnight', '午夜', '한밤중'), color: '#2B3A8C' },
    { name: say('Rose garden', '玫瑰園', '장미 정원'), color: '#A82960', days: 30 },
    { name: say('Deep sea', '深海', '깊은 바다'), color: '#0F6674' },
  ],
  user_message_border: [
    {
      name: say('Golden hour', '黃金時刻', '황금빛 시간'),
      color: ['#FFE49B', '#F0982E'],
      corners: { top_left: 'corner-spark', bottom_right: 'corner-spark' },
    },
    {
      name: say('In bloom', '花開', '활짝 핀 꽃'),
      color: ['#FFA3C7', '#C3A3FF'],
      corners: { top_right: 'corner-blossom', bottom_left: 'corner-heart' },
    },
  ],
  user_join: [
    item('join-blossom', say('Petals', '花瓣', '꽃잎')),
    item('join-comet', say('Comet', '彗星', '혜성'), 7),
  ],
  user_join_animation: [
    item('arrival-unicorn', say('Unicorn', '獨角獸', '유니콘')),
    item('arrival-rocket', say('Rocket', '火箭', '로켓')),
  ],
  streamer_avatar: [
    item('frame-laurel', say('Laurel', '桂冠', '월계관')),
    item('frame-blossom', say('Blossom', '櫻花', '벚꽃'), 21),
    item('frame-aurora', say('Aurora', '極光', '오로라')),
    item('frame-crown', say('Crown', '皇冠', '왕관')),
  ],
  streamer_badge: [
    item('medal-microphone', say('On air', '直播中', '방송 중')),
    item('medal-trophy', say('Top of the hour', '小時榜冠軍', '시간별 랭킹 1위'), 3),
  ],
  streamer_sticker: [
    item('sticker-love', say('With love', '滿滿的愛', '사랑을 담아')),
    item('sticker-night', say('Good night', '晚安', '잘 자요')),
  ],
  frames: [
    item('card-garden', say('Garden', '花園', '정원')),
    item('card-starlight', say('Starlight', '星光', '별빛')),
    item('card-royal', say('Royal', '皇家', '로열')),
  ],
  tag: [
    item('tag-fire', say('On fire', '人氣王', '인기왕')),
    item('tag-music', say('Music', '音樂', '음악'), 14),
    item('tag-star', say('Rising star', '明日之星', '떠오르는 스타')),
  ],
  streamer_panel_background: [
    item('panel-sea', say('Sea', '大海', '바다')),
    item('panel-dusk', say('Dusk', '黃昏', '노을')),
  ],
};

/** The badges that a member has won or bought, as they are worn beside the name. */
export const wonBadges = (world: World, member: Member, region: Region) =>
  badgesOf(world, member, readerIn(region)).map(({ id, image, name }) => ({
    id,
    url: image,
    text: name,
  }));

/** Residents wear these in all regions. */
const worn = ['streamer_avatar', 'streamer_badge', 'frames', 'tag', 'streamer_panel_background'];

/**
 * These are the outermost keys of both decorations and choices, so the two can be matched region
 * by region.
 */
const regions = Object.values(LangReward);
/**
 * Each kind has its own hundred: user_badge comes first and starts at 100, streamer_avatar is
 * sixth and starts at 600, so its fourth item is 603. More than 100 items in a kind would run into
 * the ids of the next.
 */
const idOf = (kind: string, place: number) =>
  100 * (1 + Object.keys(wardrobe).indexOf(kind)) + place;
/** Of each kind every resident has one. */
const placeOf = (kind: string, { id }: Member) => id % (wardrobe[kind]?.length ?? 1);

/**
 * With a member, each kind holds the one item that falls to this member; without, it holds all of
 * them.
 */
function owned(world: World, kinds: readonly string[], region: Region, member?: Member) {
  const address = (name = '') => world.files.address(`/pictures/decoration/${name}.webp`);
  // The end of an item with days is counted from the moment of this call and not from when it was
  // won, so building the entries later gives a later clear_at.
  const entry = (kind: string, { name, picture, color, corners, days }: Item, place: number) => ({
    id: idOf(kind, place),
    text: wordsIn(region, name),
    ...(picture && { url: address(picture) }),
    ...(color && { color }),
    ...(corners && {
      corner_images: Object.fromEntries(
        Object.entries(corners).map(([corner, one]) => [corner, address(one)]),
      ),
    }),
    ...(days && { clear_at: world.clock.text(world.clock.now() + days * DAY) }),
  });
  return Object.fromEntries(
    kinds.map((kind) => {
      // All entries are made before one is picked, so that each keeps the id of its place in the
      // wardrobe. A kind that is not there gives an empty list.
      const entries = (wardrobe[kind] ?? []).map((one, place) => entry(kind, one, place));
      // A single item still stands in a list. Member 7 gets place 3 of the four avatar frames, as
      // 7 % 4 is 3, and so the crown with id 603.
      return [kind, member ? [entries[placeOf(kind, member)]] : entries];
    }),
  );
}

/**
 * Used for decorations and for choices, which narrows it further to residents.
 */
const streamersOf = ({ members }: World) => members.all.filter(({ is_streamer }) => is_streamer);

/** Members' decorations by region: badges of past campaigns and, for accounts to try things out, some of each kind. */
export const decorations = (world: World) =>
  Object.fromEntries(
    regions.map((region) => [
      region,
      Object.fromEntries([
        ...streamersOf(world).map((member) => [
          member.id,
          {
            badge: [{ id: 1, url: medal(world, 'glowing-star') }],
            honor_badge: [
              {
                id: 900,
                url: medal(world, 'microphone'),
                text: wordsIn(region, firstBroadcast),
              },
            ],
            ...owned(world, worn, region, member),
          },
        ]),
        ...world.members.all
          .filter(
            (member) => isDressed(member) && regionOf(member.favor_languages[0] ?? 0) === region,
          )
          .map((member) => [
            member.id,
            {
              honor_badge: honorsOf(world, member, readerIn(region)).map(({ id, image, name }) => ({
                id,
                url: image,
                text: name,
              })),
              ...owned(world, Object.keys(wardrobe), region),
            },
          ]),
      ]),
    ]),
  );

/** The choices of the residents among them. */
export const choices = (world: World) =>
  Object.fromEntries(
    regions.map((region) => [
      region,
      Object.fromEntries(
        streamersOf(world)
          .filter((member) => world.residents.has(member))
          .map((member) => [
            member.id,
            Object.fromEntries(
              worn.map((kind) => {
                // The same placeOf and idOf as in owned, so the chosen id is that of the item
                // which decorations gives this resident. Changing the rule in one place only would
                // make them choose what they do not own.
                const id = idOf(kind, placeOf(kind, member));
                // Badges are chosen as a list, the other kinds as a single id.
                return [kind, kind === 'streamer_badge' ? [id] : id];
              }),
            ),
          ]),
      ),
    ]),
  );
