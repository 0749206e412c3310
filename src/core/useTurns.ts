import { useInView } from '@/platform/navigator/useInView';
import { useInterval } from './useInterval';

/** Like `useInterval`, for what is there to be looked at: it rests while another screen or a dialog lies above. */
export function useTurns(turn: (count: number) => void, periodMs?: number) {
  const isInView = useInView();
  useInterval((count) => {
    if (isInView()) turn(count);
  }, periodMs);
}
