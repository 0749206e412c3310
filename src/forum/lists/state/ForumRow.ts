import type { ActionBanner } from '@/core/config/banners';
import type { HotStream } from '@/lobby/KivoLiveManager';
import type { ArticleJson } from '@/models/ArticleJson';
import type { User } from '@/models/User';
import type { WaveLive } from './wave';

/** Leads to something that goes on outside the forum. */
export interface Campaign extends ActionBanner {
  title?: string;
}

type Content =
  | { kind: 'post'; post: ArticleJson; isRecommended?: boolean }
  | { kind: 'promotion'; campaign: Campaign }
  | { kind: 'stream'; stream: HotStream }
  | { kind: 'event' | 'privatePosts' | 'pictures' | 'ad' }
  | { kind: 'hosts'; hosts: readonly User[] }
  | { kind: 'live'; host: User }
  | { kind: 'wave'; live: WaveLive }
  | { kind: 'words'; text: 'forumListView_moreRecommend' | 'forumListView_noFollow' };

/** A row in the forum's lists: a post, or something mixed in. A post's key is its id. */
export type ForumRow = Content & { readonly key: string };

export const postRow = (post: ArticleJson): ForumRow => ({
  kind: 'post',
  key: String(post.id),
  post,
});

/** Pages of the service also contain campaigns and streams. */
type Listed = Partial<ArticleJson> & { campaignEvent?: Campaign } & Partial<HotStream>;

/** The rows for a page of the service. Unknown kinds are left out. */
export const rowsOf = (page: readonly object[]): ForumRow[] =>
  page.flatMap((listed): ForumRow[] => {
    const { id, campaignEvent, streamerType, liveStreamID } = listed as Listed;
    if (campaignEvent) {
      const { action, banner_url, title } = campaignEvent;
      const key = `promotion ${action} ${banner_url ?? title}`;
      return [{ kind: 'promotion', key, campaign: campaignEvent }];
    }
    if (id !== undefined) return [postRow(listed as ArticleJson)];
    return streamerType === 0
      ? [{ kind: 'stream', key: `stream ${liveStreamID}`, stream: listed as HotStream }]
      : [];
  });

/** Whether the row came from the service, not mixed in. */
export const isListed = (row: ForumRow): boolean =>
  row.kind === 'post' ? !row.isRecommended : ['promotion', 'stream'].includes(row.kind);
