/*
 * Holds what the forum shows besides its ordinary posts: one shared list for each source, and a
 * store that says whether ads may appear. `loadBeside` picks the loads that suit the tab and the
 * user's settings and runs them side by side. The page and the code that mixes rows then read the
 * lists. Sources that depend on the forum's language read it at each load, so their old rows must
 * be cleared when it changes.
 */
import { ApiClient } from '@/api/ApiClient';
import type { PopularTag } from '@/api/routes/forum';
import { createPagedList } from '@/core/createPagedList';
import { createStore } from '@/core/createStore';
import { hasRoom } from '@/core/hasRoom';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { isInTW } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { canRequestAdsFromUMPConsent } from '@/core/session/stored';
import { addTopics } from '@/live/rooms';
import type { ArticleJson } from '@/models/ArticleJson';
import type { User } from '@/models/User';
import { isIOS } from '@/platform/os';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { forumLanguage } from '../../state/forumLanguage';
import { popularTags } from '../../state/popularTags';
import { getWaveCell, type WaveLive } from './wave';

const client = () => ApiClient.sharedInstance();

/* The parts beside the posts. Each loads by itself: a failed one keeps its old rows, and delays nothing. */

/** Members on air who speak the member's language. */
export const hostsOnAir = createPagedList<User>({
  fetch: async (page) =>
    (await client().fetchVoiceRooms({ ...page, plan_id: 1, use_favor_languages: true })) ?? [],
  keyOf: ({ id }) => id,
  limit: 30,
  shows: hasRoom,
});

/** Hosts whose rooms stand one by one between the posts. */
export const streamers = createPagedList<User>({
  async fetch() {
    // One request for up to 100 hosts; the page asked for plays no part.
    const filter = { limit: 100, offset: 0, category: '', use_favor_languages: true };
    return { rows: (await client().fetchProfessionStreamers(filter)) ?? [], cursor: null };
  },
  keyOf: ({ id }) => id,
  shows: hasRoom,
});

/** Hosts whose topic was requested. Some have none. */
const asked = new WeakSet<User>();

/**
 * Runs again after each page of posts, so hosts in `asked` are left out. The set goes by object: a
 * host loaded anew as another object is asked about again.
 */
export const addNewTopics = () =>
  Promise.all(
    [hostsOnAir, streamers].map((list) => {
      const rows = list.get().rows.filter((row) => !asked.has(row));
      // Marked before the request goes out, so that a call made meanwhile does not ask for the
      // same rooms.
      for (const row of rows) asked.add(row);
      return addTopics(list, rows);
    }),
  );

export const waves = createPagedList<WaveLive>({
  fetch: async () => ({ rows: await getWaveCell(), cursor: null }),
  keyOf: ({ id }) => id,
});

/** Posts with the newest pictures. */
export const pictures = createPagedList<ArticleJson>({
  async fetch({ limit, offset }) {
    const favor_language = await forumLanguage();
    return ForumUpdateStore.load(() =>
      client().fetchForumPictureUpdateList({ limit, offset, favor_language }),
    );
  },
  keyOf: ({ id }) => id,
  limit: 10,
});

/** Posts for members who find few others. */
export const recommended = createPagedList<ArticleJson>({
  async fetch() {
    const favor_language = await forumLanguage();
    const answer = await ForumUpdateStore.load(() =>
      client().fetchFollowRecommend({ favor_language }),
    );
    // The answer is either an object with `rows` or a bare array. A cursor that comes with it is
    // not passed on.
    return { rows: 'rows' in answer ? answer.rows : answer, cursor: null };
  },
  keyOf: ({ id }) => id,
});

/** Popular tags, in languages that have such a list. */
export const tags = createPagedList<PopularTag>({
  async fetch() {
    const found = await popularTags(await forumLanguage());
    // Tags of other types than 'hashtag' pass only if all three conditions hold. Without a user
    // the last one fails, and only hashtags are left.
    const hasAll = isInTW() && isIOS && session.user?.enableSensitiveContent;
    return { rows: found.filter(({ type }) => hasAll || type === 'hashtag'), cursor: null };
  },
  keyOf: ({ text }) => text,
});

/**
 * False until `checkAds` has finished, so no ad is mixed in before consent is known.
 */
export const mayShowAds = createStore(false);

/**
 * Consent is looked up only for members who should see ads. `Boolean` turns the undefined of a
 * missing user into false.
 */
async function checkAds() {
  const isWanted = session.user?.shouldShowNativeAdAtForumList();
  mayShowAds.set(Boolean(isWanted && (await canRequestAdsFromUMPConsent())));
}

/**
 * A load whose condition fails leaves a plain false or undefined in `work`, which `Promise.all`
 * counts as done. With `forum_trending_list` set, `streamers` is not loaded, because the waves
 * stand between the posts in place of those hosts.
 */
export async function loadBeside(isTrending: boolean): Promise<void> {
  const { user } = session;
  const hasRooms = UserTabs.isOLLiveTabExist();
  const work: unknown[] = [checkAds(), hasRooms && hostsOnAir.load()];
  if (isTrending)
    work.push(
      tags.load(),
      user?.isWaveEnabled() && waves.load(),
      hasRooms && !user?.waveEntryConfig?.forum_trending_list && streamers.load(),
      user?.enableForumPictureUpdate && pictures.load(),
    );
  await Promise.all(work);
}
