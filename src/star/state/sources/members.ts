/*
 * Fetches one page of members for a list, choosing the request by content type and by whether the
 * signed-in member is a host. `fetchMembers` is the way in. Hosts get the members to call for
 * 'lead' and 'starAll'; otherwise `online` combines the stored filter, the wishes and the place
 * into one request. Promoted members go in front of its rows.
 */
import { ApiClient } from '@/api/ApiClient';
import { fetchLocation } from '@/core/location';
import type { PageAnswer, PageRequest } from '@/core/paging';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';
import { filterParams, loadStarFilter } from '../../starFilter';
import type { ContentType } from '../contentTypes';
import { loadWishes } from '../wishes';
import { beside } from './beside';

const client = () => ApiClient.sharedInstance();
const HOSTS_LIMIT = 50;

/** The members for a host to call, all at once. */
async function callable(): Promise<PageAnswer<User>> {
  const [{ wantTarget }, place] = await Promise.all([loadWishes(), fetchLocation()]);
  const request = { limit: HOSTS_LIMIT, offset: 0, target_label: wantTarget, ...place };
  // One request from offset 0 brings the whole list, so the page asked for plays no part here and
  // there is no cursor to go on from.
  return { rows: (await client().fetchAngelTargetOnline(request)) ?? [], cursor: null };
}

/** Members who have paid for it come first, unless the member has special wishes. */
const promoted = () =>
  session.user?.promoteUsersConfig?.enabled
    ? beside(client().fetchPromoteUserList({ category: 'more' }), [])
    : [];

async function online(page: PageRequest, isNearby: boolean): Promise<PageAnswer<User>> {
  const [filter, { wantTarget, voiceTypes }, place] = await Promise.all([
    loadStarFilter(),
    loadWishes(),
    fetchLocation(),
  ]);
  const hasWishes = wantTarget !== 'all' || voiceTypes.length > 0;
  // Promoted members come on top of the page's own rows and only at offset 0, so later pages don't
  // repeat them.
  const [[members], first] = await Promise.all([
    client().fetchProfession({
      ...page,
      ...filterParams(filter),
      ...(wantTarget !== 'all' && { target_label: wantTarget }),
      voice_type: voiceTypes,
      ...place,
      use_party_filter: true,
      ...(isNearby && { sort_by_distance: true }),
    }),
    page.offset === 0 && !hasWishes ? promoted() : [],
  ]);
  return [...first, ...members];
}

export async function fetchMembers(
  contentType: ContentType,
  page: PageRequest,
): Promise<PageAnswer<User>> {
  if (contentType === 'recommend') return (await client().fetchRecommendList(page)) ?? [];
  if (contentType === 'whoViewsU') return (await client().fetchWhoViewsUList(page)) ?? [];
  const isForHosts = contentType === 'lead' || contentType === 'starAll';
  if (session.user?.isAngel && isForHosts) return callable();
  // Only hosts have leads, so others get an empty list without a request.
  return contentType === 'lead' ? [] : online(page, contentType === 'starNearby');
}
