import { Image, PixelRatio } from 'react-native';
import forms from '../../../assets/drawn/forms.json';
import type { PictureName } from '../../../assets/pictures/pictures';
import type { Artwork } from './types';

/** A built page names the edition of the pictures, so that browsers can keep them. */
const { edition = '' } = globalThis as { edition?: string };
const addressOf = (file: string) => `/drawn/${file}${edition}`;
const density = Math.ceil(PixelRatio.get());

/** A browser loads each picture by its address when it is first shown. */
export const artwork = {
  ...Object.fromEntries(Object.entries(forms).flatMap(sources)),
  hello_sent: { uri: addressOf('hello_sent.json') },
  // The page has already loaded this file, which is much smaller than the phones' one.
  gif_launch_screen: { uri: addressOf('launch_screen.svg'), width: 125, height: 147 },
} as unknown as Artwork;

export const giftAnimation = async (name: string): Promise<unknown> =>
  (await fetch(addressOf(`gift_${name}.json`))).json();

/** Loads a picture that may be needed offline. */
export const keepPicture = (name: PictureName): Promise<unknown> =>
  Image.prefetch((artwork[name] as { uri: string }).uri);

function sources([form, names]: [string, string]) {
  const [width, height, finest, extension] = form.split(' ');
  const scale = Math.min(density, Number(finest));
  const ending = `${scale > 1 ? `@${scale}x` : ''}.${extension}`;
  return names
    .split(' ')
    .map((name) => [
      name,
      { uri: addressOf(name + ending), width: Number(width), height: Number(height) },
    ]);
}
