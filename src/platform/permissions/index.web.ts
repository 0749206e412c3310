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
      // Counted from the member's answer on: only that matters here, no position.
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
  // Not every browser can be asked for the state; all of them remember it and answer the question at once.
  const known = await navigator.permissions?.query({ name }).catch(() => undefined);
  if (known?.state === 'denied') return 'never_ask_again';
  // A page without https, or a machine without microphone, is like a refusal.
  const granted = known?.state === 'granted' || (await ask().catch(() => false));
  return granted ? 'granted' : 'denied';
}
