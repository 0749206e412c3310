import { Linking } from 'react-native';

let taken: string | null = null;

/** The link that opened the app, once: in a new window, the system still reports the old one. */
export async function initialUrl(): Promise<string | null> {
  const url = await Linking.getInitialURL();
  if (url === taken) return null;
  taken = url;
  return url;
}

/** Links that open the app while it runs. */
export const onLink = (open: (url: string) => void): void =>
  void Linking.addEventListener('url', ({ url }) => open(url));

/** Opens an address outside the app. Rejects when no app can open it. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}
