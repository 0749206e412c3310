/*
 * Shows the lists of paid hosts as pages, with pills to choose between them when there are
 * several. Pills and swipes both go through turnTo, which reports the change, stops the audio and
 * then moves.
 */
import { useState } from 'react';
import { AudioManager } from '@/media/AudioManager';
import type { Navigator } from '@/platform/navigator/types';
import { PillTabs } from '@/ui/PillTabs';
import { SwipePages } from '@/ui/SwipePages';
import { ListPage } from './ListPage';
import { useHostLists } from './useHostLists';

interface HostPagesProps {
  navigator: Navigator;
  report: (from: string, to: string) => void;
  /** It stands on a page that can be swiped itself. */
  isInPage?: boolean;
}

/** Paid hosts, by subject. */
export function HostPages({ navigator, report, isInPage }: HostPagesProps) {
  const lists = useHostLists();
  const [chosen, choose] = useState(0);
  // The lists can become fewer while a later page is open: with 4 chosen and three lists left, the
  // page is 2.
  const page = Math.min(chosen, lists.length - 1);

  function turnTo(next: number) {
    const [from, to] = [lists[page], lists[next]];
    if (!from || !to || from === to) return;
    report(from.contentType, to.contentType);
    AudioManager.sharedInstance().stopAngelAudioByEmit();
    choose(next);
  }

  const pages = lists.map(({ contentType }) => (
    <ListPage key={contentType} contentType={contentType} navigator={navigator} />
  ));
  // Inside another swiped page only the current list is mounted, and the pills alone change it.
  return (
    <>
      {lists.length > 1 && (
        <PillTabs titles={lists.map(({ title }) => title)} page={page} onChange={turnTo} />
      )}
      {isInPage ? pages[page] : <SwipePages pages={pages} page={page} onChange={turnTo} />}
    </>
  );
}
