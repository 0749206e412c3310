import type { Id } from '@/core/session/state';
import type { ArticleJson } from '@/models/ArticleJson';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { LinkDialogProps } from './screens/LinkPreviewSettingView';

/** One post, and what others made of it. */
export interface DetailScreens {
  'views.ForumDetailView': {
    /** Shown at once, until the newest comes. */
    post?: ArticleJson;
    /** Links and notifications know no more than this. */
    id?: Id;
    /** The member has come to write a comment. */
    autoFocus?: boolean;
    /** `profile`: the author's profile lies below, and offers calls itself. */
    viewArticleFrom?: 'profile';
  };
  'views.LikesListView': { item: ArticleJson };
  'views.LinkPreviewSettingView': LinkDialogProps;
}

export const detailScreens: ScreenLoaders<DetailScreens> = {
  'views.ForumDetailView': () => import('./screens/ForumDetailView'),
  'views.LikesListView': () => import('./screens/LikesListView'),
  'views.LinkPreviewSettingView': () => import('./screens/LinkPreviewSettingView'),
};
