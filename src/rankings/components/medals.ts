/** The first three places: the ring around the face, and the colours of the number on it. */
export const medals = [
  {
    ring: 'rgb(250,204,117)',
    badge: ['rgb(255,242,205)', 'rgb(255,198,77)', 'rgb(164,115,21)', 'rgb(183,142,62)'],
  },
  { ring: 'rgb(204,204,204)', badge: ['rgb(227,227,227)', 'rgb(100,100,100)'] },
  { ring: 'rgb(201,145,88)', badge: ['rgb(255,226,184)', 'rgb(139,76,13)'] },
] as const;
