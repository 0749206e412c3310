import { ApiClient } from '@/api/ApiClient';
import { retryUntilAnswered } from '@/api/retry';
import { quietly } from '@/core/quietly';
import { createAttempt } from '@/core/sendOnce';
import { session } from '@/core/session/state';
import type { ArticleJson } from '@/models/ArticleJson';
import { addressOf, documentsPath, download } from '@/platform/files';
import type { UploadProgress } from '@/platform/http/types';
import { ForumUpdateStore } from '../../ForumUpdateStore';
import { isSince } from '../../state/isSince';
import { postsIn } from '../../state/postsIn';
import { CLIP_FILE, type Draft, draftOf } from './Draft';

/** The progress of the sending; `progress` goes from 0 to 1 during an upload. */
export interface Stage {
  step: 'clip' | 'picture' | 'post';
  progress?: number;
}

interface Publishing {
  /** The post to change. */
  post?: ArticleJson;
  language?: number;
}

const client = () => ApiClient.sharedInstance();

/** Downloads the picture of an existing post: uploads need a local file. */
async function onDevice(picture: string): Promise<string> {
  if (!/^https?:/.test(picture)) return picture;
  const path = `${documentsPath()}/post-picture`;
  await download(picture, path);
  return addressOf(path);
}

/** A post as it is sent, with the ids of the clip and the picture. */
type Content = Pick<Draft, 'title' | 'tag_names'> & Record<'voice_id' | 'picture_id', unknown>;

/** The member's newest post, if it is the one that was sent since then. */
async function findSent(sent: Content, since: number): Promise<ArticleJson | undefined> {
  const page = await client().fetchProfessionsArticles(session.user?.id ?? '', { limit: 1 });
  const [newest] = postsIn(page).data ?? [];
  if (!newest || !isSince(newest, since)) return undefined;
  const { title = '', voice, picture } = newest;
  const isSame =
    title.trim() === sent.title.trim() &&
    (voice?.id ?? null) === sent.voice_id &&
    (picture?.id ?? null) === sent.picture_id;
  return isSame ? newest : undefined;
}

/**
 * Sends a draft in steps: the clip, the picture, and then the post that names both. After a failure it can be sent
 * again; if only the answer was lost, the post is not created twice.
 */
export function createPublisher({ post, language }: Publishing) {
  const before = post && draftOf(post);
  /** The new post that was sent last, and how to find it if its answer was lost. */
  let last:
    | { draft: Draft; isPublic: boolean; look: () => Promise<ArticleJson | undefined> }
    | undefined;

  /**
   * Finds the last post if it has arrived without an answer. If the member has changed the draft since, it is deleted:
   * a post can't change its kind, nor between public and private.
   */
  async function settle(draft?: Draft, isPublic?: boolean): Promise<ArticleJson | undefined> {
    const sent = await last?.look();
    if (sent && last?.draft === draft && last?.isPublic === isPublic) return sent;
    if (sent) await client().deleteArticle(sent.id);
    last = undefined;
    return undefined;
  }

  function create(draft: Draft, isPublic: boolean, content: Content): Promise<ArticleJson> {
    const { isSexual, links, moderation } = draft;
    const { look, send } = createAttempt(
      client().createArticle,
      [
        {
          ...content,
          ...moderation,
          ...(isSexual && { category: 1 }),
          privacy_state: 'known',
          public: isPublic,
          language,
          links,
        },
      ],
      (since) => findSent(content, since),
    );
    last = { draft, isPublic, look };
    return send();
  }

  async function publish(
    draft: Draft,
    isPublic: boolean,
    tell: (stage: Stage) => void,
  ): Promise<ArticleJson> {
    const follow =
      (step: Stage['step']) =>
      ({ lengthComputable, loaded, total }: UploadProgress) => {
        if (lengthComputable) tell({ step, progress: loaded / total });
      };

    tell({ step: 'post' });
    const sent = await settle(draft, isPublic);
    if (sent) return sent;
    const { title, tag_names, voice, picture } = draft;
    if (post && !picture && JSON.stringify(draft) === JSON.stringify(before)) return post;

    let voice_id: unknown = voice?.id ?? null;
    if (voice && voice_id === null) {
      tell({ step: 'clip', progress: 0 });
      voice_id = (await client().uploadVoiceIntro(CLIP_FILE, follow('clip'))).id;
    }
    let picture_id: unknown = null;
    if (picture) {
      tell({ step: 'picture', progress: 0 });
      const file = await onDevice(picture);
      picture_id = (await client().uploadForumPicture(file, follow('picture'))).id;
    }

    tell({ step: 'post' });
    const content = { title, tag_names, voice_id, picture_id };
    if (!post) return create(draft, isPublic, content);
    await client().editArticle(post.id, content);
    const changed = await client()
      .fetchArticleById(post.id)
      .catch(() => ({ ...post, title, tag_names, user_edited: true }) as ArticleJson);
    ForumUpdateStore.addUpdateForum(changed);
    return changed;
  }

  return {
    publish,
    /** The member gives up: a post whose answer was lost must not stay. */
    discard: () => quietly(() => retryUntilAnswered(() => settle())),
  };
}
