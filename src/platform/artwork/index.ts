import { packed } from '../../../assets/drawn/packed';
import type { PictureName } from '../../../assets/pictures/pictures';
import type { Artwork } from './types';

export const artwork: Artwork = packed;

/** The animation of a gift that comes with the app. */
export const giftAnimation = async (name: string): Promise<unknown> =>
  (packed as Record<string, unknown>)[`gift_${name}`];

/** Loads a picture that may be needed offline. Phones have all of them. */
export const keepPicture = async (_name: PictureName): Promise<unknown> => undefined;
