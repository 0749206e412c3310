import { Linking } from 'react-native';

/** The link that opened the app. */
export const initialUrl = (): Promise<string | null> => Linking.getInitialURL();

/** Links that open the app while it runs. */
export const onLink = (open: (url: string) => void): void =>
  void Linking.addEventListener('url', ({ url }) => open(url));

/** Opens an address outside the app; rejects when nothing on the phone can open it. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}
