import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { PagedList } from '@/core/createPagedList';
import type { ArticleJson } from '@/models/ArticleJson';
import { forumLanguage } from '../../state/forumLanguage';
import { usePostList } from '../../usePostList';

export const COLUMNS = 3;
const PAGE = 30;

/** Posts side by side. A line is its place: when a post goes, the others move up. */
interface Line {
  place: number;
  posts: readonly ArticleJson[];
}

const linesOf = (posts: readonly ArticleJson[]): readonly Line[] =>
  Array.from({ length: Math.ceil(posts.length / COLUMNS) }, (_, place) => ({
    place,
    posts: posts.slice(place * COLUMNS, (place + 1) * COLUMNS),
  }));

function createGrid({ get, use, start, load, more }: PagedList<ArticleJson>) {
  let drawn = { posts: get().rows, lines: linesOf(get().rows) };
  /** The same posts are always the same lines. */
  function draw(posts: readonly ArticleJson[]) {
    if (drawn.posts !== posts) drawn = { posts, lines: linesOf(posts) };
    return drawn.lines;
  }
  return {
    get: () => ({ ...get(), rows: draw(get().rows) }),
    use() {
      const state = use();
      return { ...state, rows: draw(state.rows) };
    },
    keyOf: ({ place }: Line) => String(place),
    ...{ start, load, more },
  };
}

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
  const [grid] = useState(() => createGrid(list));
  return { list, grid };
}
