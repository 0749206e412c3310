import type { AndroidStory, Story } from './types';

/** The member gets the picture as a file, to share it by hand. */
function save(picture: string) {
  const href = picture.startsWith('data:') ? picture : `data:image/png;base64,${picture}`;
  Object.assign(document.createElement('a'), { href, download: 'orlem-story.png' }).click();
}

export const share = async ({ backgroundImage }: Story): Promise<void> => save(backgroundImage);

export const isInstagramAvailable = async (): Promise<boolean> => true;

export const shareToInstagram = ({ backgroundAsset }: AndroidStory): void => save(backgroundAsset);
