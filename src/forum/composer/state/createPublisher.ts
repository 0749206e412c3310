import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import { session } from '@/core/session/state';
import type { ArticleJson } from '@/models/ArticleJson';
import { addressOf, documentsPath, download } from '@/platform/files';
import type { UploadProgress } from '@/platform/http/types';
import { ForumUpdateStore } from '../../ForumUpdateStore';
import { isJustSent } from '../../state/isJustSent';
import { postsIn } from '../../state/postsIn';
import { CLIP_FILE, type Draft, draftOf } from './Draft';

/** Where the sending stands; `progress` goes from 0 to 1 while a file is on its way. */
export interface Stage {
  step: 'clip' | 'picture' | 'post';
  progress?: number;
}

interface Publishing {
  /** What is to be changed. */
  post?: ArticleJson;
  language?: number;
}

/** What a post is made of, as the service keeps it. */
interface Content {
  title: string;
  tag_names: readonly string[];
  voice_id: unknown;
  picture_id: unknown;
}

const client = () => ApiClient.sharedInstance();

/** The picture of a post that is changed lies at the service, which takes files of this device. */
async function onDevice(picture: string): Promise<string> {
  if (!/^https?:/.test(picture)) return picture;
  const path = `${documentsPath()}/post-picture`;
  await download(picture, path);
  return addressOf(path);
}

/** The member's newest post, if it is the one that was sent a moment ago. */
async function findSent(sent: Content): Promise<ArticleJson | undefined> {
  const page = await client().fetchProfessionsArticles(session.user?.id ?? '', { limit: 1 });
  const [newest] = postsIn(page).data ?? [];
  if (!newest || !isJustSent(newest, sent.title)) return undefined;
  const { voice, picture } = newest;
  const isSame = (voice?.id ?? null) === sent.voice_id && (picture?.id ?? null) === sent.picture_id;
  return isSame ? newest : undefined;
}

/**
 * Brings a draft to the service, one step after the other: the clip, the picture, and then the post that names both.
 * What fails can be sent again. Where only the answer was lost the post is there already, and is not written twice.
 */
export function createPublisher({ post, language }: Publishing) {
  const before = post && draftOf(post);
  let target = post;
  let unanswered: { draft: Draft; sent: Content } | undefined;

  async function create(draft: Draft, isPublic: boolean, sent: Content): Promise<ArticleJson> {
    const { isSexual, links, moderation } = draft;
    unanswered = { draft, sent };
    try {
      const created = await client().createArticle({
        ...sent,
        ...moderation,
        ...(isSexual && { category: 1 }),
        privacy_state: 'known',
        public: isPublic,
        language,
        links,
      });
      unanswered = undefined;
      return created;
    } catch (error) {
      if (isRefusal(error)) unanswered = undefined;
      throw error;
    }
  }

  return async function publish(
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
    if (unanswered) {
      const { draft: sentDraft, sent } = unanswered;
      const found = await findSent(sent);
      unanswered = undefined;
      if (found && sentDraft === draft) return found;
      target = found;
    }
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
    if (!target) return create(draft, isPublic, content);
    await client().editArticle(target.id, content);
    const changed = await client()
      .fetchArticleById(target.id)
      .catch(() => ({ ...target, title, tag_names, user_edited: true }) as ArticleJson);
    ForumUpdateStore.addUpdateForum(changed);
    return changed;
  };
}
