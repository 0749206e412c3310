import { useState } from 'react';
import type { RankedMember } from '@/api/replies';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { MemberRow, MemberRowSkeleton } from '@/ui/members/MemberRow';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { RankedFace } from '../components/RankedFace';
import { supportersOf } from '../state/supporters';

/** Who has supported a member most. */
export default function KnightRankListView({
  navigator,
  ...opened
}: ScreenProps<'views.KnightRankListView'>) {
  useScreenTracking('KnightRankListView');
  const [list] = useState(() => supportersOf(opened));
  const open = ({ id, name, callable }: RankedMember) =>
    navigator.push({
      screen: 'views.ProfileView',
      title: name,
      passProps: { userId: id, callable, viewFrom: 'likesList', starListId: id },
    });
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
