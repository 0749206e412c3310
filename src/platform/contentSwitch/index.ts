import { nativeModule } from '../native';

interface ContentSwitch {
  registerSettingBundleNotification(): void;
  setSettingBundleValue(on: boolean): void;
}

const settings = nativeModule<ContentSwitch>('SettingBundleManager');

/** From now on `SettingBundleEvent` tells when the member turns the switch on the app's page of the iPhone's settings. */
export const watchContentSwitch = (): void => settings.registerSettingBundleNotification?.();

export const setContentSwitch = (on: boolean): void => settings.setSettingBundleValue?.(on);
