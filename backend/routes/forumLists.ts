import type { forum as family } from '@/api/routes/forum';
import { ENGLISH } from '@/core/session/regions';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { postRecord } from '../records/post';
import type { Post } from '../world/Forum';
import type { Member } from '../world/Member';
import { mayMeet } from '../world/meeting';
import type { World } from '../world/World';
import { say, wordsFor } from '../world/words';

/** Where no resident writes in the asked language, members read English posts, too. */
const readable = ({ forum, residents }: World, asked: number) =>
  forum.posts.some(({ language, author }) => language === asked && residents.has(author))
    ? [asked]
    : [asked, ENGLISH];

type Place = Pick<Post, 'at' | 'id'>;

/** Newest first. */
const byAge = (a: Place, b: Place) => b.at - a.at || b.id - a.id;

/** The posts that a list may show its member: newest first, in the asked language, nobody who is blocked. */
const posts = (request: ApiRequest): Post[] => {
  const { world, me, number, flag, text } = request;
  const asked = number('favor_language') || number('language');
  const languages = asked ? readable(world, asked) : undefined;
  const tag = text('tag_name');
  const isAbout = ({ category, author }: Post) =>
    text('article_type') === 'sex'
      ? category === 1
      : category !== 1 || author === me || flag('enable_sensitive');
  return world.forum.posts
    .filter(
      (post) =>
        mayMeet(world, me, post.author) &&
        isAbout(post) &&
        (!tag || post.tag_names.includes(tag)) &&
        (!languages || languages.includes(post.language)),
    )
    .sort(byAge);
};

const recordsOf = ({ world, me }: ApiRequest, shown: readonly Post[]) =>
  shown.map((post) => postRecord(world, post, me));

/** A page of posts. The cursor tells where its last one stood, which may be deleted before the next page is asked for. */
const listed = (request: ApiRequest, all: Post[]) => {
  const [at, id] = request.text('cursor').split('-').map(Number);
  const rest = at && id ? all.filter((post) => byAge({ at, id }, post) < 0) : all;
  const shown = request.page(rest);
  const last = shown.at(-1);
  return {
    data: recordsOf(request, shown),
    meta: { cursor: last && `${last.at}-${last.id}` },
  };
};

/** A page of a list that keeps its order from the first page to the last, however much is liked meanwhile. */
const ordered = (request: ApiRequest, found: Post[]) => {
  const { forum } = request.world;
  const { token, order } = forum.order(request.text('list_token'), found);
  const shown = new Set(found);
  const page = request.page(order.filter((post) => shown.has(post)));
  return {
    data: recordsOf(request, page),
    meta: { cursor: token },
  };
};

/** A page of what was called out to everybody, newest first. */
const broadcasts = (request: ApiRequest) => {
  const { world, me, number, page } = request;
  const asked = number('favor_language');
  const found = world.forum.megaphones.filter(
    ({ author, language }) => mayMeet(world, me, author) && (!asked || language === asked),
  );
  return recordsOf(request, page(found.reverse()));
};

const isFollowed = ({ world, me }: ApiRequest, author: Member) =>
  world.relations.has('follow', me, author);

const heat = ({ likers, comments }: Post) => likers.size + 2 * comments.length;

export const forumLists = {
  fetchArticles: (request) => listed(request, posts(request)),
  fetchHotArticles: (request) =>
    ordered(
      request,
      posts(request).sort((a, b) => heat(b) - heat(a)),
    ),
  fetchArticlesByHashtag: (request) => listed(request, posts(request)),
  fetchFollowArticlesFeed: (request) =>
    ordered(
      request,
      posts(request).filter(({ author }) => isFollowed(request, author)),
    ),
  fetchFollowRecommend: (request) =>
    listed(
      request,
      posts(request).filter(({ author }) => author !== request.me && !isFollowed(request, author)),
    ),
  fetchForumPictureUpdateList: (request) =>
    listed(
      request,
      posts(request).filter(({ picture, price }) => picture && price === 0),
    ),
  fetchForumPrivateArticles: (request) =>
    listed(
      request,
      posts(request).filter(({ price }) => price > 0),
    ).data,
  popularTypeTags: (request) => {
    const counts = new Map<string, number>();
    for (const { tag_names } of posts(request)) {
      for (const tag of tag_names) counts.set(tag, (counts.get(tag) ?? 0) + 1);
    }
    const tags = [...counts]
      .sort(([, a], [, b]) => b - a)
      .slice(0, 20)
      .map(([text]) => ({ type: 'hashtag', text }));
    const isOpen = request.me.enable_sensitive_content;
    return isOpen
      ? [
          {
            type: 'category',
            text: wordsFor(request.me, say('Sex', '情慾', '성인')),
            category: 'sex',
          },
          ...tags,
        ]
      : tags;
  },

  fetchForumBroadcastList: (request) => ({ data: broadcasts(request) }),
  // The newest stands last: the app goes on from the ones it knows.
  fetchForumBroadcastOnAir: (request) => broadcasts(request).reverse(),
} satisfies Partial<HandlersFor<typeof family>>;
