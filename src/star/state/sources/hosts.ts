/*
 * Fetches one page of hosts from one of three endpoints, chosen by the server tab of the list and
 * by what the member's record allows. The page, the languages and the wanted target are common to
 * the three requests. A missing reply becomes an empty page, while a failed request rejects to the
 * caller.
 */
import { ApiClient } from '@/api/ApiClient';
import { getAngelCategory } from '@/core/config/categories';
import { fetchLocation } from '@/core/location';
import type { PageRequest } from '@/core/paging';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';
import { type ContentType, serverTabOf } from '../contentTypes';
import { anybody, loadWishes } from '../wishes';

/** Administrators also see test accounts. */
export const demoMode = () => (session.user?.isAdmin ? { demo_mode: true } : {});

export async function fetchHosts(contentType: ContentType, page: PageRequest): Promise<User[]> {
  const { premiumChatConfig, enableAngelVideoCall, indexPagingConfig } = session.user ?? {};
  const client = ApiClient.sharedInstance();
  // A list without a server tab leaves both undefined and goes on to the general request.
  const { api, category } = serverTabOf(contentType) ?? {};
  // With a tab of their own, hosts have no visible filter, so none must apply.
  const { wantTarget } = indexPagingConfig?.includes('premium') ? await loadWishes() : anybody;
  const request = { ...page, use_favor_languages: true, target_label: wantTarget };
  if (api === 'cheap') return (await client.fetchCheapAngels(request)) ?? [];
  // Without video calls enabled, this tab falls through to the general request.
  if (api === 'video_angels' && enableAngelVideoCall)
    return (await client.fetchVideoAngels({ ...request, ...demoMode() })) ?? [];
  // Stands after the two special tabs, which therefore work without premium chat.
  if (!premiumChatConfig?.enabled) return [];
  const hosts = await client.fetchProfessionAngel({
    ...request,
    use_party_filter: true,
    ...(await fetchLocation()),
    ...(category && getAngelCategory().length > 0 && { category }),
    ...demoMode(),
  });
  return hosts ?? [];
}
