/*
 * Carries the device's content protection setting into the app, on iOS only. Both listeners are
 * handed to the screen to keep before the first-time change starts.
 */
import { contentProtection } from '@/core/contentProtection';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import { setContentSwitch, watchContentSwitch } from '@/platform/contentSwitch';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { isIOS } from '@/platform/os';
import { storage } from '@/platform/storage';

const STORED = 'setSettingBundleValue';

/** Members who may see sensitive content start without the protection; after that the switch is theirs. */
async function turnOffOnce() {
  // The stored mark lets this run through once: a member who later turns the protection on again
  // keeps it at the next start.
  if (!session.user?.enableSensitiveContent || (await storage.get(STORED))) return;
  setContentSwitch(false);
  await storage.set(STORED, 'true');
}

export function followContentSwitch(screen: MainScreen): unknown {
  if (!isIOS) return;
  screen.keep(
    onDeviceEvent('SettingBundleEvent', ({ enabled_NSFW_content_protection: isOn }) =>
      contentProtection.set(isOn),
    ),
  );
  screen.keep(watchContentSwitch());
  return turnOffOnce();
}
