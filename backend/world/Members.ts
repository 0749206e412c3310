import { randomUUID } from 'node:crypto';
import type { Clock } from './Clock';
import { EXPERIENCE } from './levels';
import type { Member } from './Member';

const FIRST_ID = 101;

/** The record of a new account. */
const beginner: Omit<Member, 'id' | 'token' | 'created_at'> = {
  country: 'US',
  interests: [],
  languages: [],
  profile_pictures: [],
  orientation: 3,
  favor_age_min: 18,
  favor_age_max: 55,
  favor_distance: 0,
  favor_languages: [1],
  coin: 100,
  pearl: 0,
  likes_count: 10,
  match_ticket: 10,
  gender_ticket: 3,
  speed_boosts: 1,
  membership: {},
  boost_minutes: 0,
  badges: [],
  is_admin: false,
  is_angel: false,
  is_streamer: false,
  angel_price_per_min: 0,
  angel_video_price_per_min: 0,
  allow_video_call: false,
  vip_badge_level: 0,
  g_level: 1,
  earlier_experience: 0,
  hide_badge: false,
  hide_join_message: false,
  is_pic_locked: false,
  profile_unlock_price: 0,
  nickname_changed_count: 0,
  tabs: ['match', 'star', 'forum', 'discover', 'message', 'ollive'],
  default_tab: 'match',
};

export class Members {
  private readonly byId = new Map<number, Member>();
  private nextId = FIRST_ID;
  /** Sessions in which a new password was chosen: they go on. */
  private readonly kept = new Map<string, Member>();

  constructor(private readonly clock: Clock) {}

  get all(): Member[] {
    return [...this.byId.values()];
  }

  /** Whether the member still has an account. */
  has = (member: Member): boolean => this.byId.get(member.id) === member;

  add(fields: Partial<Member> = {}): Member {
    const member: Member = {
      ...structuredClone(beginner),
      created_at: this.clock.text(),
      token: randomUUID(),
      earlier_experience: ((fields.g_level ?? 1) - 1) * EXPERIENCE,
      ...fields,
      id: this.nextId,
    };
    this.nextId += 1;
    this.byId.set(member.id, member);
    return member;
  }

  /** Ends the account. What still names the member, such as the books, finds nothing of who they were. */
  remove(member: Member): void {
    this.byId.delete(member.id);
    const counted = ['id', 'token', 'created_at', ...Object.keys(beginner)];
    for (const key of Object.keys(member))
      if (!counted.includes(key)) Reflect.deleteProperty(member, key);
    Object.assign(member, { interests: [], languages: [], profile_pictures: [] });
  }

  /** Ids arrive as numbers and as texts. */
  withId = (id: unknown): Member | undefined => this.byId.get(Number(id));

  /** The session token of a device: the member's token, and a word of its own. */
  beginSession = ({ token }: Member): string => `${token}.${randomUUID()}`;

  withToken(token: unknown): Member | undefined {
    const [own] = String(token ?? '').split('.');
    const kept = this.kept.get(String(token));
    if (kept) return kept;
    for (const member of this.byId.values()) if (member.token === own) return member;
    return undefined;
  }

  /** Ends all sessions of a member, or all but one. */
  endSessions(member: Member, but?: string): void {
    for (const [token, owner] of this.kept) if (owner === member) this.kept.delete(token);
    if (but) this.kept.set(but, member);
    member.token = randomUUID();
  }
}
