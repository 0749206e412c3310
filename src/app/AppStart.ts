import { navigatorSetting } from '@/core/navigation';
import { startSingleScreen } from '@/platform/navigator/navigator';
import { registerScreens } from './screens';

registerScreens();
startSingleScreen(
  navigatorSetting({ screen: 'views.Main', navigatorStyle: { navBarHidden: true } }),
);
