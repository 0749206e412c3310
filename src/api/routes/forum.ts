import type { ArticleJson } from '@/models/ArticleJson';
import type { MemberJson } from '@/models/MemberJson';
import type { Picture } from '@/models/Picture';
import type { Voice } from '@/models/user/personFields';
import {
  get,
  type Id,
  type Json,
  keys,
  none,
  type Page,
  params,
  picture,
  post,
  put,
  raw,
  rows,
  theDelete,
  upload,
} from '../route';

interface ArticleFilter extends Page {
  use_cursor?: boolean;
  cursor?: string | number | null;
  /** What the first page has given; null for that one. */
  list_token?: string | null;
  favor_language?: Id;
  article_type?: string;
  enable_pic_and_no_voice?: boolean;
  [filter: string]: unknown;
}

const articles = raw<ArticlePage>();
/** The first page is asked for without a cursor. */
const fromCursor = keys(({ cursor, ...filter }: ArticleFilter) =>
  cursor ? { ...filter, cursor } : filter,
);

/** Posts, comments and the banners over them. */
export const forum = {
  fetchArticles: get('/api/articles', fromCursor, articles),
  fetchHotArticles: get('/api/articles/hot', fromCursor, articles),
  fetchArticlesByHashtag: get(
    '/api/articles/tagged',
    params<ArticleFilter & { tag_name?: string }>(),
    articles,
  ),
  /** Posts of the members that the member follows. */
  fetchFollowArticlesFeed: get('/api/articles/feed', params<ArticleFilter>(), articles),
  fetchFollowRecommend: get(
    '/api/articles/recommended_articles',
    params<ArticleFilter>(),
    articles,
  ),
  fetchForumPictureUpdateList: get(
    '/api/articles/picture_update_list',
    params<ArticleFilter>(),
    articles,
  ),
  fetchForumPrivateArticles: get(
    '/api/articles/private_articles',
    params<ArticleFilter>(),
    raw<ArticleJson[]>(),
  ),
  popularTypeTags: get(
    '/api/articles/popular_types',
    params<{ favor_language?: Id }>(),
    raw<PopularTag[]>(),
  ),

  fetchArticleById: get('/api/articles/{id}', none, raw<ArticleJson>()),
  createArticle: post('/api/articles', params<Json>(), raw<ArticleJson>()),
  editArticle: put('/api/articles/{id}', params<Json>(), raw()),
  deleteArticle: theDelete('/api/articles/{id}', none, raw()),
  purchaseArticle: post(
    '/api/articles/{id}/purchase',
    none,
    raw<{ picture?: Picture; coin?: number }>(),
    { once: true },
  ),
  likeArticle: post('/api/articles/{id}/like', none, raw()),
  unlikeArticle: post('/api/articles/{id}/unlike', none, raw()),
  reportArticle: post('/api/articles/{id}/report', params<{ reason: string }>(), raw()),
  toggleNotification: post('/api/articles/{id}/toggle_notif', params<{ enable: boolean }>(), raw()),
  setToSensitiveArticle: put(
    '/api/articles/{id}/switch_sensitive',
    params<{ sensitive: boolean }>(),
    raw(),
  ),
  fetchArticlesLikesList: get('/api/articles/{id}/likers', params<Page>(), rows<MemberJson>()),
  /** What stands behind an address, as far as it says. The service looks, so that no page learns who reads a post. */
  fetchLinkPreview: get('/api/link_previews', params<{ url: string }>(), raw<LinkPreviewJson>()),
  uploadForumPicture: upload('/mobileapi/user/picture', picture, raw<Picture>()),

  fetchComments: get('/api/articles/{id}/comments', params<Page>(), rows<CommentJson>()),
  createComment: post('/api/articles/{id}/comments', params<CommentDraft>(), raw<CommentJson>(), {
    once: true,
  }),
  editComment: put('/api/comments/{id}', params<CommentDraft>(), raw()),
  deleteComment: theDelete('/api/comments/{id}', none, raw()),
  reportComment: post('/api/comments/{id}/report', params<{ reason: string }>(), raw()),

  sendForumBroadcast: post(
    '/api/megaphones',
    params<{ title: string; favor_language?: Id }>(),
    raw<ArticleJson>(),
    { once: true },
  ),
  fetchForumBroadcastList: get('/api/megaphones', params<ArticleFilter>(), articles),
  fetchForumBroadcastOnAir: get(
    '/api/megaphones/on_air',
    params<ArticleFilter>(),
    rows<{ id: number; title?: string; user?: MemberJson }>(),
  ),
};

/** Older lists are the posts themselves; newer ones name the cursor of the next page. */
export type ArticlePage = ArticleJson[] | { data?: ArticleJson[]; meta?: { cursor?: string } };

/** What many posts are about: a tag, or all posts of a category. */
export interface PopularTag {
  type: string;
  text: string;
  category?: string;
}

export interface LinkPreviewJson {
  title?: string;
  description?: string;
  /** The address of a picture. */
  picture?: string;
}

export interface CommentDraft {
  message?: string;
  voice_id?: Id;
  present_name?: string;
}

export interface CommentJson {
  id: number;
  message?: string;
  user?: MemberJson;
  voice?: Voice | null;
  /** What was given to the author; it is worth so many cans. */
  present?: { name?: string; image_url?: string; catnip?: number } | null;
  created_at?: string;
  user_edited?: boolean;
  /** The cans left after a present. */
  left_coins?: number;
}
