import { rejectAfter } from '@/api/rejectAfter';

const PATIENCE_SECONDS = 4;

/** For optional data beside a list: if it comes late, the list goes on without it. */
export const beside = <T>(asked: Promise<T>, otherwise: T): Promise<T> =>
  rejectAfter(PATIENCE_SECONDS, asked).catch(() => otherwise);
