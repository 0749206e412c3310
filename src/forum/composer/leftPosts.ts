import { EventBus } from '@/core/EventBus';
import { openWishes } from '@/core/openWishes';
import { forgetAtLogout } from '@/core/session/forget';
import type { ArticleJson } from '@/models/ArticleJson';
import { isOnlyWindow } from '@/platform/otherWindows';
import { createPublisher, type Publisher } from './state/createPublisher';
import { leftPosts } from './state/keptPosts';

/** What was still being written or sent when its composer went without the member's will, the oldest first. */
let left: readonly Publisher[] = [];
let loading: Promise<void> = Promise.resolve();
forgetAtLogout(() => {
  left = [];
});

function remove(publisher: Publisher): void {
  left = left.filter((one) => one !== publisher);
}

/** A post whose composer has gone, such as with the screens that a match closes. */
export function leavePost(publisher: Publisher): void {
  const { arrived, isUnsaved, language = 0 } = publisher;
  if (!isUnsaved()) return;
  left = [...left, publisher];
  arrived.watch(() => {
    const post = arrived.get();
    // An open composer tells of it when it closes.
    if (!post || !left.includes(publisher)) return;
    remove(publisher);
    if (!publisher.post) EventBus.emit('PostPublished', { post, language });
  });
}

async function load(): Promise<void> {
  // Another one may still be writing them.
  if (!(await isOnlyWindow())) return;
  for (const kept of await leftPosts()) {
    const publisher = createPublisher(kept);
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
  return left[0];
}

/** The same for a certain post, or for a new one. Whoever takes it goes on with it. */
export function takeLeftPost(post?: ArticleJson): Publisher | undefined {
  const found = left.find((one) => one.post?.id === post?.id);
  if (found) remove(found);
  return found;
}
