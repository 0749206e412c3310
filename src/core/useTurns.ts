import { useInView } from '@/platform/navigator/useInView';
import { useInterval } from './useInterval';

/** Like `useInterval`, but paused while another screen or a dialog covers this one: for carousels and banners. */
export function useTurns(turn: (count: number) => void, periodMs?: number) {
  const isInView = useInView();
  useInterval((count) => {
    if (isInView()) turn(count);
  }, periodMs);
}
