import { createContext, useContext } from 'react';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';

/** Shared by all parts of the forum's page. */
export interface ForumPage extends Pick<ScreenTracking, 'buttonClickEvent' | 'bannerEvent'> {
  navigator: Navigator;
  /** The page is in view. */
  isVisible: boolean;
  /** The key of the post that the member has just written: its list scrolls to it. */
  written?: string;
  open: (post: ArticleJson) => void;
  showTrending: () => void;
  /** Begins a comment without leaving the list. */
  comment: (post: ArticleJson) => void;
}

const Page = createContext<ForumPage | undefined>(undefined);
export const ForumPageProvider = Page.Provider;

export function useForumPage(): ForumPage {
  const page = useContext(Page);
  if (!page) throw new Error('This stands on the page of the forum only.');
  return page;
}
