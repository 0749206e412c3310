import { settings } from '@/core/settings';
import {
  addressOf,
  documentsPath,
  download,
  hasFile,
  moveFile,
  readBytes,
  removeFile,
} from '@/platform/files';
import type { MatchPlace } from './MatchPlace';

/** The streets without the names that would crowd them. */
const quiet = [
  'feature:administrative.land_parcel|element:labels|visibility:off',
  'feature:poi|element:labels.text|visibility:off',
  'feature:poi.business|visibility:off',
  'feature:poi.park|element:labels.text|visibility:off',
  'feature:road.local|element:labels|visibility:off',
].map((style) => `&style=${style.replaceAll('|', '%7C')}`);

const pictureAddress = ({ lat, lon }: MatchPlace) =>
  `${settings.STREET_MAP_URL}?center=${lat},${lon}&zoom=18&size=400x400&maptype=roadmap` +
  `${quiet.join('')}&key=${settings.STREET_MAP_KEY}`;

/** A service that is not well may answer with a page. */
const isPicture = ([first, second]: Uint8Array) =>
  (first === 0xff && second === 0xd8) || (first === 0x89 && second === 0x50);

const thousandths = (degrees: number) => Math.floor(1000 * degrees);

/** The streets around the place: downloaded once for the neighbourhood, then read from the device. */
export async function mapPicture(place: MatchPlace): Promise<string> {
  const name = `${thousandths(place.lat)}-${thousandths(place.lon)}`;
  const path = `${documentsPath()}/${name}.jpg`;
  if (!(await hasFile(path).catch(() => false))) {
    // It gets its name when it is whole.
    const coming = `${path}.part`;
    await download(pictureAddress(place), coming);
    if (!isPicture(await readBytes(coming))) {
      await removeFile(coming);
      throw new Error('The map service sent no picture');
    }
    await moveFile(coming, path);
  }
  return addressOf(path);
}
