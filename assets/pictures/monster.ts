import { square } from '../../tools/pictures/picture';
import { type Mood, monster } from '../animations/monster';

const portrait = (mood: Mood) => square(160, monster(mood));

/** Stands in for the monster's animations while they are on their way. */
export const monsters = {
  monster_healthy: portrait('healthy'),
  monster_hurt: portrait('hurt'),
  monster_weak: portrait('weak'),
  monster_fallen: portrait('fallen'),
  monster_cheeky: portrait('cheeky'),
};
