import type { Id } from '@/core/session/state';
import type { ArticleJson } from '@/models/ArticleJson';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { LinkDialogProps } from './screens/LinkPreviewSettingView';

/** A post with its comments and likes. */
export interface DetailScreens {
  'views.ForumDetailView': {
    /** Shown until the newest state has loaded. */
    post?: ArticleJson;
    /** Links and notifications have only the id. */
    id?: Id;
    /** Opens the keyboard to write a comment. */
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
