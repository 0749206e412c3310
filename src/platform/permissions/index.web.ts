import type { Permission, PermissionAnswer } from './types';

const openDevice = (wanted: MediaStreamConstraints) => async () => {
  const stream = await navigator.mediaDevices.getUserMedia(wanted);
  for (const track of stream.getTracks()) track.stop();
  return true;
};

const locate = () =>
  new Promise<boolean>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      () => resolve(true),
      ({ code, PERMISSION_DENIED }) => resolve(code !== PERMISSION_DENIED),
      // Starts after the member's answer, which is all that matters here.
      { timeout: 1 },
    ),
  );

const calls: Readonly<
  Record<Permission, readonly [name: PermissionName, ask: () => Promise<boolean>]>
> = {
  microphone: ['microphone', openDevice({ audio: true })],
  camera: ['camera', openDevice({ video: true })],
  location: ['geolocation', locate],
};

export async function requestPermission(permission: Permission): Promise<PermissionAnswer> {
  const [name, ask] = calls[permission];
  // Some browsers can't report the state; all of them remember it, and then answer at once.
  const known = await navigator.permissions?.query({ name }).catch(() => undefined);
  if (known?.state === 'denied') return 'never_ask_again';
  // Pages without https and machines without a microphone count as refusals.
  const granted = known?.state === 'granted' || (await ask().catch(() => false));
  return granted ? 'granted' : 'denied';
}
