import { givenSettings, localOrigin } from '@/platform/settings';
import { defaultSettings, type Settings } from './defaultSettings';

/** A build replaces a default by the variable `ORLEM_SETTING_` + name. */
export const settings: Settings = { ...defaultSettings(localOrigin()), ...givenSettings };
