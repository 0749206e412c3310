import { hh } from '@/core/Theme';

/** There a room shows less at once: its people and their conversation first. */
export const isLow = hh < 700;
/** There it does so when much is going on. */
export const isModest = hh < 780;
