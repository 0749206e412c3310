/*
 * Shows the supporters as ranked rows that open their profiles. `supportersOf` gets the opener's
 * props and provides the list; each row's face gets its frame and crown from `RankedFace`.
 */
import { useState } from 'react';
import type { RankedMember } from '@/api/replies';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { MemberRow, MemberRowSkeleton } from '@/ui/members/MemberRow';
import { openProfile } from '@/ui/members/openProfile';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { RankedFace } from '../components/RankedFace';
import { supportersOf } from '../state/supporters';

/** The ranking of a member's supporters. */
export default function KnightRankListView({
  navigator,
  ...opened
}: ScreenProps<'views.KnightRankListView'>) {
  useScreenTracking('KnightRankListView');
  // The opener's props are read on the first render alone. A later `knightRank` doesn't replace
  // the list.
  const [list] = useState(() => supportersOf(opened));
  const open = ({ id, name }: RankedMember) =>
    openProfile({ id, name }, navigator, { viewFrom: 'likesList' });
  // A row's position is found by looking up the same object in the list's current rows. A copy of
  // the supporter would give -1, and so no crown.
  return (
    <SceneContainer>
      <PagedListView
        list={list}
        draw={(supporter) => (
          <MemberRow
            member={supporter}
            face={<RankedFace supporter={supporter} row={list.get().rows.indexOf(supporter)} />}
            onPress={() => open(supporter)}
          />
        )}
        skeleton={<MemberRowSkeleton />}
        empty={<EmptyState picture="img_match_cat" title={Strings.noOneOnBoard} />}
      />
    </SceneContainer>
  );
}
