import { request } from '../http';
import { languageTag } from '../lang';
import type { Place } from '../worldMap/types';
import type { AreaInfo } from './types';

/** Asks the service at the address, for devices without place names. */
export async function askService(place: Place, service: string): Promise<AreaInfo | undefined> {
  const { latitude, longitude } = place;
  const { status, body } = await request(
    `${service}?lat=${latitude}&lon=${longitude}&language=${languageTag()}`,
  );
  if (status !== 200) throw new Error(`No name came from ${service}`);
  return JSON.parse(body)[0];
}
