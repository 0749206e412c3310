/** A gap for a figure of the app. */
const mark = (name: string) => `$\{${name}}`;

/** An event in which hosts reach levels by what they earn. */
export const rankEvent = (address: (path: string) => string) => ({
  title: 'Spring Stars',
  iconUrl: address('/pictures/emoji/four-leaf-clover.webp'),
  currentEventName: 'spring_stars',
  thresholds: [0, 500, 600, 5000],
  levelName: ['Dawn', 'Comet', 'Star', 'Galaxy'],
  images: ['butterfly', 'comet', 'rainbow', 'gem-stone'].map((thing) =>
    address(`/pictures/decoration/medal-${thing}.webp`),
  ),
  desc1: `This host has earned ${mark('catnip')} catnips in the event.`,
  desc2: `${mark('diff')} more lead to ${mark('nextLevelName')}.`,
});
