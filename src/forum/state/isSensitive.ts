import type { ArticleJson } from '@/models/ArticleJson';

export const isSensitive = ({ category }: ArticleJson): boolean => category === 1;
