import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import { lightBoxGone } from '../navigator/lightBoxGone';
import { isIOS } from '../os';
import type { SharedPicture } from './types';

/** Opens the system's share sheet for a picture. */
export async function sharePicture({ file, title, message }: SharedPicture): Promise<void> {
  await lightBoxGone();
  if (isIOS) await Share.share({ url: file, title, message });
  else await shareAsync(file, { mimeType: 'image/jpeg', dialogTitle: title });
}

/** Opens the system's share sheet for a text. Resolves with whether it was shared, which is always true on Android. */
export async function shareText(message: string): Promise<boolean> {
  await lightBoxGone();
  const { action } = await Share.share({ message });
  return action === Share.sharedAction;
}
