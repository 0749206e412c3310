import { Vibration } from 'react-native';
import { quietly } from '@/core/quietly';
import { playAppSound } from '@/media/playAppSound';
import { isIOS } from '@/platform/os';
import { getRingerMode, getSystemVolume } from '@/platform/screen';
import { setSoundMode } from '@/platform/soundMode';

/** iPhones vibrate while ringing, Android only when muted. */
const vibration = isIOS ? [1500] : [500, 1500];

/** iPhones decide themselves whether to ring, and tell the volume only after it was changed. */
const mayBeHeard = async () =>
  isIOS || ((await getSystemVolume()) !== 0 && (await getRingerMode()) === 'NORMAL');

/** Rings as loud as the settings allow. The result ends it. */
export function startRinging(): () => void {
  let isOver = false;
  let endSound = () => {};

  quietly(async () => {
    const isHeard = await mayBeHeard();
    if (isOver) return;
    if (isIOS || !isHeard) Vibration.vibrate(vibration, true);
    if (!isHeard) return;
    // The switch for silent mode applies.
    await setSoundMode({ playsInSilentMode: false });
    if (!isOver) endSound = playAppSound('calling', { isEndless: true });
  });

  return () => {
    isOver = true;
    endSound();
    Vibration.cancel();
  };
}
