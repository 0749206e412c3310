import { usePassing } from '@/core/usePassing';
import { useMatchSteps } from './matchSteps';

/** By then the call or a question is open. */
const MOMENT_MS = 3_000;

/** Whether a partner was just found, which bridges the moment before the call. */
export function useFound(): boolean {
  const [isFound, show] = usePassing<true>();
  const end = () => show();
  useMatchSteps({
    onMatchSuccess: () => show(true, MOMENT_MS),
    onMatchStart: end,
    onMatchStopped: end,
  });
  return isFound === true;
}
