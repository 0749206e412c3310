import { rejectAfter } from '@/api/rejectAfter';

const PATIENCE_SECONDS = 4;

/** What only stands beside the rows of a list does not hold them up: when it is late, they do without it. */
export const beside = <T>(asked: Promise<T>, otherwise: T): Promise<T> =>
  rejectAfter(PATIENCE_SECONDS, asked).catch(() => otherwise);
