import type { forum as family } from '@/api/routes/forum';
import { isLinkAddress } from '@/core/linkAddress';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { linkPreview } from '../records/linkPreview';
import { memberRecord } from '../records/member';
import { commentRecord, postRecord } from '../records/post';
import { ENGLISH } from '../seed/lists';
import type { Post } from '../world/Forum';
import type { Member } from '../world/Member';
import { MEGAPHONE_PRICE } from '../world/prices';
import { Refusal } from '../world/Refusal';
import type { World } from '../world/World';
import { accepted } from './accepted';

const LONGEST_POST = 2000;
const LONGEST_MEGAPHONE = 50;
const MOST_TAGS = 3;
/** Cans for the picture of a post that is not for everybody. */
const PRIVATE_PRICE = 30;

const isHidden = ({ world, me }: ApiRequest, author: Member) =>
  world.relations.areApart(me, author);

const postOf = (request: ApiRequest): Post => {
  const post = request.world.forum.withId(request.id);
  if (isHidden(request, post.author)) throw new Refusal('This post does not exist.');
  return post;
};
const ownPost = ({ world, me, id }: ApiRequest): Post => world.forum.ownedBy(me, id);

/** Where nobody who lives here writes in the asked language, members read English beside what they write themselves. */
const readable = ({ forum, residents }: World, asked: number) =>
  forum.posts.some(({ language, author }) => language === asked && residents.has(author))
    ? [asked]
    : [asked, ENGLISH];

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
        !isHidden(request, post.author) &&
        isAbout(post) &&
        (!tag || post.tag_names.includes(tag)) &&
        (!languages || languages.includes(post.language)),
    )
    .sort((a, b) => b.at - a.at);
};

/** A page of posts. The next one begins after the post that the cursor names. */
const listed = (request: ApiRequest, all: Post[]) => {
  const cursor = request.number('cursor');
  const start = cursor ? all.findIndex(({ id }) => id === cursor) + 1 : 0;
  const shown = request.page(all.slice(start));
  return {
    data: shown.map((post) => postRecord(request.world, post, request.me)),
    meta: { cursor: shown.at(-1)?.id },
  };
};

/** A page of a list that keeps its order from the first page to the last, however much is liked meanwhile. */
const ordered = (request: ApiRequest, found: Post[]) => {
  const { forum } = request.world;
  const { token, order } = forum.order(request.text('list_token'), found);
  const shown = new Set(found);
  const page = request.page(order.filter((post) => shown.has(post)));
  return {
    data: page.map((post) => postRecord(request.world, post, request.me)),
    meta: { cursor: token },
  };
};

const broadcasts = (request: ApiRequest): Post[] =>
  request.world.forum.megaphones.filter(({ author, language }) => {
    const asked = request.number('favor_language');
    return !isHidden(request, author) && (!asked || language === asked);
  });

const heat = ({ likers, comments }: Post) => likers.size + 2 * comments.length;

function checked(link: Post['article_links'][number]) {
  if (!isLinkAddress(link.link)) throw new Refusal('This link is not valid.');
  return link;
}

/** The fields of a post as the composer sends them, as far as they are there. */
function postFields({ world, input, has, text, list, number }: ApiRequest) {
  const { fields } = input;
  if (has('title') && !text('title')) throw new Refusal('Your post is empty.');
  return {
    ...(has('title') && { title: text('title').slice(0, LONGEST_POST) }),
    ...(has('tag_names') && { tag_names: list('tag_names').map(String).slice(0, MOST_TAGS) }),
    ...(has('picture_id') && { picture: world.files.pictureWithId(fields.picture_id) }),
    ...(has('voice_id') && { voice: world.files.voiceWithId(fields.voice_id) }),
    ...(has('category') && { category: number('category') }),
    ...(has('links') && { article_links: (list('links') as Post['article_links']).map(checked) }),
  };
}

export const forum: HandlersFor<typeof family> = {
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
      posts(request).filter(({ author }) =>
        request.world.relations.has('follow', request.me, author),
      ),
    ),
  fetchFollowRecommend: (request) =>
    listed(
      request,
      posts(request).filter(
        ({ author }) =>
          author !== request.me && !request.world.relations.has('follow', request.me, author),
      ),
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
    const isOpen = request.me?.enable_sensitive_content;
    return isOpen ? [{ type: 'category', text: 'Sex', category: 'sex' }, ...tags] : tags;
  },

  fetchLinkPreview: ({ world, text }) => linkPreview(world, text('url')),
  fetchArticleById: (request) => postRecord(request.world, postOf(request), request.me),
  createArticle: (request) => {
    const { world, me, number, has, flag } = request;
    const fields = postFields(request);
    const price = has('public') && !flag('public') && fields.picture ? PRIVATE_PRICE : 0;
    if (!fields.title && !fields.picture && !fields.voice) throw new Refusal('Your post is empty.');
    const language = number('language') || me.favor_languages[0];
    const post = world.forum.publish(me, { ...fields, price, ...(language && { language }) });
    world.events.emit('posted', { post });
    return postRecord(world, post, me);
  },
  editArticle: (request) => {
    const post = Object.assign(ownPost(request), postFields(request), { edited: true });
    return postRecord(request.world, post, request.me);
  },
  deleteArticle: (request) => request.world.forum.delete(ownPost(request)),
  purchaseArticle: (request) => {
    const { world, me } = request;
    const post = postOf(request);
    if (post.price && post.author !== me && !post.buyers.has(me)) {
      world.wallet.pay(me, post.price);
      world.wallet.earn(post.author, 'post', post.price, { from: me });
      post.buyers.add(me);
    }
    return { picture: post.picture, coin: me.coin };
  },
  likeArticle: (request) => request.world.forum.like(postOf(request), request.me),
  unlikeArticle: (request) => void postOf(request).likers.delete(request.me),
  reportArticle: (request) => {
    const { world, me, text } = request;
    if (text('reason') === 'block_user') world.relations.set('block', me, postOf(request).author);
  },
  toggleNotification: (request) => {
    const { silent } = postOf(request);
    if (request.flag('enable')) silent.delete(request.me);
    else silent.add(request.me);
  },
  setToSensitiveArticle: (request) => {
    if (!request.me.is_admin) throw new Refusal('Only administrators can do this.');
    ownPost(request).category = request.flag('sensitive') ? 1 : 0;
  },
  fetchArticlesLikesList: (request) => {
    const { world, me, page } = request;
    return page([...postOf(request).likers]).map((liker) => ({
      ...memberRecord(world, me, liker),
      // Nobody follows themselves.
      ...(liker !== me && { following: world.relations.has('follow', liker, me) }),
    }));
  },
  uploadForumPicture: ({ world, file }) => world.files.addPicture(file),

  fetchComments: (request) =>
    request
      .page(postOf(request).comments.filter(({ author }) => !isHidden(request, author)))
      .map((comment) => commentRecord(request.world, comment, request.me)),
  createComment: (request) => {
    const { world, me, text, has, input } = request;
    const post = postOf(request);
    const gift = has('present_name') ? world.gifts.choose(me, text('present_name')) : undefined;
    const { present } = gift ?? {};
    const voice = world.files.voiceWithId(input.fields.voice_id);
    if (!text('message') && !voice && !present) throw new Refusal('Your comment is empty.');
    if (gift) {
      world.wallet.pay(me, gift.price);
      gift.take();
      world.wallet.earn(post.author, 'post', gift.price, { from: me });
    }
    const comment = world.forum.comment(post, me, { message: text('message'), voice, present });
    world.events.emit('commented', { post, comment });
    return { ...commentRecord(world, comment, me), ...(present && { left_coins: me.coin }) };
  },
  editComment: ({ world, me, id, text, input }) => {
    const { comment } = world.forum.commentOf(me, id);
    const voice = world.files.voiceWithId(input.fields.voice_id);
    Object.assign(comment, { message: text('message'), edited: true, ...(voice && { voice }) });
  },
  deleteComment: ({ world, me, id }) => {
    const { post, comment } = world.forum.commentOf(me, id, true);
    post.comments.splice(post.comments.indexOf(comment), 1);
  },
  reportComment: accepted,

  sendForumBroadcast: ({ world, me, line, number }) => {
    const title = line('title', LONGEST_MEGAPHONE);
    if (!title) throw new Refusal('Your message is empty.');
    world.wallet.pay(me, MEGAPHONE_PRICE);
    return postRecord(world, world.forum.shout(me, title, number('favor_language') || 1), me);
  },
  fetchForumBroadcastList: (request) => ({
    data: request
      .page(broadcasts(request).reverse())
      .map((post) => postRecord(request.world, post, request.me)),
  }),
  // The newest stands last: the app goes on from the ones it knows.
  fetchForumBroadcastOnAir: (request) =>
    request
      .page(broadcasts(request).reverse())
      .reverse()
      .map((post) => postRecord(request.world, post, request.me)),
};
