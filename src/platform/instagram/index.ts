import { nativeModule } from '../native';
import type { AndroidStory, Story } from './types';

interface IPhone {
  share(story: Story, failed: (error: unknown) => void, shared: () => void): void;
}

interface Android {
  isInstagramAvailable(): Promise<boolean>;
  shareToInstagram(story: AndroidStory): void;
}

const iPhone = nativeModule<IPhone>('ExtraModulesManager');
const android = nativeModule<Android>('ShareToInstagram');

export const share = (story: Story): Promise<void> =>
  new Promise((resolve, reject) =>
    iPhone.share
      ? iPhone.share(story, reject, resolve)
      : reject(new Error('This build cannot share stories')),
  );

export const isInstagramAvailable = async (): Promise<boolean> =>
  android.isInstagramAvailable?.() ?? false;

export const shareToInstagram = (story: AndroidStory): void => android.shareToInstagram?.(story);
