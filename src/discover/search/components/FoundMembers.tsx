/*
 * Shows the members found for a word, narrowed by a wish for gender and age. The word and the wish
 * together make the list, so a change of either starts a new search and leaves the old one.
 * Opening somebody or changing a follow also keeps the word among the earlier searches.
 */
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { SearchKeywordBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { EmptyState } from '@/ui/EmptyState';
import { FollowButton } from '@/ui/FollowButton';
import { faceOf } from '@/ui/faceOf';
import { FACE, MemberRow, MemberRowSkeleton } from '@/ui/members/MemberRow';
import { openProfile } from '@/ui/members/openProfile';
import { useWithoutBlocked } from '@/ui/members/useWithoutBlocked';
import { PagedListView } from '@/ui/PagedListView';
import { findMembers, type Wish } from '../state/findings';
import { WishBar } from './WishBar';

/**
 * Shared with the search for clans, so that both kinds of results can be given the same props.
 */
export interface FoundProps {
  word: string;
  navigator: Navigator;
  /** Keeps the word, since it has led to somebody. */
  remember: () => void;
}

interface FoundMembersProps extends FoundProps {
  buttonClickEvent: (name: string) => void;
}

export function FoundMembers({ word, navigator, remember, buttonClickEvent }: FoundMembersProps) {
  const [wish, setWish] = useState<Wish>({});
  // Compares the wish by identity. The sheet hands over a new object each time it is applied, so
  // applying the same values again also searches anew.
  const list = useMemo(() => findMembers(word, wish), [word, wish]);
  // Runs when a new list takes over and when the view goes away, so that no list is dropped
  // without being left.
  useEffect(() => list.leave, [list]);
  useWithoutBlocked(list);
  // Used twice below: at the end of the rows if some were found, and in the empty state if none
  // were.
  const advice = list.useHasGivenUp() ? Strings.typeMoreToFindOthers : undefined;

  function open(member: User) {
    remember();
    openProfile(member, navigator, { viewFrom: 'search_user' });
  }
  // Called by the follow button with the new state. An unfollow keeps the word as well, since it
  // too shows that the member was found. The member's own row has no such button.
  function tell(isFollowed: boolean) {
    remember();
    buttonClickEvent(isFollowed ? SearchKeywordBtn.Follow : SearchKeywordBtn.Unfollow);
  }
  return (
    <>
      <WishBar wish={wish} onChange={setWish} />
      <PagedListView
        list={list}
        draw={(member) => (
          <MemberRow
            member={member}
            face={<Avatar size={FACE} source={faceOf(member)} online={member.online} />}
            isOnline={member.online}
            detail={member.displayIntro()}
            onPress={() => open(member)}
            action={
              !equalMe(member) && (
                <FollowButton member={member} onChange={tell} style={styles.follow} />
              )
            }
          />
        )}
        skeleton={<MemberRowSkeleton />}
        rowHeight={64}
        isAnswer
        end={advice}
        empty={
          <EmptyState
            picture="img_match_cat"
            title={Strings.searchKeywordView_noResult}
            text={advice}
          />
        }
      />
    </>
  );
}

const styles = StyleSheet.create({ follow: { marginEnd: getTheme().space.l } });
