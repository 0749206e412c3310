import { impactAsync } from 'expo-haptics';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { StatusBar } from 'react-native';
import { getVolume, getRingerMode as ringerMode } from 'react-native-volume-manager';

export function setKeepScreenOn(on: boolean): void {
  // A call that ends lets the screen go dark, of which the library knows nothing: it would add nothing to what it has set.
  void deactivateKeepAwake();
  if (on) void activateKeepAwakeAsync();
}

export const setFullScreen = (on: boolean): void => StatusBar.setHidden(on, 'fade');

export const impactFeedback = (): void => void impactAsync();

/** From 0, silent, to 1. */
export const getSystemVolume = async (): Promise<number> => (await getVolume()).volume;

const ringerModes = ['SILENT', 'VIBRATE', 'NORMAL'] as const;

/** Whether Android may ring. */
export const getRingerMode = async () => ringerModes[(await ringerMode()) ?? 2];
