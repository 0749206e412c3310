import { openWishes } from '@/core/openWishes';
import { quietly } from '@/core/quietly';
import type { ArticleJson } from '@/models/ArticleJson';
import { isOnlyWindow } from '@/platform/otherWindows';
import { ForumUpdateStore } from '../state/ForumUpdateStore';
import { createPublisher, type Publisher } from './state/createPublisher';
import { leftPosts } from './state/keptPosts';

/** The posts whose composers have gone without the member's will, the oldest first. Some may have been published since. */
let left: readonly Publisher[] = [];
let loading: Promise<void> = Promise.resolve();

const unsaved = () => left.filter(({ isUnsaved }) => isUnsaved());

/** A post whose composer has gone, such as with the screens that a match closes. */
export function leavePost(publisher: Publisher): void {
  left = [...left, publisher];
  quietly(publisher.keep);
}

/** A change may have been saved after all: then nothing of it is left to be done. */
const newest = async (post?: ArticleJson) =>
  post && ForumUpdateStore.renew(post.id).catch(() => post);

async function load(): Promise<void> {
  // Another one may still be writing them.
  if (!(await isOnlyWindow())) return;
  for (const kept of await leftPosts()) {
    const publisher = createPublisher({ ...kept, post: await newest(kept.post) });
    if (kept.draft) leavePost(publisher);
    else void publisher.discard();
  }
  await openWishes.settle();
}

/** Finds out what has come of the posts that were sent last, and takes back the discarded ones. */
export function loadLeftPosts(): Promise<void> {
  loading = load();
  return loading;
}

/** One that the member may go on with. */
export async function nextLeftPost(): Promise<Publisher | undefined> {
  await loading;
  return unsaved()[0];
}

/** Hands over what was left of this post, or of a new one, to whoever goes on with it. */
export function takeLeftPost(post?: ArticleJson): Publisher | undefined {
  const found = unsaved().find((one) => one.post?.id === post?.id);
  left = unsaved().filter((one) => one !== found);
  return found;
}
