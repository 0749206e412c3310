/** What differs on a profile by where it was opened. Whatever is left out is as usual. */
interface WayIn {
  /** Posts only for members with premium; or nothing before the chat of the two is known. */
  readonly loads?: 'postsForPremium' | 'chatFirst';
  /** Which rule locks the profile or its pictures: see `lockOf`. */
  readonly locks?: 'asFriend' | 'asRecord' | 'asStar' | 'always';
  /** Nothing where the two talk already; a like before anything else; no way back into the room one stands in. */
  readonly offers?: 'nothing' | 'like' | 'noRoom';
}

const usual: WayIn = {};

/** From where profiles are opened, by the names that the service knows. */
const waysIn = {
  friend: { loads: 'postsForPremium', locks: 'asFriend', offers: 'nothing' },
  star_record: { locks: 'asRecord', offers: 'nothing' },
  star: { locks: 'asStar' },
  star_online: { locks: 'asStar' },
  forum: { locks: 'asStar' },
  search_user: { loads: 'chatFirst' },
  match: { locks: 'always' },
  topPicks: { offers: 'like' },
  live: { offers: 'noRoom' },
  campaignRanking: usual,
  leaderboardRanking: usual,
  star_list: usual,
  match_history: usual,
  follow: usual,
  likesList: usual,
  live_list_action_banner: usual,
  notification: usual,
  me: usual,
} satisfies Record<string, WayIn>;

export type ViewFrom = keyof typeof waysIn;

export const wayIn = (viewFrom?: ViewFrom): WayIn => (viewFrom ? waysIn[viewFrom] : usual);
