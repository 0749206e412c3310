import type { ReactElement } from 'react';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { MemberRowSkeleton } from '@/profile/people/MemberRow';
import { AppHint } from '@/ui/AppHint';
import { useHint } from '@/ui/browser/useHint';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import { openMember } from '../state/openMember';
import { usePopularStreamers } from '../state/usePopularStreamers';
import { StreamerRow } from './StreamerRow';

const HINT_MS = 2_000;

interface StreamerListProps {
  navigator: Navigator;
  /** Stands above the rows. */
  head?: ReactElement;
}

/** Whom the member may like to follow, on a page of their own. */
export function StreamerList({ navigator, head }: StreamerListProps) {
  const list = usePopularStreamers();
  const { hint, showHint } = useHint();
  const tell = () =>
    showHint({ icon: 'icon_check', hintText: Strings.profileView_following2 }, HINT_MS);
  return (
    <>
      <PagedListView
        list={list}
        draw={(member) => (
          <StreamerRow
            member={member}
            open={(one) => openMember(one, navigator)}
            onFollowed={tell}
          />
        )}
        skeleton={<MemberRowSkeleton />}
        rowHeight={64}
        head={head}
        empty={<EmptyState picture="img_match_cat" title={Strings.mostPopularListEmpty} />}
      />
      {hint && <AppHint {...hint} />}
    </>
  );
}
