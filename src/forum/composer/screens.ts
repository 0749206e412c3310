import type { ArticleJson } from '@/models/ArticleJson';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { Publisher } from './state/createPublisher';

/** The post composer. `openComposer` opens it. */
export interface ComposerScreens {
  'create.ForumlistCreate': {
    /** The post that is written; without it a new one begins. */
    publisher?: Publisher;
    /** The service has the post, and the composer is in view: the opener closes it. */
    success: (post: ArticleJson) => void;
  };
}

export const composerScreens: ScreenLoaders<ComposerScreens> = {
  'create.ForumlistCreate': () => import('./screens/ForumCreateView'),
};
