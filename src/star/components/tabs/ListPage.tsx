/*
 * Shows one list of members, or the upgrade mask in its place, and puts the spotlight banner above
 * the visitors when the caller gives a tracking function.
 */
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { SpotlightBanner } from '@/rewards/SpotlightBanner';
import type { ContentType } from '../../state/contentTypes';
import { maskOf } from '../../state/masks';
import { StarList } from '../StarList';
import { UpgradeMask } from './UpgradeMask';

interface ListPageProps {
  contentType: ContentType;
  navigator: Navigator;
  spotlightEvent?: ScreenTracking['spotlightEvent'];
}

/** A page with a list, or with the mask that hides it. */
export function ListPage({ contentType, navigator, spotlightEvent }: ListPageProps) {
  // The value is dropped. The call redraws the page when the user changes, so that maskOf is asked
  // again.
  useUser();
  const List = maskOf(contentType) === 'list' ? UpgradeMask : StarList;
  return (
    <>
      {contentType === 'whoViewsU' && spotlightEvent && (
        <SpotlightBanner spotlightEvent={spotlightEvent} />
      )}
      <List contentType={contentType} navigator={navigator} />
    </>
  );
}
