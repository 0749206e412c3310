let lock: Promise<WakeLockSentinel | undefined> | undefined;

export function setKeepScreenOn(on: boolean): void {
  lock?.then((held) => held?.release());
  // Rejected while the page is hidden, or to save the battery.
  lock = on ? navigator.wakeLock?.request('screen').catch(() => undefined) : undefined;
}

/** Pages can't hide a phone's bars. */
export const setFullScreen = (_on: boolean): void => {};

export const impactFeedback = (): void => void navigator.vibrate?.(10);

export const getSystemVolume = async (): Promise<number> => 1;

export const getRingerMode = async () => 'NORMAL' as const;
