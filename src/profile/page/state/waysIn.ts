/** The differences between profiles by where they were opened. The default is absent. */
interface WayIn {
  /** Loads posts only for premium viewers; or nothing until the chat is known. */
  readonly loads?: 'postsForPremium' | 'chatFirst';
  /** The rule that locks the profile or its pictures; see `lockOf`. */
  readonly locks?: 'asFriend' | 'asRecord' | 'asStar' | 'always';
  /** No buttons if the two talk already; a like first; or no button back to the current room. */
  readonly offers?: 'nothing' | 'like' | 'noRoom';
}

const usual: WayIn = {};

/** The places from which profiles are opened, by the service's names. */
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
