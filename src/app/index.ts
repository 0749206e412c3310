import { registerRootComponent } from 'expo';
import { loadStrings } from '@/i18n/Strings';
import { languageTag } from '@/platform/lang';
import { NavigatorRoot } from '@/platform/navigator/NavigatorRoot';

registerRootComponent(NavigatorRoot);

// Modules that read texts while they load come after the texts.
loadStrings(languageTag()).then(() => import('./AppStart'));
