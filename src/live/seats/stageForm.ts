import { createContext, use } from 'react';
import { getTheme } from '@/core/Theme';
import { useKeyboardShown } from '@/platform/keyboard';
import { useRoom } from '../room/useRoom';
import { isLow } from '../state/lowScreen';
import { LARGE, RECEIVED, SEAT, WORDS } from './components/MicSeatCell';

/** The height that the stage may take; otherwise it takes what it needs. */
export const StageHeight = createContext(Number.POSITIVE_INFINITY);

const HOST = LARGE + WORDS + RECEIVED;
const ROW = SEAT + WORDS + RECEIVED;

/**
 * How there is room for those who speak: the host above the guests, or among them, or everybody small in one row. Whoever
 * writes wants to read more than to see. Where a host would sit among guests they sit there without any, too: whether
 * the room has seats is known only when it has opened.
 */
export function useStageForm(): 'above' | 'among' | 'row' {
  const hasSeats = useRoom().seats.usePart(({ onAirFeature }) => onAirFeature);
  const isTyping = useKeyboardShown();
  const height = use(StageHeight) - getTheme().space.s;
  const seats = hasSeats ? 2 * ROW : 0;
  if (!isLow && height >= HOST + seats) return 'above';
  return (isLow || hasSeats) && !isTyping && height >= Math.max(ROW, seats) ? 'among' : 'row';
}
