import { ApiClient } from '@/api/ApiClient';
import { renewBlocked } from '@/core/blocked';
import { withChanges } from '@/core/createPagedList';
import { createSlice } from '@/core/createSlice';
import { EventBus, type Subscription } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import { forgetAtLogout } from '@/core/session/forget';
import { type Id, session } from '@/core/session/state';
import type { Clan } from '@/models/Clan';
import type { ClanActivity } from '@/realtime/clan';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { isPresident } from './clanRules';

/** Everything known of the member's clan; all screens about it read and change this one record. */
interface OwnClan {
  readonly id?: Id;
  readonly clan?: Clan;
  /** Why the clan could not be loaded. */
  readonly failure?: unknown;
  /** Missing until it is known. */
  readonly allActivityAmount?: number;
  readonly allActivityList: readonly ClanActivity[];
  readonly weekActivityAmount?: number;
  readonly weekActivityList: readonly ClanActivity[];
  /** Requests to join, which only the president gets. */
  readonly applyMembers: readonly Clan[];
  readonly unreadCount: number;
  /** The treasury, in cans. */
  readonly coin?: number;
}

const nothing: OwnClan = {
  allActivityList: [],
  weekActivityList: [],
  applyMembers: [],
  unreadCount: 0,
};

const store = createSlice(nothing);
export const { get: getOwnClan, use: useClan } = store;

/** Numbers requests and changes, so that a late answer never replaces newer data. */
let moment = 0;
const newest = new Map<string, number>();

function take(fields: Partial<OwnClan>, at: number): void {
  const news = Object.entries(fields).filter(([name]) => (newest.get(name) ?? 0) < at);
  for (const [name] of news) newest.set(name, at);
  store.change(Object.fromEntries(news));
}

/** Takes in a change of the clan. */
export function changeOwnClan(fields: Partial<OwnClan>): void {
  moment += 1;
  take(fields, moment);
}

export function changeClan(fields: Partial<Clan>): void {
  const { clan } = store.get();
  if (clan) changeOwnClan({ clan: withChanges(clan, fields) });
}

const client = () => ApiClient.sharedInstance();

export async function fetchClan(id: Id): Promise<Clan> {
  const clan = await client().fetchClan(id);
  if (!clan?.id) throw new Error('The service has sent no clan');
  return clan;
}

const parts = {
  clan: async (id: Id) => ({ clan: await fetchClan(id), failure: undefined }),
  applyMembers: async (group_id: Id) => ({
    // An empty answer is no list, and fails here.
    applyMembers: [...(await client().fetchClanApplyList({ group_id }))],
  }),
  unreadCount: async (group_id: Id) => {
    const asked = { group_id, user_id: session.user?.id ?? '' };
    const { unread_count = 0 } = await client().groupChatroomUnreadStatus(asked);
    return { unreadCount: unread_count };
  },
  coin: async (id: Id) => {
    const { coin } = await client().clanCoin(id, { id });
    return { coin: coin ?? store.get().coin ?? 0 };
  },
} satisfies { [Part in keyof OwnClan]?: (id: Id) => Promise<Partial<OwnClan>> };

type Part = keyof typeof parts;
const allParts = Object.keys(parts) as Part[];

/**
 * Loads each part separately: none waits for another, and failed ones keep their value. Answers whether all have
 * loaded.
 */
export async function renewClan(names: readonly Part[] = allParts): Promise<boolean> {
  const { id } = store.get();
  if (id === undefined) return false;
  moment += 1;
  const asked = moment;
  const isSame = () => sameId(store.get().id, id);
  const answers = await Promise.all(
    names.map(async (name) => {
      try {
        const fields = await parts[name](id);
        if (isSame()) take(fields, asked);
        return true;
      } catch (failure) {
        if (isSame() && name === 'clan') take({ failure }, asked);
        return false;
      }
    }),
  );
  return answers.every(Boolean);
}

function forget(id?: Id): void {
  changeOwnClan({
    ...nothing,
    id,
    clan: undefined,
    failure: undefined,
    coin: undefined,
    allActivityAmount: undefined,
    weekActivityAmount: undefined,
  });
}
forgetAtLogout(() => forget());

/** The number of screens that follow the clan. */
let followers = 0;
let news: Subscription[] = [];

/** Loads the clan and follows its members' activity. Returns how to end that. */
export function followClan(id: Id): () => void {
  if (!sameId(store.get().id, id)) forget(id);
  void renewClan();
  void renewBlocked();
  followers += 1;
  if (followers === 1) {
    news = [
      EventBus.addListener('ClanAllActivity', (activity) => {
        changeOwnClan(activity);
        // New activity may be a donation of cans.
        void renewClan(isPresident() ? ['coin', 'applyMembers'] : ['coin']);
      }),
      EventBus.addListener('ClanWeekActivity', changeOwnClan),
    ];
  }
  FirebaseManager.sharedInstance().initClan(id);
  return () => {
    followers -= 1;
    if (followers > 0) return;
    for (const one of news) one.remove();
    FirebaseManager.sharedInstance().leaveClan();
  };
}
