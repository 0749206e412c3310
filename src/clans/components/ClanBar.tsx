/*
 * Draws the bar of the clan page: a back button at the start and, for members of a clan, buttons
 * to the rankings and the guide at the end. Back only calls `leave`, so the parent decides what
 * leaving means, while the other two open their screens through `navigator`.
 */
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { IconButton } from '@/ui/IconButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { openGuide, openRankings } from '../state/waysOn';

interface ClanBarProps {
  navigator: Navigator;
  /** Without a clan the page itself has these buttons. */
  hasClan: boolean;
  leave: () => void;
}

export const ClanBar = ({ navigator, hasClan, leave }: ClanBarProps) => (
  <TabNavbar
    title={Strings.discoverViewClanTitle}
    start={<IconButton icon="icon_back" size={20} label={Strings.back} onPress={leave} />}
    end={
      hasClan && (
        <>
          <IconButton
            icon="icon_rank"
            size={24}
            label={Strings.leaderboardView_ranking}
            onPress={() => openRankings(navigator)}
          />
          <IconButton
            icon="icon_faq"
            size={24}
            label={Strings.clanViewDesc}
            onPress={() => openGuide(navigator)}
          />
        </>
      )
    }
  />
);
