import { registerRootComponent } from 'expo';
import { loadStrings } from '@/i18n/Strings';
import { languageTag } from '@/platform/lang';
import { NavigatorRoot } from '@/platform/navigator/NavigatorRoot';

registerRootComponent(NavigatorRoot);

const start = () =>
  process.env.EXPO_PUBLIC_GALLERY && globalThis.location?.pathname === '/gallery'
    ? import('@/gallery/start')
    : import('./AppStart');

// Modules that read texts while they load come after the texts.
loadStrings(languageTag()).then(start);
