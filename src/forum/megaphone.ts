import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { forumLanguage } from './state/forumLanguage';

interface PostOnAir {
  id: number;
  title?: string;
  user?: { name?: string };
}

const LOAD_MS = 60_000;
const onAir = createSlice<{ post?: PostOnAir }>({});
/** Each post runs once, until the member reads in another language. */
let seen = new Set<number>();
let waiting: PostOnAir[] = [];

function forget() {
  seen = new Set();
  waiting = [];
  onAir.change({ post: undefined });
}
forgetAtLogout(forget);

/** The post that runs over the main screen now. */
export const usePostOnAir = () => onAir.usePart(({ post }) => post);

async function load(): Promise<void> {
  if (!session.user?.megaphoneConfig?.enable) return;
  const favor_language = await forumLanguage();
  const posts =
    (await ApiClient.sharedInstance().fetchForumBroadcastOnAir({
      ...{ limit: 50, offset: 0 },
      favor_language,
    })) ?? [];
  // What stands before a known one is older than it.
  const known = posts.findLastIndex(({ id }) => seen.has(id));
  for (const { id } of posts) seen.add(id);
  waiting.push(...posts.slice(known + 1));
}

/** The next post takes its turn; without one the service's own line comes back. */
async function turn(): Promise<void> {
  await load().catch(() => {});
  onAir.change({ post: waiting.shift() });
}

/** Members let a post run over the main screen. */
export function followMegaphone(screen: MainScreen): void {
  quietly(turn);
  screen.every(LOAD_MS, () => quietly(turn));
  screen.listen('ForumLanguageChanged', () => {
    forget();
    quietly(turn);
  });
}

/** The member has just sent one of their own. */
export const renewMegaphone = () => quietly(turn);
