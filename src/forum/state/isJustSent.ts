import { serviceNow } from '@/core/time/serviceClock';
import { HOUR } from '@/core/time/units';
import type { ArticleJson } from '@/models/ArticleJson';

/**
 * Whether a post of the member's is the one that they have sent a moment ago. Where an answer was lost, nothing else
 * tells that it has arrived.
 */
export const isJustSent = ({ title = '', created_at = '' }: ArticleJson, words: string): boolean =>
  title.trim() === words.trim() && serviceNow() - Date.parse(created_at) < HOUR;
