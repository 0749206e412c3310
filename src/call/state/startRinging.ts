import { Vibration } from 'react-native';
import { quietly } from '@/core/quietly';
import { playAppSound } from '@/media/playAppSound';
import { isIOS } from '@/platform/os';
import { getRingerMode, getSystemVolume } from '@/platform/screen';
import { setSoundMode } from '@/platform/soundMode';

/** An iPhone vibrates while it rings, Android only when it may not ring. */
const vibration = isIOS ? [1500] : [500, 1500];

/** An iPhone knows by itself whether it may ring, and names its volume only once somebody has changed it. */
const mayBeHeard = async () =>
  isIOS || ((await getSystemVolume()) !== 0 && (await getRingerMode()) === 'NORMAL');

/** The phone rings, as loud as its owner lets it; the answer ends that. */
export function startRinging(): () => void {
  let isOver = false;
  let endSound = () => {};

  quietly(async () => {
    const isHeard = await mayBeHeard();
    if (isOver) return;
    if (isIOS || !isHeard) Vibration.vibrate(vibration, true);
    if (!isHeard) return;
    // A bell keeps to the switch that silences bells.
    await setSoundMode({ playsInSilentMode: false });
    if (!isOver) endSound = playAppSound('calling', { isEndless: true });
  });

  return () => {
    isOver = true;
    endSound();
    Vibration.cancel();
  };
}
