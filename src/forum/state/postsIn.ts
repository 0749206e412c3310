import type { ArticlePage } from '@/api/routes/forum';

/** Some lists of the service are bare arrays, others have a cursor beside them. */
export const postsIn = (page: ArticlePage) => (Array.isArray(page) ? { data: page } : page);
