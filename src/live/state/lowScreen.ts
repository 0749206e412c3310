import { hh } from '@/core/Theme';

/** There a room shows less at once: its people and their conversation first. */
export const isLow = hh < 700;
