/** Short pages for members who wait, each with the emoji that its picture shows. */
export const gallery = [
  {
    key: 'first-words',
    emoji: 'waving-hand',
    title: 'Five first words',
    lines: [
      '“What did you just stop doing?”',
      '“Is there a window near you? What do you see?”',
      '“What song was the last one?”',
      '“What would you eat if it were here now?”',
      '“I’m a bit nervous. You too?”',
    ],
  },
  {
    key: 'silence',
    emoji: 'crescent-moon',
    title: 'When nobody speaks',
    lines: [
      'Two people who don’t know each other fall silent after about a minute. It isn’t you.',
      'Say what you hear: the rain, the fridge, their street. It is always an answer.',
    ],
  },
  {
    key: 'night-songs',
    emoji: 'headphone',
    title: 'Songs for a quiet night',
    lines: ['Members were asked what they play after midnight. Most said: whatever plays already.'],
  },
  {
    key: 'voices',
    emoji: 'studio-microphone',
    title: 'What a voice tells',
    lines: [
      'You know within half a second whether somebody smiles while they talk.',
      'That is why nobody here needs a picture to begin.',
    ],
  },
] as const;
