import type { Member } from './Member';
import type { World } from './World';

/** Two who like each other need no hello before they write. */
export function likePick({ relations }: Pick<World, 'relations'>, from: Member, to: Member): void {
  relations.set('pick', from, to);
  if (!relations.has('pick', to, from)) return;
  relations.set('like', from, to);
  relations.set('like', to, from);
}
