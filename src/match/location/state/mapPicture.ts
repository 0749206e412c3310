import { streetMapAddress } from '@/core/streetMap';
import {
  addressOf,
  documentsPath,
  download,
  hasFile,
  moveFile,
  readBytes,
  removeFile,
} from '@/platform/files';
import type { NamedPlace } from '@/ui/places/NamedPlace';

const ZOOM = 18;

/** In an outage the service may send a web page. */
const isPicture = ([first, second]: Uint8Array) =>
  (first === 0xff && second === 0xd8) || (first === 0x89 && second === 0x50);

const thousandths = (degrees: number) => Math.floor(1000 * degrees);

/** The map around the place, downloaded once for the neighbourhood, then read from the device. */
export async function mapPicture(place: NamedPlace): Promise<string> {
  const name = `${thousandths(place.lat)}-${thousandths(place.lon)}`;
  const path = `${documentsPath()}/${name}.jpg`;
  if (!(await hasFile(path).catch(() => false))) {
    // Renamed only once it is complete.
    const coming = `${path}.part`;
    await download(streetMapAddress(place.lat, place.lon, ZOOM), coming);
    if (!isPicture(await readBytes(coming))) {
      await removeFile(coming);
      throw new Error('The map service sent no picture');
    }
    await moveFile(coming, path);
  }
  return addressOf(path);
}
