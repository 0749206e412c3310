import { impactAsync } from 'expo-haptics';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { StatusBar } from 'react-native';
import { getVolume, getRingerMode as ringerMode } from 'react-native-volume-manager';

export function setKeepScreenOn(on: boolean): void {
  // After a call the screen may turn off, which the library does not notice: it would ignore a repeated activation.
  void deactivateKeepAwake();
  if (on) void activateKeepAwakeAsync();
}

export const setFullScreen = (on: boolean): void => StatusBar.setHidden(on, 'fade');

export const impactFeedback = (): void => void impactAsync();

/** From 0 (silent) to 1. */
export const getSystemVolume = async (): Promise<number> => (await getVolume()).volume;

const ringerModes = ['SILENT', 'VIBRATE', 'NORMAL'] as const;

/** Android's ringer mode. */
export const getRingerMode = async () => ringerModes[(await ringerMode()) ?? 2];
