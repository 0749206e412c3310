import { useEvent } from '@/core/useEvent';
import type { ContentType } from './contentTypes';
import type { StarList } from './createStarList';
import { starList } from './starLists';

/** The list of a page, for as long as that is shown. */
export function useStarList(contentType: ContentType): StarList {
  const list = starList(contentType);
  // It has been emptied by now.
  useEvent('ForceUpdateStarList', () => void list.start());
  return list;
}
