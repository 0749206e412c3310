import type { Vector } from '@/platform/drawing/types';
import drawn from '../../../assets/drawn/divination_songs.json';
import { songs } from '../content/songs';
import { createPen, write } from './pen';

export const songPen = createPen(drawn);

type Song = 1 | 2 | 3;

/** A song's picture, for one moment of the game. */
export const songPiece = (moment: 'card' | 'record', song: number): Vector =>
  songPen.piece(`img_tarvel_event_divination_${moment}${song as Song}`);

/** A song, with what it says about the member. */
export function songCard(song: number): Vector {
  const { name, answer, text } = songs.cards[song - 1] ?? songs.cards[0];
  return songPen.draw(
    320,
    516,
    songPen.at(0, 0, `img_tarvel_event_divination_ans${song as Song}`),
    write(name, { y: -40, size: 15, colour: songs.look.accent, isBold: true }),
    write(answer, { y: -6, size: 22, isBold: true }),
    write(text, { y: 48, size: 17 }),
  );
}
