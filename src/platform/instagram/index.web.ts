import { downloadAs } from '../downloadAs';
import type { AndroidStory, Story } from './types';

/** The member gets the picture as a file, to share it by hand. */
const save = (href: string) => downloadAs(href, 'orlem-story.jpg');

export const share = async ({ backgroundImage }: Story): Promise<void> => save(backgroundImage);

export const isInstagramAvailable = async (): Promise<boolean> => true;

export const shareToInstagram = ({ backgroundAsset }: AndroidStory): void => save(backgroundAsset);
