/** A gap for a figure of the app. */
const mark = (name: string) => `$\{${name}}`;

/**
 * An event in which hosts reach levels by what they earn. Members of all languages read the same record, so signs say most
 * of it.
 */
export const rankEvent = (address: (path: string) => string) => ({
  // biome-ignore lint/plugin: all languages stand in it
  title: 'Spring Stars · 春日之星 · 봄의 별',
  iconUrl: address('/pictures/emoji/four-leaf-clover.webp'),
  currentEventName: 'spring_stars',
  thresholds: [0, 500, 600, 5000],
  levelName: ['🌅', '☄️', '⭐', '🌌'],
  images: ['butterfly', 'comet', 'rainbow', 'gem-stone'].map((thing) =>
    address(`/pictures/decoration/medal-${thing}.webp`),
  ),
  desc1: `☘️ ${mark('catnip')}`,
  desc2: `☘️ +${mark('diff')} → ${mark('nextLevelName')}`,
});
