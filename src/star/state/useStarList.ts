import { quietly } from '@/core/quietly';
import { useEvent } from '@/core/useEvent';
import { useInterval } from '@/core/useInterval';
import { useUser } from '@/core/useUser';
import type { ContentType } from './contentTypes';
import type { StarList } from './createStarList';
import { renewPresence } from './presence';
import { starList } from './starLists';

const PRESENCE_MS = 60_000;

/** The list of a page, which is kept up to date while the page is shown. */
export function useStarList(contentType: ContentType): StarList {
  const list = starList(contentType);
  const { enableNewOnlineStatus } = useUser() ?? {};
  const hasPresence = enableNewOnlineStatus && list.kind === 'members' && contentType !== 'lead';
  useInterval(() => quietly(() => renewPresence(list)), hasPresence ? PRESENCE_MS : undefined);
  // The event has emptied the list.
  useEvent('ForceUpdateStarList', () => void list.start());
  return list;
}
