import { ApiClient } from '@/api/ApiClient';
import { updateLocation } from '@/core/location';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { onAppReturn } from '@/platform/appState';

/** The member may have been busy on another phone meanwhile. */
export const renewAtReturn = (screen: MainScreen) =>
  screen.keep(onAppReturn(() => quietly(renewUser)));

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
