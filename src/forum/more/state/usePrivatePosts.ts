import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { regrouped } from '@/core/regrouped';
import type { ArticleJson } from '@/models/ArticleJson';
import { forumLanguage } from '../../state/forumLanguage';
import { usePostList } from '../../usePostList';

export const COLUMNS = 3;
const PAGE = 30;

/** A row of the grid, with its place as the key: when a post goes, the others move up. */
interface Line {
  place: number;
  posts: readonly ArticleJson[];
}

const linesOf = (posts: readonly ArticleJson[]): readonly Line[] =>
  Array.from({ length: Math.ceil(posts.length / COLUMNS) }, (_, place) => ({
    place,
    posts: posts.slice(place * COLUMNS, (place + 1) * COLUMNS),
  }));

/** The posts whose pictures cost something, as a list and as a grid. */
export function usePrivatePosts() {
  const list = usePostList(
    async ({ limit, offset }) => {
      const favor_language = await forumLanguage();
      const page = { limit, offset, favor_language };
      return ApiClient.sharedInstance().fetchForumPrivateArticles(page);
    },
    { limit: PAGE },
  );
  const [grid] = useState(() => regrouped(list, linesOf, ({ place }) => String(place)));
  return { list, grid };
}
