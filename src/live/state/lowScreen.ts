import { hh } from '@/core/Theme';

/** On these screens a room hides extras in favour of people and conversation. */
export const isLow = hh < 700;
/** On these only when much is going on. */
export const isModest = hh < 780;
