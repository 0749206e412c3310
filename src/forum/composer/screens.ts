import type { ArticleJson } from '@/models/ArticleJson';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { Beginning } from './state/Draft';

/** The post composer. `openComposer` opens it. */
export interface ComposerScreens {
  'create.ForumlistCreate': {
    /** A post of the member's, to be changed; without it they write a new one. */
    post?: ArticleJson;
    /** The language in which the member reads the forum, for a new post. */
    language?: number;
    beginning?: Beginning;
    /** The service has the post, and the composer is in view: the opener closes it. */
    success: (post: ArticleJson) => void;
  };
}

export const composerScreens: ScreenLoaders<ComposerScreens> = {
  'create.ForumlistCreate': () => import('./screens/ForumCreateView'),
};
