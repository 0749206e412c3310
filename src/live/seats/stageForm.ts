import { createContext, use } from 'react';
import { getTheme } from '@/core/Theme';
import { useKeyboardShown } from '@/platform/keyboard';
import { useRoom } from '../room/useRoom';
import { isLow } from '../state/lowScreen';
import { LARGE, RECEIVED, SEAT, WORDS } from './components/MicSeatCell';

/** The height available for the stage; by default unlimited. */
export const StageHeight = createContext(Number.POSITIVE_INFINITY);

const HOST = LARGE + WORDS + RECEIVED;
const ROW = SEAT + WORDS + RECEIVED;

/**
 * The layout that fits: the host above the guests, among them, or everybody small in one row. While the member writes,
 * the conversation gets the space. On low screens the host's place is the same with and without seats, which are known
 * only after the room opens.
 */
export function useStageForm(): 'above' | 'among' | 'row' {
  const hasSeats = useRoom().seats.usePart(({ onAirFeature }) => onAirFeature);
  const isTyping = useKeyboardShown();
  const height = use(StageHeight) - getTheme().space.s;
  const seats = hasSeats ? 2 * ROW : 0;
  if (!isLow && height >= HOST + seats) return 'above';
  return (isLow || hasSeats) && !isTyping && height >= Math.max(ROW, seats) ? 'among' : 'row';
}
