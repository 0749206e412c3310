import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import { isIOS } from '../os';
import type { SharedPicture } from './types';

/** Opens the system's sheet, from which the member sends the picture to another app. */
export async function sharePicture({ file, title, message }: SharedPicture): Promise<void> {
  if (isIOS) await Share.share({ url: file, title, message });
  else await shareAsync(file, { mimeType: 'image/jpeg', dialogTitle: title });
}
