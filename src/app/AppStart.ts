import { look } from '@/core/navigation';
import { Strings } from '@/i18n/Strings';
import { followLanguage, forceRTL, swapLeftRight } from '@/platform/launch';
import { keepFontSizes } from '@/platform/launch/keepFontSizes';
import { hasLaunched, onLaunched } from '@/platform/launch/window';
import { setLook, startSingleScreen } from '@/platform/navigator/navigator';
import { isIOS } from '@/platform/os';
import { registerScreens } from './screens';
import { askServices } from './startRoot';

const start = () =>
  startSingleScreen({
    screen: 'views.Main',
    passProps: { asked: askServices() },
    navigatorStyle: { navBarHidden: true },
  });

registerScreens();
setLook(look);
keepFontSizes();
followLanguage(Strings.language);
if (isIOS) {
  const isRightToLeft = ['ar', 'fa'].includes(Strings.language);
  forceRTL(isRightToLeft);
  swapLeftRight(isRightToLeft);
  start();
} else {
  // Android turns the layout by itself, and gives the running app a new window whenever it took the old one.
  if (hasLaunched()) start();
  onLaunched(start);
}
