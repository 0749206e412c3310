import { createContext, use } from 'react';
import { getTheme } from '@/core/Theme';
import { useKeyboardShown } from '@/platform/keyboard';
import { useRoom } from '../room/useRoom';
import { isLow } from '../state/lowScreen';
import { LARGE, RECEIVED, SEAT, WORDS } from './components/MicSeatCell';

/** The height that the stage may take; otherwise it takes what it needs. */
export const StageHeight = createContext(Number.POSITIVE_INFINITY);

const HOST = LARGE + WORDS + RECEIVED;
const SEATS = 2 * (SEAT + WORDS + RECEIVED);

/**
 * How there is room for those who speak: the host above the guests, or among them, or everybody small in one row. Whoever
 * writes wants to read more than to see.
 */
export function useStageForm(): 'above' | 'among' | 'row' {
  const hasSeats = useRoom().seats.usePart(({ onAirFeature }) => onAirFeature);
  const isTyping = useKeyboardShown();
  const height = use(StageHeight) - getTheme().space.s;
  if (height >= HOST + (hasSeats ? SEATS : 0)) return isLow && hasSeats ? 'among' : 'above';
  return hasSeats && !isTyping && height >= SEATS ? 'among' : 'row';
}
