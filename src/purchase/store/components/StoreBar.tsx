/*
 * Draws the bar on top of the store, with the title, a settings button at the end and a back
 * button at the start. The back button exists only when `back` is given, so a store without a way
 * back leaves it out.
 */
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Entering, type Entrance } from '@/ui/dialogs/Entrance';
import { Icon } from '@/ui/Icon';
import { BarButton } from '@/ui/navbar/BarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { openSettings } from '@/ui/openSettings';

interface StoreBarProps {
  navigator: Navigator;
  title?: string;
  back?: () => void;
}

/**
 * Made once at module level, so renders share the same object. The delay of 500 lets the settings
 * button come in after the rest of the bar.
 */
const popping: Entrance = {
  animate: { scale: 0, opacity: 0 },
  duration: getTheme().motion.calm,
  delay: 500,
};

export const StoreBar = ({ navigator, title, back }: StoreBarProps) => (
  <TabNavbar
    title={title}
    start={
      back && (
        <BarButton label={Strings.back} onPress={back}>
          <Icon name="icon_back" />
        </BarButton>
      )
    }
    end={
      <Entering entrance={popping} settles>
        <BarButton label={Strings.setting} onPress={() => openSettings(navigator)}>
          <Icon name="icon_setting" />
        </BarButton>
      </Entering>
    }
  />
);
