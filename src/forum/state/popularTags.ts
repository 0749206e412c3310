import { ApiClient } from '@/api/ApiClient';
import type { PopularTag } from '@/api/routes/forum';
import { session } from '@/core/session/state';

/** The popular tags of a language, where the forum has such a list. */
export async function popularTags(language: number): Promise<readonly PopularTag[]> {
  const isOffered = session.user?.enableForumLanguageHashtagsBar?.includes(language);
  return isOffered ? ApiClient.sharedInstance().popularTypeTags({ favor_language: language }) : [];
}
