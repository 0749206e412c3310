import { Settings } from 'react-native';
import { emitDeviceEvent } from '../deviceEvents';

/** As `modules/settingsPage` calls it. */
const KEY = 'enabled_NSFW_content_protection';

/** The phone knows nothing of a switch that nobody has touched, and it is on. */
const tell = () =>
  emitDeviceEvent('SettingBundleEvent', { [KEY]: Boolean(Settings.get(KEY) ?? true) });

/**
 * Until it is removed, `SettingBundleEvent` tells how the switch on the app's page of the iPhone's settings stands: now,
 * and whenever the member turns it.
 */
export function watchContentSwitch(): { remove(): void } {
  const watch = Settings.watchKeys(KEY, tell);
  tell();
  return { remove: () => Settings.clearWatch(watch) };
}

export function setContentSwitch(isOn: boolean): void {
  Settings.set({ [KEY]: isOn });
  tell();
}
