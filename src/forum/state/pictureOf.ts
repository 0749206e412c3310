import type { ArticleJson } from '@/models/ArticleJson';

/** The address of a post's picture, small for lists or in full size. */
export function pictureOf({ picture }: ArticleJson, size: 'thumb' | 'normal'): string | undefined {
  const sizes = { ...picture, ...picture?.asset };
  return sizes[size]?.url ?? sizes.url;
}
