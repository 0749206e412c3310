import { usePassing } from '@/core/usePassing';
import { useMatchSteps } from './matchSteps';

/** The call is open by then, or a dialog asks whether to open it. */
const MOMENT_MS = 3_000;

/** Whether a partner has just been found, so that the search doesn't end in an empty tab. */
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
