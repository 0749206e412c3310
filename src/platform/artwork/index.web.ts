import { Image, PixelRatio } from 'react-native';
import forms from '../../../assets/drawn/forms.json';
import type { PictureName } from '../../../assets/pictures/pictures';
import type { Artwork } from './types';

/** The page of a build knows where a browser may keep them. */
const place = (globalThis as { drawings?: string }).drawings ?? '/drawn';
const density = Math.ceil(PixelRatio.get());

/** A browser loads each picture by its address when it is first shown. */
export const artwork = {
  ...Object.fromEntries(Object.entries(forms).flatMap(sources)),
  hello_sent: { uri: `${place}/hello_sent.json` },
  // The page has shown this file already, and it is much smaller than the phones'.
  gif_launch_screen: { uri: `${place}/launch_screen.svg`, width: 125, height: 147 },
} as unknown as Artwork;

export const giftAnimation = async (name: string): Promise<unknown> =>
  (await fetch(`${place}/gift_${name}.json`)).json();

/** What may be needed when there is no connection comes before. */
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
      { uri: `${place}/${name}${ending}`, width: Number(width), height: Number(height) },
    ]);
}
