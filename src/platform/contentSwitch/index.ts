import { Settings } from 'react-native';
import { emitDeviceEvent } from '../deviceEvents';

/** The name in `modules/settingsPage`. */
const KEY = 'enabled_NSFW_content_protection';

/** Before its first use the phone has no value for the switch, and it is on. */
const tell = () =>
  emitDeviceEvent('SettingBundleEvent', { [KEY]: Boolean(Settings.get(KEY) ?? true) });

/**
 * Until it is removed, `SettingBundleEvent` reports the switch on the app's page of the iPhone's settings: its current
 * state, and each change.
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
