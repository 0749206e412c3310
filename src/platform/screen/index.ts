import { impactAsync } from 'expo-haptics';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { StatusBar } from 'react-native';
import { getVolume, getRingerMode as ringerMode } from 'react-native-volume-manager';

export const setKeepScreenOn = (on: boolean): void =>
  void (on ? activateKeepAwakeAsync() : deactivateKeepAwake());

export const setFullScreen = (on: boolean): void => StatusBar.setHidden(on, 'fade');

export const impactFeedback = (): void => void impactAsync();

/** From 0, silent, to 1. */
export const getSystemVolume = async (): Promise<number> => (await getVolume()).volume;

const ringerModes = ['SILENT', 'VIBRATE', 'NORMAL'] as const;

/** Whether Android may ring. */
export const getRingerMode = async () => ringerModes[(await ringerMode()) ?? 2];
