/*
 * Shows the clans found for a word as a paged list. Each word gets a list of its own, which is
 * left when the word changes or the view goes away.
 */
import { useEffect, useMemo } from 'react';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import { Avatar } from '@/ui/Avatar';
import { EmptyState } from '@/ui/EmptyState';
import { faceOf } from '@/ui/faceOf';
import { FACE, MemberRow, MemberRowSkeleton } from '@/ui/members/MemberRow';
import { PagedListView } from '@/ui/PagedListView';
import { findClans } from '../state/findings';
import type { FoundProps } from './FoundMembers';

export function FoundClans({ word, navigator, remember }: FoundProps) {
  // Tied to the word, so that other renders keep the list and the pages it has loaded.
  const list = useMemo(() => findClans(word), [word]);
  // Returns `leave` as the cleanup, without calling it here. React calls it with no receiver, so
  // it must work detached from `list`.
  useEffect(() => list.leave, [list]);

  function open({ id }: Clan) {
    // Opening a clan shows that the word was useful, so it is kept before the screen changes.
    remember();
    navigator.push({ screen: 'views.ClanDetailView', passProps: { clanId: id } });
  }
  return (
    <PagedListView
      list={list}
      draw={(clan) => (
        <MemberRow
          member={{ name: clan.name }}
          face={<Avatar size={FACE} source={faceOf({ picture: clan.groupPicture }, 'stranger')} />}
          detail={clan.description}
          onPress={() => open(clan)}
        />
      )}
      skeleton={<MemberRowSkeleton />}
      rowHeight={64}
      isAnswer
      empty={<EmptyState picture="img_match_cat" title={Strings.clanViewSearchEmpty} />}
    />
  );
}
