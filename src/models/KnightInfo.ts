import type { Picture } from './Picture';
import { flag, number, raw, record, records, serverRecord, text } from './serverRecord';

/** One guardian knight and the cans paid for it. */
export class KnightHistory extends serverRecord({
  age: number('age'),
  gender: flag('gender'),
  id: number('id'),
  name: text('name'),
  price: number('price'),
  profilePicture: raw<Picture>('profile_picture'),
}) {}

/** A member and the knights who guard it. */
export class KnightInfo extends serverRecord({
  id: number('id'),
  name: text('name'),
  gender: flag('gender'),
  profilePicture: raw<Picture>('profile_picture'),
  currentKnight: record('KnightHistory', 'current_knight'),
  expiredAt: text('knight_expired_at'),
  knightHistories: records('KnightHistory', 'knight_histories'),
  /** The cans of the present knighthood: a new bid must be higher. */
  knightPrice: number('knight_price'),
  /** The step between two bids. */
  knightPriceTolerance: number('knight_price_tolerance'),
}) {}
