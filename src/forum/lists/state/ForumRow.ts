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

/** What stands in the forum's lists: posts, and what is mixed in between them. A post's key is its id. */
export type ForumRow = Content & { readonly key: string };

export const postRow = (post: ArticleJson): ForumRow => ({
  kind: 'post',
  key: String(post.id),
  post,
});

/** Now and then the service puts something else between the posts. */
type Listed = Partial<ArticleJson> & { campaignEvent?: Campaign } & Partial<HotStream>;

/** The rows that a page of the service makes. What the app doesn't know is left out. */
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

/** It came with a page of the service. All else has been mixed in. */
export const isListed = (row: ForumRow): boolean =>
  row.kind === 'post' ? !row.isRecommended : ['promotion', 'stream'].includes(row.kind);
