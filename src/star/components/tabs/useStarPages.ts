/*
 * Decides which page of the star tab is open and what mark each tab carries. The open page is
 * derived at each render from the choice and the user's pages. Places from the caller and names
 * left in wantedStarList both go through turnTo.
 */
import { useEffect, useState } from 'react';
import { clearVisitorCount, useUnreadCounts } from '@/core/mainScreen/unreadCounts';
import { wantedStarList } from '@/core/mainScreen/wantedStarList';
import { session } from '@/core/session/state';
import { useUser } from '@/core/useUser';
import { AudioManager } from '@/media/AudioManager';
import { useLikerNews } from '@/picks/useLikerNews';
import { starList } from '../../state/starLists';
import { isTeased, type StarPage, starPagesOf, titleOf } from './starPages';

/** Reloads the visitors, since some came while the list was hidden. */
function seeVisitors(): void {
  clearVisitorCount();
  const visitors = starList('whoViewsU');
  if (visitors.get().status === 'ready') void visitors.refetch();
}

/** The pages of the star tab, and the open one. */
export function useStarPages(report: (from: StarPage, to: StarPage) => void) {
  const user = useUser();
  const { whoViewsU: visitors } = useUnreadCounts();
  const pages = starPagesOf(user);
  const [chosen, choose] = useState<StarPage>();
  // A chosen page that the user no longer has gives way to the first one.
  const open = chosen && pages.includes(chosen) ? chosen : (pages[0] ?? 'all');
  const [seen, setSeen] = useState([open]);
  // Sets state during the render. The check ends the repetition, since the next render finds the
  // page in seen.
  if (!seen.includes(open)) setSeen([...seen, open]);

  function turnTo(page?: StarPage) {
    if (!page || page === open) return;
    report(open, page);
    AudioManager.sharedInstance().stopAngelAudioByEmit();
    choose(page);
  }

  const hasNewLikers = useLikerNews(open === 'topPicks');

  const wanted = wantedStarList.use();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is taken once
  useEffect(() => {
    if (!wanted) return;
    // Cleared before use, so a request is taken once, even if its page is not among the member's.
    wantedStarList.set(undefined);
    if (pages.includes(wanted)) turnTo(wanted);
  }, [wanted]);

  useEffect(() => {
    // Runs again when visitors come while the page is open. Without a paid membership their count
    // stays.
    if (open === 'whoViewsU' && visitors > 0 && session.user?.isAnyPremium()) seeVisitors();
  }, [open, visitors]);

  return {
    pages,
    open,
    turnTo: (place: number) => turnTo(pages[place]),
    tabs: pages.map((page) => ({
      label: titleOf(page),
      news:
        page === 'whoViewsU' && visitors > 0
          ? visitors
          : (page === 'topPicks' && hasNewLikers) || (!seen.includes(page) && isTeased(page, user)),
    })),
  };
}
