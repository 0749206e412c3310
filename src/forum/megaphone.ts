import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { appState } from '@/platform/appState';
import { forumLanguage } from './state/forumLanguage';

interface PostOnAir {
  id: number;
  title?: string;
  user?: { id?: number; name?: string };
}

const LOAD_MS = 60_000;
const onAir = createSlice<{ post?: PostOnAir }>({});
/** Posts that have been queued, since each runs only once. */
let seen = new Set<number>();
let waiting: PostOnAir[] = [];
/** Skips the next turn, since the member's own post was shown early. */
let isHeld = false;

function forget() {
  seen = new Set();
  waiting = [];
  isHeld = false;
  onAir.change({ post: undefined });
}
forgetAtLogout(forget);

/** The post that runs over the main screen now. */
export const usePostOnAir = () => onAir.usePart(({ post }) => post);

async function load(): Promise<void> {
  if (!session.user?.megaphoneConfig?.enable) return;
  const before = seen;
  const favor_language = await forumLanguage();
  const posts =
    (await ApiClient.sharedInstance().fetchForumBroadcastOnAir({
      limit: 50,
      offset: 0,
      favor_language,
    })) ?? [];
  // The language has changed meanwhile.
  if (seen !== before) return;
  // Posts before a known one are older.
  const known = posts.findLastIndex(({ id }) => seen.has(id));
  for (const { id } of posts) seen.add(id);
  waiting.push(...posts.slice(known + 1));
}

/** Shows a waiting post, by default the first; without one the service's own line returns. */
async function turn(place = () => 0): Promise<void> {
  await load().catch(() => {});
  const [post] = waiting.splice(place(), 1);
  onAir.change({ post });
}

function goOn() {
  // Each post runs once: it must be seen.
  if (appState() === 'background') return;
  if (isHeld) isHeld = false;
  else quietly(turn);
}

/** Runs members' posts over the main screen. */
export function followMegaphone(screen: MainScreen): void {
  quietly(turn);
  screen.every(LOAD_MS, goOn);
  screen.listen('ForumLanguageChanged', () => {
    forget();
    quietly(turn);
  });
}

/** Shows the post that the member has just sent before all waiting ones. */
export function renewMegaphone(): void {
  isHeld = true;
  quietly(() =>
    turn(() =>
      Math.max(
        0,
        waiting.findLastIndex(({ user }) => equalMe(user)),
      ),
    ),
  );
}
