import { ApiClient } from '@/api/ApiClient';
import { updateLocation } from '@/core/location';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';

/** The member may have been busy on another phone, or been given something. */
export const keepMember = (screen: MainScreen) =>
  screen.listen('NewsMissed', () => quietly(renewUser));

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
