/*
 * Derives a drawn person from a member's id, gender and country, and renders it as a square SVG
 * portrait. `lookOf` seeds the dice with the id and picks trait after trait from the lists below;
 * `drawFace` puts the result before a gradient of the picked ground.
 */
import { entryOf } from '@/core/entryOf';
import { type Cut, type Person, person } from '../../tools/pictures/person';
import { gradient, square, toSvg } from '../../tools/pictures/picture';
import { at, box } from '../../tools/pictures/shapes';
import type { Paint } from '../../tools/pictures/tones';
import type { Member } from '../world/Member';
import { dice } from './dice';

/** Evening light in many colours. */
const grounds = [
  ['#FFB27A', '#C8505F'],
  ['#8FB4F5', '#4A4FA8'],
  ['#F7A8B8', '#B4527F'],
  ['#7FD8CE', '#1F7F92'],
  ['#FFD98A', '#D9803A'],
  ['#C3A3FF', '#6A4BC8'],
  ['#9FE0AE', '#2C8A68'],
];
const shirts: Paint[] = [
  '#FFF1E8',
  '#EEF3FF',
  '#FFE49B',
  '#EAFBEF',
  '#3E3A5C',
  '#E9675C',
  '#2F6D7A',
];
const headphones: Paint[] = ['white', '#FFD3AE', '#2D2A44', '#FF9E7A', '#BFE3FF'];

const fair: Paint[] = ['#FFE0CC', '#FFDCC4', '#F6C9A6'];
const tan: Paint[] = ['#E8B48E', '#D79F76', '#C98A5E'];
const deep: Paint[] = ['#A96F49', '#8D5A3F', '#6E4530'];
/** The most common skins and hair by country; elsewhere all of them. */
const skins: Record<string, Paint[]> = {
  ...Object.fromEntries(
    ['GB', 'FR', 'DE', 'PL', 'IT', 'TW', 'HK', 'JP', 'KR'].map((at) => [at, fair]),
  ),
  ...Object.fromEntries(['AE', 'SA', 'TH', 'ID', 'MY', 'VN'].map((at) => [at, tan])),
};
const dark: Paint[] = ['#26202E', '#3A2418', '#4A2545', '#262B52'];
const light: Paint[] = ['#B4472E', '#E08A4A', '#F2CB7C', '#8A4B2A'];
/**
 * US stands here but not among `skins`, so its members get any of the nine skin tones as well as
 * the lighter hair.
 */
const blond = ['US', 'GB', 'FR', 'DE', 'PL', 'IT'];

const women: Cut[] = ['long', 'bob', 'waves', 'bun', 'curls', 'tail'];
const men: Cut[] = ['short', 'quiff', 'cropped', 'curls'];

/** The member's own look, in the style of all drawn people of the app. */
export function lookOf({ id, gender, country }: Member): Person {
  // All traits draw from this one sequence, so adding or moving a pick changes the later traits of
  // existing members. A beard is rolled for only when `gender` is true.
  const next = dice(id);
  // The lists must not be empty: the remainder would be NaN, and the cast would hide the
  // undefined.
  const pick = <T>(list: readonly T[]) => list[next() % list.length] as T;
  // `one(3)` picks from 0, 1 and 2 and is true for 0, so about once in three.
  const one = (in_: number) => pick([...Array(in_).keys()]) === 0;
  return {
    cut: pick(gender ? men : women),
    skin: pick(entryOf(skins, country) ?? [...fair, ...tan, ...deep]),
    hair: pick(blond.includes(country) ? [...dark, ...light] : dark),
    shirt: pick(shirts),
    headphones: pick(headphones),
    ground: pick(grounds),
    beard: gender && one(3),
    glasses: one(5),
    looksUp: one(2),
    laughs: one(3),
    freckles: one(6),
  };
}

/** A member's own picture. */
export function drawFace(member: Member): string {
  const who = lookOf(member);
  const portrait = square(
    160,
    box(160, 160, 0, gradient(who.ground)),
    at(0, 12, person(who), { scale: 1.1 }),
  );
  return toSvg(portrait, portrait.frames[0] ?? '');
}
