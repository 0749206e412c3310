import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { loadStrings } from '@/i18n/Strings';
import { languageTag } from '@/platform/lang';
import { keepFirstPicture } from '@/platform/launch';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { NavigatorRoot } from '@/platform/navigator/NavigatorRoot';

keepFirstPicture();
LogBox.ignoreAllLogs();
registerRootComponent(NavigatorRoot);

const start = () =>
  process.env.EXPO_PUBLIC_GALLERY && globalThis.location?.pathname === '/gallery'
    ? import('@/gallery/start')
    : import('./AppStart');

declare const __prefetchImport: (module: string) => void;
// Modules that read texts while they run come after the texts, but may be on their way already.
__prefetchImport('./AppStart');
untilLoaded(() => loadStrings(languageTag())).then(() => untilLoaded(start));
