/*
 * Keeps the lists of posts for the forum's tabs and mixes other rows in between them. A fetch asks
 * for a page of posts together with what stands beside it, and returns the posts as rows.
 * `between` gathers from the shared lists what may be inserted at that moment, and `mix` places
 * it; this is repeated as slower parts arrive. Events at the end of the module keep the lists in
 * step with new posts, closed rooms, a change of language and logout.
 */
import { ApiClient } from '@/api/ApiClient';
import type { ArticlePage } from '@/api/routes/forum';
import { createPagedList } from '@/core/createPagedList';
import { EventBus } from '@/core/EventBus';
import type { PageAnswer, PageRequest } from '@/core/paging';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { ageOf, type Moment, thisMoment } from '@/core/time/age';
import { MINUTE } from '@/core/time/units';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { forumLanguage } from '../../state/forumLanguage';
import { hearOfPosts } from '../../state/hearOfPosts';
import {
  addNewTopics,
  hostsOnAir,
  loadBeside,
  mayShowAds,
  pictures,
  recommended,
  streamers,
  tags,
  waves,
} from './beside';
import { type ForumRow, isListed, postRow, rowsOf } from './ForumRow';
import { type Between, mix, PAGE } from './mix';

/**
 * `ForumTab` is derived from this array, so a new name also demands an entry in `requests`.
 */
export const forumTabs = ['new', 'hot', 'follow'] as const;
export type ForumTab = (typeof forumTabs)[number];

/** Up to this many newest posts are followed by recommended ones. */
const FEW = 10;
/** The first posts wait this long for the rows between them, so that the list does not jump. */
const PATIENCE_MS = 500;
/** A list this old is loaded again when it is opened. */
const FRESH_MS = 10 * MINUTE;

const client = () => ApiClient.sharedInstance();
const withVoiceOrNot = { enable_pic_and_no_voice: true };

/**
 * 'new' goes on by cursor alone. The other two send an offset with the token from an earlier
 * answer, or null at first: offset 0 with null, then 50 with 'A'.
 */
const requests: Record<
  ForumTab,
  (page: PageRequest, favor_language: number) => Promise<ArticlePage>
> = {
  new: ({ limit, cursor }, favor_language) =>
    client().fetchArticles({ limit, cursor, use_cursor: true, ...withVoiceOrNot, favor_language }),
  hot: ({ limit, offset, cursor: list_token = null }, favor_language) =>
    client().fetchArticles({ limit, offset, list_token, ...withVoiceOrNot, favor_language }, true),
  follow: ({ limit, offset, cursor: list_token = null }, favor_language) =>
    client().fetchFollowArticlesFeed({
      limit,
      offset,
      list_token,
      favor_language,
      ...withVoiceOrNot,
    }),
};

function trendingTop(): ForumRow[] {
  const { forumEventConfig, privatePicturePost } = session.user ?? {};
  return [
    ...(forumEventConfig?.enable ? [{ kind: 'event', key: 'event' } as const] : []),
    ...(privatePicturePost?.enable ? [{ kind: 'privatePosts', key: 'private' } as const] : []),
  ];
}

/**
 * Uses the flag by which `loadBeside` decides on the streamers. The prefix in the key keeps host
 * 7, 'live 7', apart from post 7, '7'.
 */
const livesBetween = (): ForumRow[] =>
  session.user?.waveEntryConfig?.forum_trending_list
    ? waves.get().rows.map((live) => ({ kind: 'wave', key: `wave ${live.id}`, live }))
    : streamers.get().rows.map((host) => ({ kind: 'live', key: `live ${host.id}`, host }));

function between(tab: ForumTab): Between {
  const everywhere = { hosts: hostsOnAir.get().rows, hasAds: mayShowAds.get() };
  if (tab === 'hot')
    return {
      ...everywhere,
      top: trendingTop(),
      hasPictures: pictures.get().rows.length > 0,
      lives: livesBetween(),
    };
  const others = { ...everywhere, recommended: recommended.get().rows };
  if (tab === 'new') return { ...others, few: FEW };
  return forumLists.new.get().rows.some(isListed)
    ? everywhere
    : { ...others, greeting: 'forumListView_noFollow' };
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

function createForumList(tab: ForumTab) {
  const list = createPagedList<ForumRow>({
    fetch,
    keyOf: ({ key }) => key,
    isAdded: (row) => row.kind !== 'post' || !isListed(row),
    limit: PAGE,
  });

  async function fetch(page: PageRequest): Promise<PageAnswer<ForumRow>> {
    const isFirst = page.offset === 0;
    if (isFirst) loadedAt = thisMoment();
    const language = await forumLanguage();
    // Requested first, since a slow connection answers in order.
    const asked = ForumUpdateStore.load(() => requests[tab](page, language));
    // The first page loads all that suits the tab; later ones only need more hosts to stand
    // between the added posts.
    const beside = isFirst ? loadBeside(tab === 'hot') : hostsOnAir.more();
    const answer = await asked;
    // An answer may be a bare array or lack a cursor. The cursor of the request then stays in use,
    // so the token is not lost between pages.
    const { rows: posts, cursor = page.cursor } = 'rows' in answer ? answer : { rows: answer };
    const rows = rowsOf(posts);
    // Ten rows still bring recommended posts, eleven do not.
    const isShort = isFirst && tab === 'new' && rows.length <= FEW;
    // Mixes all the lists, not just this one, because they share what was loaded beside them.
    const complete = Promise.all([beside, isShort && recommended.load()]).then(mixAll);
    // Not awaited, so room topics cannot hold up the posts. The lists are mixed once more when the
    // topics are there.
    quietly(() => complete.then(addNewTopics).then(mixAll));
    // Goes on when everything is there or the time is up, whichever comes first. What comes later
    // still gets in through the `mixAll` in `complete`.
    if (isFirst) await Promise.race([complete, wait(PATIENCE_MS)]);
    // The rows of this page are mixed in later.
    list.change((all) => mix(all, between(tab)));

    // Nothing counts as held for a first page, so a reload with the same posts is not taken for
    // the end. An empty page is, since `every` is true for no rows: after posts 1 to 99, another
    // page of 50 to 99 also ends the list.
    const held = new Set(isFirst ? [] : list.get().rows.map(({ key }) => key));
    // A page without new rows is the last one, even with a cursor.
    if (rows.every(({ key }) => held.has(key))) return [];
    return cursor ? { rows, cursor } : rows;
  }

  let isOpen = false;
  let loadedAt: Moment | undefined;
  // `start` and `clear` below replace those of the inner list. Within this function `list` still
  // means the inner one, so `restart` can empty it without marking it as closed.
  return {
    ...list,
    mix: () => list.change((rows) => mix(rows, between(tab))),
    /** The list is shown. */
    start() {
      isOpen = true;
      const { status, rows } = list.get();
      if (status === 'loading') return list.start();
      // Only rows from the service count, so a list with nothing but mixed-in rows is loaded. One
      // page that is 11 minutes old is loaded again; a longer list is not, whatever its age.
      const count = rows.filter(isListed).length;
      // After further pages the place is kept.
      const isOld = count <= PAGE && ageOf(loadedAt) > FRESH_MS;
      return count === 0 || isOld ? list.load() : Promise.resolve(true);
    },
    // Lists that were not opened are only emptied, and load when they are shown.
    restart() {
      list.clear();
      if (isOpen) void list.start();
    },
    clear() {
      isOpen = false;
      list.clear();
    },
  };
}

/** The lists of the forum's tabs: posts, with what is mixed in between them. */
export const forumLists = {
  new: createForumList('new'),
  hot: createForumList('hot'),
  follow: createForumList('follow'),
};

const all = Object.values(forumLists);
function mixAll() {
  for (const list of all) list.mix();
}

for (const list of all) hearOfPosts(list, (row) => (row.kind === 'post' ? row.post : undefined));
for (const list of [pictures, recommended]) hearOfPosts(list, (post) => post);
// Compared with the language at the time of the event, so a post written in another one does not
// enter the list.
EventBus.addListener('PostPublished', async ({ post, language }) => {
  if (language === (await forumLanguage())) forumLists.new.put(postRow(post));
});
// The room leaves the sources first; mixing again then takes its host out of the rows already
// laid.
EventBus.addListener('RadioListRefresh', (id) => {
  hostsOnAir.remove(id);
  streamers.remove(id);
  mixAll();
});
// The sources are emptied before the lists restart, so the first mixing finds no rows of the old
// language. Hosts and waves stay, as their requests do not use the forum's language.
EventBus.addListener('ForumLanguageChanged', () => {
  for (const source of [pictures, recommended, tags]) source.clear();
  for (const list of all) list.restart();
});
// Calls the outer `clear` of the tabs' lists, which also marks them as closed, so a later change
// of language loads nothing until a list is shown again.
forgetAtLogout(() => {
  for (const list of [...all, hostsOnAir, streamers, waves, pictures, recommended, tags])
    list.clear();
});
