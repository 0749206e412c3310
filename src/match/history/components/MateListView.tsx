/*
 * Shows a paged list of matches and leaves the drawing of each row to the caller. An empty list
 * offers to search for a partner; for paid hosts findFriends returns nothing, so the picture and
 * title stand without a button.
 */
import type { ReactElement } from 'react';
import type { PagedList } from '@/core/createPagedList';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { useWithoutBlocked } from '@/ui/members/useWithoutBlocked';
import { PagedListView } from '@/ui/PagedListView';
import { findFriends } from '../../findFriends';

interface MateListViewProps {
  list: PagedList<Mate>;
  draw: (mate: Mate) => ReactElement;
  navigator: Navigator;
}

/** The partners of earlier matches. */
export function MateListView({ list, draw, navigator }: MateListViewProps) {
  // Blocking concerns members, not matches, so the list is told how to get from a match to its
  // partner's id, which is undefined if the match has no partner.
  useWithoutBlocked(list, ({ other }) => other?.id);
  return (
    <PagedListView
      list={list}
      draw={draw}
      end={Strings.matchHistoryView_noMoreHistory}
      empty={
        <EmptyState
          picture="img_match_cat"
          title={Strings.matchHistoryView_noHistory}
          action={findFriends(navigator)}
        />
      }
    />
  );
}
