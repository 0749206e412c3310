import { ApiClient } from '@/api/ApiClient';
import { Once, type Outcome } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { type OpenWish, openWishes } from '@/core/openWishes';
import { quietly } from '@/core/quietly';
import { createWish, sendOnce, settle } from '@/core/sendOnce';
import { forgetAtLogout } from '@/core/session/forget';
import type { ArticleJson } from '@/models/ArticleJson';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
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
/** Another one after each logout. */
let account = {};
forgetAtLogout(() => {
  clearTimeout(pause);
  account = {};
});

const unlessRefused = <T>(answer: Promise<T>): Promise<T | undefined> =>
  answer.catch((error) => {
    if (!isRefusal(error)) throw error;
    return undefined;
  });

/** Deletes a post. It may be gone already, also from another phone: then the service refuses. */
async function remove({ id }: ArticleJson): Promise<void> {
  await unlessRefused(client().deleteArticle(id));
  EventBus.emit('PostDeleted', id);
}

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
  /** How far it is on its way. The composer may close and open again meanwhile. */
  const stage = createStore<Stage | undefined>(undefined);
  /** The post as the service has it, perhaps after the member had read that there is no connection. */
  const arrived = createStore<ArticleJson | undefined>(undefined);
  const writer = account;
  let isPublic = sent?.isPublic ?? true;
  let hasEnded = false;
  /** Screens close after the logout, and the next member must not find what stood there. */
  const isOver = () => hasEnded || writer !== account;
  /** The new post that was sent last, while something may have come of it. */
  let last = sent && follow(new Once(sent.key), sent.isCurrent ? written : undefined);
  if (last && written) openWishes.keep(last);

  /** Whether there is something to lose: in a new post words, a voice or a picture. */
  function hasContent(): boolean {
    const now = draft.get();
    if (post) return JSON.stringify(now) !== JSON.stringify(draftOf(post));
    return Boolean(now.title.trim() || now.voice || now.picture);
  }
  const isWanted = (one: Sent) =>
    !hasEnded && one.draft === draft.get() && one.isPublic === isPublic;

  /** What was sent last stays known: it may arrive while the member is asked whether to give it up. */
  function end(): void {
    hasEnded = true;
    quietly(() => dropPost(key));
  }

  function arrive(saved: ArticleJson): void {
    end();
    if (!post) EventBus.emit('PostPublished', { post: saved, language });
    arrived.set(saved);
  }

  /** Nothing can come of it any more. */
  function forget(one: Sent): void {
    if (last !== one) return;
    last = undefined;
    quietly(keep);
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
        try {
          const outcome = await close();
          if (outcome && isWanted(one)) return outcome;
          if (outcome) await remove(outcome.answer);
        } catch (error) {
          // What the service doesn't tell now it never will: the next try is a new post.
          if (isRefusal(error)) forget(one);
          throw error;
        }
        forget(one);
        return undefined;
      },
      arrive,
    };
    return one;
  }

  async function keep(): Promise<void> {
    clearTimeout(pause);
    if (isOver()) return;
    if (!last && !hasContent()) return dropPost(key);
    const state = last && { key: last.key, isPublic, isCurrent: isWanted(last) };
    await keepPost({ key, post, language, draft: draft.get(), sent: state });
  }
  draft.watch(() => {
    clearTimeout(pause);
    pause = setTimeout(() => quietly(keep), PAUSE_MS);
  });

  /** Finds out what has come of the post that was sent last. */
  async function findSent(): Promise<ArticleJson | undefined> {
    if (!last) return undefined;
    openWishes.take(last);
    return (await settle<ArticleJson>(last))?.answer;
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
          if (!isOver() && draft.get() === now) arrive(changed);
        }),
    });
    return renewed();
  }

  async function send(): Promise<ArticleJson> {
    const now = draft.get();
    if (post && !now.picture && !hasContent()) return post;
    const files = await uploadFiles(now, stage.set);
    stage.set({ step: 'post' });
    const content = { title: now.title, tag_names: now.tag_names, ...files };
    return post ? change(post, content) : create(content);
  }

  return {
    post,
    language,
    draft,
    stage,
    arrived,
    keep,
    /** Whether the member has written something that the service doesn't have. */
    isUnsaved: () => !isOver() && hasContent(),

    /** Ends with the post in `arrived`, or rejects and leaves the stage at which it failed. */
    async publish(asPublic: boolean): Promise<void> {
      if (isOver()) return;
      isPublic = asPublic;
      stage.set({ step: 'post' });
      await keep();
      arrive((await findSent()) ?? (await send()));
    },

    /** The member gives the post up: what has arrived of it must not stay, even if the service can't be asked yet. */
    async discard(): Promise<void> {
      if (!last) return end();
      hasEnded = true;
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
