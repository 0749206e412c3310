interface WebPage {
  title: string;
  description: string;
  /** The emoji on its picture. */
  emoji: string;
}

/** Pages that members link to, and that nobody could visit. */
export const webPages: Readonly<Record<string, WebPage>> = {
  'https://quietcafes.example/map': {
    title: 'A map of quiet cafés',
    description: '312 places where you can hear the other person, with the hours when they do.',
    emoji: 'hot-beverage',
  },
  'https://nightradio.example/rain': {
    title: 'Eight hours of rain on a tin roof',
    description: 'Recorded in one go, in a garden shed, with one short visit by a cat.',
    emoji: 'cloud-with-rain',
  },
};
