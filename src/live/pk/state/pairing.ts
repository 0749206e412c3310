export interface Pairing {
  /** The search is running. */
  onPKRandomMatch: boolean;
  /** Tells the host for a moment that nobody was found. */
  isShowHint: boolean;
  /** The next search is blocked for so many seconds. */
  disablePKRandom: boolean;
  coolDownTime: number;
}

const PATIENCE = 150;
const HINT_ENDS = 160;
const AGAIN = 450;

/** The state after so many seconds; missing once everything is reset. */
export function pairingAt(seconds: number, before: Pairing): Pairing | undefined {
  if (seconds >= AGAIN) return undefined;
  const hasFailed = before.onPKRandomMatch && seconds >= PATIENCE;
  const disablePKRandom = before.disablePKRandom || hasFailed;
  return {
    onPKRandomMatch: before.onPKRandomMatch && !hasFailed,
    isShowHint: disablePKRandom && seconds < HINT_ENDS,
    disablePKRandom,
    coolDownTime: disablePKRandom ? AGAIN - seconds : 0,
  };
}
