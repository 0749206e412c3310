let lock: Promise<WakeLockSentinel | undefined> | undefined;

export function setKeepScreenOn(on: boolean): void {
  lock?.then((held) => held?.release());
  // Refused while the page is hidden, or when the machine saves its battery.
  lock = on ? navigator.wakeLock?.request('screen').catch(() => undefined) : undefined;
}

/** The page has no bars of a phone to hide. */
export const setFullScreen = (_on: boolean): void => {};

export const impactFeedback = (): void => void navigator.vibrate?.(10);

export const getSystemVolume = async (): Promise<number> => 1;

export const getRingerMode = async () => 'NORMAL' as const;
