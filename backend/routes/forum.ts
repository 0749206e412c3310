/*
 * Answers requests about single posts, their comments and megaphone calls, and adds the list
 * handlers of forumLists to them. A handler finds its post through postOf, which hides authors the
 * member may not meet, or through ownPost, which leaves the question of ownership to the forum. It
 * then changes the shared world in place and mostly answers with a record made for the asking
 * member. Where coins are due, input is checked first and the payment comes before the goods, so a
 * payment that throws leaves nothing handed over.
 */
import type { forum as family } from '@/api/routes/forum';
import { isLinkAddress } from '@/core/linkAddress';
import { LONGEST_INTRO, LONGEST_POST, MOST_TAGS } from '@/models/lengths';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { linkPreview } from '../records/linkPreview';
import { memberRecord } from '../records/member';
import { commentRecord, commentsFor, likersFor, postRecord } from '../records/post';
import type { Post } from '../world/Forum';
import { mayMeet } from '../world/meeting';
import { MEGAPHONE_PRICE, PRIVATE_PICTURE_PRICE } from '../world/prices';
import { Refusal } from '../world/Refusal';
import { notThere, notYours, wordless } from '../world/refusals';
import { accepted } from './accepted';
import { forumLists } from './forumLists';

const LONGEST_MEGAPHONE = 50;
const MOST_LINKS = 20;

/**
 * An author whom the member may not meet gets the answer notThere, as if the post did not exist.
 * Handlers that read or react to other people's posts go through here to keep that rule.
 */
const postOf = (request: ApiRequest): Post => {
  const { world, me, id } = request;
  const post = world.forum.withId(id);
  if (!mayMeet(world, me, post.author)) throw notThere();
  return post;
};
const ownPost = ({ world, me, id }: ApiRequest): Post => world.forum.ownedBy(me, id);

/**
 * Takes one entry of the links field, which offers the same text reader as a whole request. One
 * bad address throws and so refuses the whole post. An empty description is stored as undefined.
 */
function linkIn({ text }: ApiRequest): Post['article_links'][number] {
  const link = text('link', LONGEST_POST);
  if (!isLinkAddress(link))
    throw new Refusal({
      en: 'This link is not valid.',
      zh: '這個連結無效。',
      ko: '올바른 링크가 아니에요.',
    });
  return { link, description: text('description', LONGEST_POST) || undefined };
}

/** A file that the member may name, or that the post has already: an administrator changes what others have sent. */
const fileNamed = <T extends { id: number }>(id: number, own: ReadonlyMap<number, T>, held?: T) =>
  held?.id === id ? held : own.get(id);

/** The fields of a post as the composer sends them, as far as they are there. */
function postFields(request: ApiRequest, post?: Post) {
  const { world, me, has, text, texts, records, number } = request;
  const { files } = world;
  // An id that is neither held by the post nor among the member's own files gives undefined. If
  // the field was sent, that undefined is copied onto the post and removes its picture, which is
  // how picture_id null clears it.
  const picture = fileNamed(number('picture_id'), files.picturesOf(me), post?.picture);
  const voice = fileNamed(number('voice_id'), files.voicesOf(me), post?.voice);
  // An empty title is refused only when it was sent. A title left out passes, so a post may
  // consist of a picture alone, and an edit may leave the title as it is.
  if (has('title') && !text('title')) throw wordless();
  // Each key appears only if its field was sent. editArticle relies on this: Object.assign would
  // otherwise overwrite what the member did not touch with undefined.
  return {
    ...(has('title') && { title: text('title', LONGEST_POST) }),
    ...(has('tag_names') && { tag_names: texts('tag_names', MOST_TAGS, LONGEST_INTRO) }),
    ...(has('picture_id') && { picture }),
    ...(has('voice_id') && { voice }),
    ...(has('category') && { category: number('category') }),
    ...(has('links') && { article_links: records('links', MOST_LINKS).map(linkIn) }),
  };
}

export const forum: HandlersFor<typeof family> = {
  ...forumLists,

  fetchLinkPreview: ({ world, text }) => linkPreview(world, text('url')),
  fetchArticleById: (request) => postRecord(request.world, postOf(request), request.me),
  createArticle: (request) => {
    const { world, me, number, has, flag } = request;
    const fields = postFields(request);
    // A price needs all three: the public field was sent, it is false, and there is a picture to
    // hide. A post without a picture is free even when it is not public.
    const price = has('public') && !flag('public') && fields.picture ? PRIVATE_PICTURE_PRICE : 0;
    // Tags, links or a category do not make a post by themselves.
    if (!fields.title && !fields.picture && !fields.voice) throw wordless();
    // A language of 0 or none falls back to the member's first favourite. Without one either, the
    // key is left out of the call to publish.
    const language = number('language') || me.favor_languages[0];
    const post = world.forum.publish(me, { ...fields, price, ...(language && { language }) });
    world.events.emit('posted', { post });
    return postRecord(world, post, me);
  },
  editArticle: (request) => {
    const post = ownPost(request);
    // The post object itself is changed, so lists and maps that hold it see the edit. The price is
    // not among the fields and stays what it was.
    Object.assign(post, postFields(request, post), { edited: true });
    return postRecord(request.world, post, request.me);
  },
  deleteArticle: (request) => request.world.forum.delete(ownPost(request)),
  purchaseArticle: (request) => {
    const { world, me } = request;
    const post = postOf(request);
    // Free posts, the member's own and those already bought skip the payment but still get the
    // picture in the answer, so the request can be repeated without a second charge.
    if (post.price && post.author !== me && !post.buyers.has(me)) {
      world.wallet.pay(me, post.price);
      world.book.write({ work: 'post', from: me, to: post.author, catnip: post.price });
      post.buyers.add(me);
    }
    return { picture: post.picture, coin: me.coin };
  },
  likeArticle: (request) => request.world.forum.like(postOf(request), request.me),
  unlikeArticle: (request) => void postOf(request).likers.delete(request.me),
  reportArticle: (request) => {
    const { world, me, text, device } = request;
    // Only this reason looks up the post, and it blocks the author rather than marking the post.
    if (text('reason') === 'block_user')
      world.relations.set('block', me, postOf(request).author, true, device);
  },
  toggleNotification: (request) => {
    const { me, world, flag } = request;
    const { silent } = postOf(request);
    // The map keeps the time at which a member silenced the post. Silencing it again leaves the
    // first time in place.
    if (flag('enable')) silent.delete(me);
    else if (!silent.has(me)) silent.set(me, world.clock.now());
  },
  setToSensitiveArticle: (request) => {
    if (!request.me.is_admin) throw notYours();
    // Category 1 is what the lists leave out unless the member asks for it, wrote the post or
    // allows sensitive ones.
    ownPost(request).category = request.flag('sensitive') ? 1 : 0;
  },
  fetchArticlesLikesList: (request) => {
    const { world, me, page } = request;
    // The page is cut before records are made, so only the likers shown are turned into records.
    return page(likersFor(world, postOf(request), me)).map((liker) => ({
      ...memberRecord(world, me, liker),
      // Nobody follows themselves.
      ...(liker !== me && { following: world.relations.has('follow', liker, me) }),
    }));
  },
  uploadForumPicture: ({ world, me, file }) => world.files.addPicture(me, file),

  fetchComments: (request) => {
    const { world, me, page } = request;
    return page(commentsFor(world, postOf(request), me)).map((comment) =>
      commentRecord(world, comment, me),
    );
  },
  createComment: (request) => {
    const { world, me, text, number, has } = request;
    const post = postOf(request);
    // Choosing a gift does not use it up yet. That happens in take, after the check for an empty
    // comment and after the payment.
    const gift = has('present_name')
      ? world.gifts.choose(me, post.author, text('present_name'))
      : undefined;
    const { present } = gift ?? {};
    const voice = world.files.voicesOf(me).get(number('voice_id'));
    if (!text('message') && !voice && !present) throw wordless();
    if (gift) {
      world.wallet.pay(me, gift.price);
      gift.take();
      world.book.give(gift.present, { work: 'post', from: me, to: post.author, post });
    }
    const comment = world.forum.comment(post, me, { message: text('message'), voice, present });
    world.events.emit('commented', { post, comment });
    return { ...commentRecord(world, comment, me), ...(present && { left_coins: me.coin }) };
  },
  editComment: ({ world, me, id, text, number }) => {
    const { comment } = world.forum.commentOf(me, id);
    const voice = world.files.voicesOf(me).get(number('voice_id'));
    // The voice is replaced only if the id names one of the member's own. Otherwise the comment
    // keeps the one it has.
    Object.assign(comment, { message: text('message'), edited: true, ...(voice && { voice }) });
  },
  deleteComment: ({ world, me, id }) => {
    const { post, comment } = world.forum.commentOf(me, id, true);
    // The post and the comment must belong together: for a comment that is not in the list,
    // indexOf gives -1 and splice would cut off the last one.
    post.comments.splice(post.comments.indexOf(comment), 1);
  },
  reportComment: accepted,

  sendForumBroadcast: ({ world, me, text, number }) => {
    // The title is read and checked before the payment, so a call that is too long or empty costs
    // nothing.
    const title = text('title', LONGEST_MEGAPHONE);
    if (!title) throw wordless();
    world.wallet.pay(me, MEGAPHONE_PRICE);
    return postRecord(world, world.forum.shout(me, title, number('favor_language') || 1), me);
  },
};
