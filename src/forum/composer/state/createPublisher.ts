import { ApiClient } from '@/api/ApiClient';
import { Once, type Outcome } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { createStore } from '@/core/createStore';
import { type OpenWish, openWishes } from '@/core/openWishes';
import { quietly } from '@/core/quietly';
import { createWish, sendOnce, settle } from '@/core/sendOnce';
import { forgetAtLogout } from '@/core/session/forget';
import type { ArticleJson } from '@/models/ArticleJson';
import { Unreached } from '@/platform/SpokenError';
import { ForumUpdateStore } from '../../ForumUpdateStore';
import { type Draft, draftOf } from './Draft';
import { dropPost, type KeptPost, keepPost } from './keptPosts';
import { type Stage, uploadFiles } from './uploadFiles';

/** A new post that was sent, and how the member wanted it then. */
interface Sent extends OpenWish {
  readonly close: () => Promise<Outcome<ArticleJson> | undefined>;
  readonly draft?: Draft;
  readonly isPublic: boolean;
}

/** A post as it is sent: the clip and the picture by their numbers. */
type Content = Pick<Draft, 'title' | 'tag_names'> & Awaited<ReturnType<typeof uploadFiles>>;

const client = () => ApiClient.sharedInstance();

/** Members write faster than a device keeps it. */
const PAUSE_MS = 500;
let pause: ReturnType<typeof setTimeout> | undefined;
forgetAtLogout(() => clearTimeout(pause));

const unlessRefused = <T>(answer: Promise<T>): Promise<T | undefined> =>
  answer.catch((error) => {
    if (!isRefusal(error)) throw error;
    return undefined;
  });

/** It may be deleted already, also from another phone: then the service refuses. */
const remove = ({ id }: ArticleJson) => unlessRefused(client().deleteArticle(id));

/**
 * A post from its first word until the service has it. The device keeps it all the while, since the system may end the
 * app. It is sent in steps: the clip, the picture, and then the post that names both. After a failure it can be sent
 * again; if only the answer was lost, it is not created twice.
 */
export function createPublisher({
  key = new Once().key,
  post,
  language,
  draft: written,
  sent,
}: Partial<KeptPost> = {}) {
  const draft = createStore(written ?? draftOf(post));
  /** Set when the post is there, though the member had read that there is no connection. */
  const arrived = createStore<ArticleJson | undefined>(undefined);
  let isPublic = sent?.isPublic ?? true;
  let isOver = false;
  /** The new post that was sent last, while something may have come of it. */
  let last = sent && follow(new Once(sent.key), sent.isCurrent ? written : undefined);
  if (last && written) openWishes.keep(last);

  const isUnchanged = () => JSON.stringify(draft.get()) === JSON.stringify(draftOf(post));
  const isWanted = (one: Sent) => !isOver && one.draft === draft.get() && one.isPublic === isPublic;

  function arrive(saved: ArticleJson): void {
    end();
    arrived.set(saved);
  }

  function follow(once: Once, as?: Draft): Sent {
    const { close } = createWish(client().createArticle, [{}], once);
    const one: Sent = {
      key: once.key,
      cans: 0,
      isKept: true,
      draft: as,
      isPublic,
      /** One that the member no longer wants like this is deleted: a post keeps its kind, and stays public or private. */
      async close() {
        const outcome = await close();
        if (!outcome || isWanted(one)) return outcome;
        await remove(outcome.answer);
        return undefined;
      },
      arrive,
    };
    return one;
  }

  async function keep(): Promise<void> {
    clearTimeout(pause);
    if (isOver) return;
    if (!last && isUnchanged()) return dropPost(key);
    const now = draft.get();
    const state = last && { key: last.key, isPublic: last.isPublic, isCurrent: last.draft === now };
    await keepPost({ key, post, language, draft: now, sent: state });
  }
  draft.watch(() => {
    clearTimeout(pause);
    pause = setTimeout(() => quietly(keep), PAUSE_MS);
  });

  function end(): void {
    isOver = true;
    quietly(() => dropPost(key));
  }

  /** Finds out what has come of the post that was sent last. */
  async function findSent(): Promise<ArticleJson | undefined> {
    if (!last) return undefined;
    openWishes.take(last);
    const outcome = await settle<ArticleJson>(last).catch((error) => {
      // What the service doesn't tell now it never will: the next try is a new post.
      if (!(error instanceof Unreached)) last = undefined;
      throw error;
    });
    last = undefined;
    return outcome?.answer;
  }

  async function create(content: Content): Promise<ArticleJson> {
    const now = draft.get();
    const { isSexual, links, moderation } = now;
    const once = new Once();
    last = follow(once, now);
    // The answer may come when the app has been ended.
    await keep();
    const fields = {
      ...content,
      ...moderation,
      ...(isSexual && { category: 1 }),
      privacy_state: 'known',
      public: isPublic,
      language,
      links,
    };
    try {
      return await client().createArticle(fields, once);
    } catch (error) {
      if (isRefusal(error)) last = undefined;
      const saved = await findSent();
      if (!saved) throw error;
      return saved;
    }
  }

  async function change({ id, ...before }: ArticleJson, content: Content): Promise<ArticleJson> {
    const now = draft.get();
    const save = () => client().editArticle(id, content);
    async function renewed() {
      const { title, tag_names } = content;
      const changed = await client()
        .fetchArticleById(id)
        .catch(() => ({ ...before, id, title, tag_names, user_edited: true }));
      ForumUpdateStore.addUpdateForum(changed);
      return changed;
    }
    await sendOnce(client().editArticle, [id, content], {
      which: id,
      amend: save,
      arrive: () =>
        quietly(async () => {
          const changed = await renewed();
          // What the member has written since then goes on.
          if (!isOver && draft.get() === now) arrive(changed);
        }),
    });
    return renewed();
  }

  async function send(tell: (stage: Stage) => void): Promise<ArticleJson> {
    const now = draft.get();
    if (post && !now.picture && isUnchanged()) return post;
    const files = await uploadFiles(now, tell);
    tell({ step: 'post' });
    const content = { title: now.title, tag_names: now.tag_names, ...files };
    return post ? change(post, content) : create(content);
  }

  return {
    post,
    language,
    draft,
    arrived,
    keep,
    /** Whether the member has written something that the service doesn't have. */
    isUnsaved: () => !isOver && !isUnchanged(),

    async publish(asPublic: boolean, tell: (stage: Stage) => void): Promise<ArticleJson> {
      isPublic = asPublic;
      tell({ step: 'post' });
      await keep();
      const saved = (await findSent()) ?? (await send(tell));
      end();
      return saved;
    },

    /** The member gives the post up: what has arrived of it must not stay, even if the service can't be asked yet. */
    async discard(): Promise<void> {
      if (!last) return end();
      isOver = true;
      const sent = last;
      openWishes.take(sent);
      const kept = keepPost({ key, sent: { key: sent.key, isPublic, isCurrent: false } });
      openWishes.keep({
        ...sent,
        async close() {
          await unlessRefused(sent.close());
          await dropPost(key);
          return undefined;
        },
      });
      await kept;
      await openWishes.settle();
    },
  };
}

export type Publisher = ReturnType<typeof createPublisher>;
