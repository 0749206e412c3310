export interface Pairing {
  /** Somebody is being sought. */
  onPKRandomMatch: boolean;
  /** Nobody was found: the host is told for a moment. */
  isShowHint: boolean;
  /** The host can't search again yet, but in so many seconds. */
  disablePKRandom: boolean;
  coolDownTime: number;
}

const PATIENCE = 150;
const HINT_ENDS = 160;
const AGAIN = 450;

/** The search so many seconds after its begin; nothing when all is as if it had never been. */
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
