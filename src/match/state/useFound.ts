import { useEffect, useState } from 'react';
import { useMatchSteps } from './matchSteps';

/** The call is open by then, or a dialog asks whether to open it. */
const MOMENT_MS = 3_000;

/** Whether a partner has just been found, so that the search doesn't end in an empty tab. */
export function useFound(): boolean {
  const [isFound, setFound] = useState(false);
  const end = () => setFound(false);
  useMatchSteps({ onMatchSuccess: () => setFound(true), onMatchStart: end, onMatchStopped: end });
  useEffect(() => {
    if (!isFound) return;
    const timer = setTimeout(() => setFound(false), MOMENT_MS);
    return () => clearTimeout(timer);
  }, [isFound]);
  return isFound;
}
