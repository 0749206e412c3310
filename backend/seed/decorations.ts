import { LangReward, type Region, regionOf } from '@/core/session/regions';
import { DAY } from '@/core/time/units';
import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { honorsOf, isDressed, medal } from './honors';

interface Item {
  name: readonly [english: string, chinese: string];
  picture?: string;
  color?: string | string[];
  corners?: Record<string, string>;
  /** After so many days it is lost. */
  days?: number;
}

const item = (picture: string, english: string, chinese: string, days?: number): Item => ({
  name: [english, chinese],
  picture,
  days,
});

const wardrobe: Record<string, readonly Item[]> = {
  user_badge: [
    item('medal-sparkles', 'Sparkle', '閃耀'),
    item('medal-cat', 'Cat friend', '貓奴', 12),
    item('medal-owl', 'All ears', '用心傾聽'),
  ],
  user_message_background: [
    { name: ['Midnight', '午夜'], color: '#2B3A8C' },
    { name: ['Rose garden', '玫瑰園'], color: '#A82960', days: 30 },
    { name: ['Deep sea', '深海'], color: '#0F6674' },
  ],
  user_message_border: [
    {
      name: ['Golden hour', '黃金時刻'],
      color: ['#FFE49B', '#F0982E'],
      corners: { top_left: 'corner-spark', bottom_right: 'corner-spark' },
    },
    {
      name: ['In bloom', '花開'],
      color: ['#FFA3C7', '#C3A3FF'],
      corners: { top_right: 'corner-blossom', bottom_left: 'corner-heart' },
    },
  ],
  user_join: [item('join-blossom', 'Petals', '花瓣'), item('join-comet', 'Comet', '彗星', 7)],
  user_join_animation: [
    item('arrival-unicorn', 'Unicorn', '獨角獸'),
    item('arrival-rocket', 'Rocket', '火箭'),
  ],
  streamer_avatar: [
    item('frame-laurel', 'Laurel', '桂冠'),
    item('frame-blossom', 'Blossom', '櫻花', 21),
    item('frame-aurora', 'Aurora', '極光'),
    item('frame-crown', 'Crown', '皇冠'),
  ],
  streamer_badge: [
    item('medal-microphone', 'On air', '直播中'),
    item('medal-trophy', 'Top of the hour', '小時榜冠軍', 3),
  ],
  streamer_sticker: [
    item('sticker-love', 'With love', '滿滿的愛'),
    item('sticker-night', 'Good night', '晚安'),
  ],
  frames: [
    item('card-garden', 'Garden', '花園'),
    item('card-starlight', 'Starlight', '星光'),
    item('card-royal', 'Royal', '皇家'),
  ],
  tag: [
    item('tag-fire', 'On fire', '人氣王'),
    item('tag-music', 'Music', '音樂', 14),
    item('tag-star', 'Rising star', '明日之星'),
  ],
  streamer_panel_background: [item('panel-sea', 'Sea', '大海'), item('panel-dusk', 'Dusk', '黃昏')],
};

/** Residents wear these in all regions. */
const worn = ['streamer_avatar', 'streamer_badge', 'frames', 'tag', 'streamer_panel_background'];

const regions = Object.values(LangReward);
const idOf = (kind: string, place: number) =>
  100 * (1 + Object.keys(wardrobe).indexOf(kind)) + place;
/** Of each kind every resident has one. */
const placeOf = (kind: string, { id }: Member) => id % (wardrobe[kind]?.length ?? 1);

function owned(world: World, kinds: readonly string[], region: Region, member?: Member) {
  const address = (name = '') => world.files.address(`/pictures/decoration/${name}.webp`);
  const language = region === 'tw' || region === 'hk' ? 1 : 0;
  const entry = (kind: string, { name, picture, color, corners, days }: Item, place: number) => ({
    id: idOf(kind, place),
    text: name[language],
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
      const entries = (wardrobe[kind] ?? []).map((one, place) => entry(kind, one, place));
      return [kind, member ? [entries[placeOf(kind, member)]] : entries];
    }),
  );
}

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
                text: region === 'tw' || region === 'hk' ? '首次開播' : 'First broadcast',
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
              honor_badge: honorsOf(world, member).map(({ id, image, name }) => ({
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
                const id = idOf(kind, placeOf(kind, member));
                return [kind, kind === 'streamer_badge' ? [id] : id];
              }),
            ),
          ]),
      ),
    ]),
  );
