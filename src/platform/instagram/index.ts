import { Linking } from 'react-native';
import { isIOS } from '../os';
import type { Story } from './types';

export const canTellStories = ({ appId }: Pick<Story, 'appId'>): boolean => Boolean(appId);

/** Opens Instagram with the picture as a new story. Returns false when it is not installed. */
export async function tellStory({ picture, link, appId }: Story): Promise<boolean> {
  const { default: Share, Social } = await import('react-native-share');
  const isThere = isIOS
    ? await Linking.canOpenURL('instagram-stories://share')
    : (await Share.isPackageInstalled('com.instagram.android')).isInstalled;
  if (isThere)
    await Share.shareSingle({
      social: Social.InstagramStories,
      appId,
      backgroundImage: picture,
      attributionURL: link,
    });
  return isThere;
}
