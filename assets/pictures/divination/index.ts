import { cats } from './cats';
import { love } from './love';
import { songs } from './songs';

/** What the divination games are drawn from. Each reaches phones and browsers only with its game. */
export const divination = { love, songs, cats };
