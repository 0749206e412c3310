/*
 * Lists the songs as data for the composer, each with an id, a name and an emoji, and turns them
 * into the music list that a client gets. No sound is stored here, only what describes it.
 */
import type { Song } from '../../voice/compose';

/** Songs that hosts can play behind their voice. */
export const songs: readonly (Song & { id: string; name: string; emoji: string })[] = [
  {
    id: 'evening-rain',
    name: 'Evening rain',
    emoji: 'cloud-with-rain',
    beat: 0.75,
    root: 196,
    lead: [0, 2, 1, 3],
    chords: [
      [0, 4, 7, 11],
      [-3, 0, 4, 7],
      [-7, -3, 0, 4],
      [-5, -1, 2, 7],
    ],
  },
  {
    id: 'night-train',
    name: 'Night train',
    emoji: 'locomotive',
    beat: 0.5,
    root: 220,
    lead: [0, 1, 2, 3, 2, 1],
    chords: [
      [0, 3, 7, 10],
      [-4, 0, 3, 7],
      [-2, 2, 5, 8],
      [-5, 0, 3, 7],
    ],
  },
  {
    id: 'warm-tea',
    name: 'Warm tea',
    emoji: 'hot-beverage',
    beat: 0.62,
    root: 174.6,
    lead: [3, 1, 2, 0],
    chords: [
      [0, 4, 7, 14],
      [5, 9, 12, 16],
      [2, 5, 9, 12],
      [-5, -1, 2, 5],
    ],
  },
  {
    id: 'first-light',
    name: 'First light',
    emoji: 'sunrise',
    beat: 0.9,
    root: 207.7,
    lead: [0, 2, 3],
    chords: [
      [0, 7, 12, 16],
      [-3, 4, 9, 12],
      [5, 9, 12, 17],
      [0, 4, 7, 12],
    ],
  },
];

/**
 * The caller's address function makes full addresses out of paths. An id becomes part of the file
 * name, as in /music/evening-rain.wav, so whatever provides the sound has to use the same id; the
 * emoji names the picture in the same way.
 */
export const musicList = (address: (path: string) => string) =>
  songs.map(({ id, name, emoji }) => ({
    name,
    music_url: address(`/music/${id}.wav`),
    img_url: address(`/pictures/scene/${emoji}.webp`),
    volume: 40,
  }));
