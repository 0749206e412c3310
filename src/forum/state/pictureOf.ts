import type { ArticleJson } from '@/models/ArticleJson';

/** Where the picture of a post lies: a small one for lists, or the one to look at. */
export function pictureOf({ picture }: ArticleJson, size: 'thumb' | 'normal'): string | undefined {
  const sizes = { ...picture, ...picture?.asset };
  return sizes[size]?.url ?? sizes.url;
}
