/*
 * Shows popular streamers as a paged list that scrolls by itself, with an optional head, skeleton
 * rows and an empty state. A press on a row opens the profile, and a follow made in a row comes
 * back up to this list, which thanks the member with a hint.
 */
import type { ReactElement } from 'react';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { MemberRowSkeleton } from '@/ui/members/MemberRow';
import { openProfile } from '@/ui/members/openProfile';
import { PagedListView } from '@/ui/PagedListView';
import { useTell } from '@/ui/useTell';
import { usePopularStreamers } from '../state/usePopularStreamers';
import { StreamerRow } from './StreamerRow';

interface StreamerListProps {
  navigator: Navigator;
  /** Stands above the rows. */
  head?: ReactElement;
}

/** Streamers to follow, on a page of their own. */
export function StreamerList({ navigator, head }: StreamerListProps) {
  const list = usePopularStreamers();
  const { tell, hint } = useTell();
  // Kept at the level of the list, so that the rows share one hint. `hint` has to be rendered
  // below, beside the list, for the message to have a place.
  const thank = () => tell(Strings.profileView_following2, 'icon_check');
  return (
    <>
      <PagedListView
        list={list}
        draw={(member) => (
          <StreamerRow
            member={member}
            open={(one) => openProfile(one, navigator)}
            onFollowed={thank}
          />
        )}
        skeleton={<MemberRowSkeleton />}
        rowHeight={64}
        head={head}
        empty={<EmptyState picture="img_match_cat" title={Strings.mostPopularListEmpty} />}
      />
      {hint}
    </>
  );
}
