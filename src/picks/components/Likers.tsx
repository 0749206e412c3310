import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { PickGrid } from './PickGrid';

/** Who has liked the member. */
export const Likers = ({ navigator }: { navigator: Navigator }) => (
  <PickGrid
    of="likers"
    navigator={navigator}
    empty={
      <EmptyState
        picture="img_dialog_like"
        title={Strings.dialogTemplates_topPicksNoLikeTitle}
        text={Strings.topPicksView_noOneLikeYou}
      />
    }
  />
);
