import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import type { ContentType } from '../state/contentTypes';
import { reachEnd } from '../state/press';
import { useStarList } from '../state/useStarList';
import { MemberRow } from './MemberRow';
import { wordsOfNobody } from './wordsOfNobody';

interface StarListProps {
  contentType: ContentType;
  navigator: Navigator;
  /** The host calls members from it for a mission. */
  isMission?: boolean;
}

/** A list of members, hosts or live rooms, with all that stands in it. It fills the page that it is on. */
export function StarList({ contentType, navigator, isMission }: StarListProps) {
  const list = useStarList(contentType);
  return (
    <PagedListView
      list={list}
      draw={(member) => <MemberRow pressed={{ member, contentType, navigator, isMission }} />}
      empty={<EmptyState picture="img_match_cat" title={wordsOfNobody(contentType)} />}
      onEnd={() => void reachEnd(contentType, navigator)}
    />
  );
}
