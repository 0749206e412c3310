import { ApiClient } from '@/api/ApiClient';
import { updateLocation } from '@/core/location';
import { renewUser } from '@/core/renewUser';
import type { User } from '@/models/User';

/**
 * What members change on other devices too, or what the service changes by itself. The rest of the record has come
 * with the sign-in a moment ago and was fitted to this device since.
 */
const renewed = [
  ...['name', 'coin', 'profilePicture', 'profilePictures', 'interests'],
  ...['favorLanguages', 'orientation', 'favorAgeMin', 'favorAgeMax'],
] as const satisfies readonly (keyof User)[];

export const loadUserInfo = () => renewUser(renewed);

const refusals = ['PERMISSION_DENIED', 'User denied access to location services.'];

/** Tells the service where the member is; when the phone does not know, where it was last. */
export async function reportLocation(): Promise<void> {
  const { errcode, content = '', data } = await updateLocation();
  await ApiClient.sharedInstance().updateLocation({
    lat: data.latitude,
    lon: data.longitude,
    permission_granted: !(errcode < 0 && refusals.includes(content)),
  });
}
