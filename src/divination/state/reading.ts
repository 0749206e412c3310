import { oneOf } from '@/core/oneOf';
import type { User } from '@/models/User';
import { love } from '../content/love';
import { between } from './random';

type Gender = 'male' | 'female';

/** A person on the card: the portrait and the words of one number. */
interface Figure {
  readonly gender: Gender;
  readonly number: number;
}

export interface Reading {
  readonly card: number;
  readonly ground: string;
  readonly own: Figure;
  readonly mate: Figure;
}

const opposite = { male: 'female', female: 'male' } as const;
/** Whom members want to meet, by their `orientation`; those who want to meet everybody are left out. */
const wanted: Readonly<Record<number, Gender>> = { 1: 'male', 2: 'female' };

const figure = (gender: Gender): Figure => ({ gender, number: between(1, 10) });

/** What the cards say about a member and whom they are looking for. */
export function readCards(
  card: number,
  { gender, orientation }: Partial<Pick<User, 'gender' | 'orientation'>> = {},
): Reading {
  const own = gender ? 'male' : 'female';
  return {
    card,
    ground: oneOf(love.grounds),
    own: figure(own),
    mate: figure(wanted[orientation ?? 0] ?? opposite[own]),
  };
}
