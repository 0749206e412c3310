import { Linking } from 'react-native';

/** The link that opened the app. */
export const initialUrl = (): Promise<string | null> => Linking.getInitialURL();

/** Opens an address outside the app; rejects when nothing on the phone can open it. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}
