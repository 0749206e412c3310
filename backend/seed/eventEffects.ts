/** Fireworks let stars fall through the room in which they are given. */
export const RAIN = {
  type: 'roomEffect',
  use_event: 'fireworks',
  start_time: '2020-01-01T00:00:00Z',
  end_time: '2099-01-01T00:00:00Z',
  version: 1,
  rain_types: ['stars'],
  thresholds: [500],
  amount: 24,
  direction: 0,
} as const;

const LANGUAGES = [1, 2, 6, 10, 26];

/** The effects of an event's gifts, by the language of the room. */
export const eventEffects = (address: (path: string) => string) => ({
  radio_rewards_room_effect: LANGUAGES.map((filter_languages) => ({
    ...RAIN,
    filter_languages,
    elements_v2: {
      stars: ['star', 'glowing-star', 'sparkles'].map((name) =>
        address(`/pictures/emoji/${name}.webp`),
      ),
    },
  })),
});
