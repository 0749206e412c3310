import { NativeBridge } from '@/core/NativeBridge';
import { dismissModalDetect, showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { say } from '@/platform/spoken';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { takeLeftPost } from './composer/leftPosts';
import { createPublisher } from './composer/state/createPublisher';
import { type Beginning, CLIP_FILE, draftOf } from './composer/state/Draft';
import { forumLanguage } from './state/forumLanguage';

/** The file of a recording with which a post begins. */
export { CLIP_FILE };

interface Occasion {
  /** A post of the member's, to be changed; without it they write a new one. */
  post?: ArticleJson;
  /** The initial content of a new post. */
  beginning?: Beginning;
  /** The language of a new post, unless it is the forum's current one. */
  language?: number;
  /** Receives the post once the service has it and the composer has closed. */
  onPublished: (post: ArticleJson) => void;
}

/**
 * Lets the member write or change a post, or go on with one that they were writing when the system ended the app. Members
 * who may not write yet are told why.
 */
export async function openComposer(
  navigator: Navigator,
  { post, beginning, language, onPublished }: Occasion,
): Promise<void> {
  const isAllowed =
    post ||
    (await NativeBridge.recordAndStoragePermisions(() =>
      PresetDialogs.micAndStorageDialog(navigator),
    ));
  if (!isAllowed) return;
  if (!session.user?.forumPhoneVerified) {
    (await catalog()).forumFacebookVerified(navigator);
    return;
  }
  const read = language ?? (await forumLanguage());
  const publisher =
    (beginning ? undefined : takeLeftPost(post)) ??
    createPublisher({
      post,
      language: post ? undefined : read,
      draft: beginning && draftOf(undefined, beginning),
    });
  showModalDetect(navigator, {
    screen: 'create.ForumlistCreate',
    passProps: {
      publisher,
      success(saved) {
        dismissModalDetect(navigator);
        say(post ? Strings.postChanged : Strings.postPublished);
        onPublished(saved);
      },
    },
  });
}
