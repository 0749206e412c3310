/*
 * Shows the most popular hosts as a paged list, asked for by the member's place. The list is made
 * once for the component, blocked members are kept out of it by a hook, and a press on a row opens
 * the host's profile.
 */
import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { fetchLocation } from '@/core/location';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { openProfile } from '@/ui/members/openProfile';
import { useWithoutBlocked } from '@/ui/members/useWithoutBlocked';
import { PagedListView } from '@/ui/PagedListView';
import { HostRow, HostRowSkeleton } from './HostRow';

const PAGE = 30;

const popularHosts = () =>
  createPagedList<User>({
    async fetch(page) {
      // Asked anew for every page, so a later page can carry another place than the first. If this
      // rejects, the page's fetch rejects with it.
      const place = await fetchLocation();
      const request = { ...page, ...place, is_most_popular_tab: true };
      // An answer without a list counts as a page without hosts.
      return (await ApiClient.sharedInstance().fetchProfessionAngel(request)) ?? [];
    },
    keyOf: ({ id }) => id,
    limit: PAGE,
  });

/** The hosts whom members call most. */
export function HostList({ navigator }: { navigator: Navigator }) {
  // Passes the function itself, so that React calls it once. Calling it here would build a new
  // list on every render.
  const [list] = useState(popularHosts);
  useWithoutBlocked(list);

  return (
    <PagedListView
      list={list}
      draw={(host) => <HostRow host={host} onPress={() => openProfile(host, navigator)} />}
      skeleton={<HostRowSkeleton />}
      empty={<EmptyState picture="img_match_cat" title={Strings.mostPopularListEmpty} />}
    />
  );
}
