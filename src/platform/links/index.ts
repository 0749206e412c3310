import { Linking } from 'react-native';

/** The link that opened the app. `app.config.ts` lets Android forget it before it opens a window anew. */
export const initialUrl = (): Promise<string | null> => Linking.getInitialURL();

/** Links that open the app while it runs. */
export const onLink = (open: (url: string) => void): void =>
  void Linking.addEventListener('url', ({ url }) => open(url));

/** Opens an address outside the app. Rejects when no app can open it. */
export async function openUrl(url: string): Promise<void> {
  await Linking.openURL(url);
}
