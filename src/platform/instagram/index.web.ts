import type { AndroidStory, Story } from './types';

/** The member gets the picture as a file, to share it by hand. */
function save(href: string) {
  Object.assign(document.createElement('a'), { href, download: 'orlem-story.png' }).click();
}

export const share = async ({ backgroundImage }: Story): Promise<void> => save(backgroundImage);

export const isInstagramAvailable = async (): Promise<boolean> => true;

export const shareToInstagram = ({ backgroundAsset }: AndroidStory): void => save(backgroundAsset);
