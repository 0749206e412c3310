import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import { lightBoxGone } from '../navigator/lightBoxGone';
import { isIOS } from '../os';
import type { SharedPicture } from './types';

/** Opens the system's sheet, from which the member sends the picture to another app. */
export async function sharePicture({ file, title, message }: SharedPicture): Promise<void> {
  await lightBoxGone();
  if (isIOS) await Share.share({ url: file, title, message });
  else await shareAsync(file, { mimeType: 'image/jpeg', dialogTitle: title });
}

/** The same for a text. Completes with whether it was passed on; Android always says so. */
export async function shareText(message: string): Promise<boolean> {
  await lightBoxGone();
  const { action } = await Share.share({ message });
  return action === Share.sharedAction;
}
