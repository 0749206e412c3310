import type { ArticlePage } from '@/api/routes/forum';

/** Some lists of the service are bare, others say with their posts how they go on. */
export const postsIn = (page: ArticlePage) => (Array.isArray(page) ? { data: page } : page);
