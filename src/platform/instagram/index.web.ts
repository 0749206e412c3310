import { downloadAs } from '../downloadAs';
import type { Story } from './types';

export const canTellStories = (_: Pick<Story, 'appId'>): boolean => true;

/** Downloads the picture, so that the member can share it by hand. */
export async function tellStory({ picture }: Story): Promise<boolean> {
  downloadAs(picture, 'orlem-story.jpg');
  return true;
}
