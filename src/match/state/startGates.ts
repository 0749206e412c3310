import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { NativeBridge } from '@/core/NativeBridge';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { getCompareTime } from '@/core/time/periods';
import type { User } from '@/models/User';
import type { Payload } from './line';
import { isOpenAt, wallClock } from './openHours';

/** The result of a start, as an event of the line. */
export type Verdict =
  | ['join', ...Payload<'join'>]
  | ['pretend', ...Payload<'pretend'>]
  /** Without a step, tickets or trial time have run out. */
  | ['refused', ...Payload<'refused'>];

interface Gate {
  applies: (me: User, type?: string) => unknown;
  opens: (me: User) => unknown;
  /** The type sent to the server, if not the requested one. */
  joinAs?: string;
  refusal?: Payload<'refused'>[0];
}

/** Loads the balance, which may have been spent elsewhere. */
const canPay = async (price = 0) =>
  (await ApiClient.sharedInstance().fetchUserCoin()).coin >= price;

/** Only the first that applies is checked. */
const gates: readonly Gate[] = [
  {
    applies: (_, type) => type === 'school_match',
    opens: async ({ schoolMatchConfig }) =>
      isOpenAt(await wallClock(), schoolMatchConfig?.open_period ?? { start: 0, end: 0 }),
    joinAs: 'school_match',
    refusal: 'onSchoolMatchNotAvailable',
  },
  {
    applies: (me) => me.enableDailyLimit,
    opens: (me) => me.membership?.is_premium || canPay(me.dailyLimitConfig?.cans_per_match),
    joinAs: 'withDailyLimit',
    refusal: 'onCoinNotSufficient',
  },
  {
    applies: (me) => me.enabledFilterLimit,
    opens: (me) =>
      me.orientation === EVERYBODY ||
      me.membership?.is_premium ||
      canPay(me.genderFilterConfig?.cans_per_match),
    joinAs: 'withFilterLimit',
    refusal: 'onGenderCoinNotSufficient',
  },
  {
    applies: (me) => me.enableMatchTicket,
    opens: (me) => (me.matchTicket ?? 0) > 0 || me.membership?.is_match_premium,
  },
  {
    applies: (me) => me.matchTimeRestrictionConfig?.enabled,
    opens: ({ membership, matchTimeRestrictionConfig: trial }) =>
      membership?.is_match_premium || (trial?.available && getCompareTime(trial.trial_ends_at) > 0),
  },
];
const EVERYBODY = 3;
/** The longest wait after the press. */
const PATIENCE_SECONDS = 5;

/** A special partner, who is no member. */
async function specialMate(me: User): Promise<object | undefined> {
  if (!me.enableSweetChild && !me.enableRichMan) return;
  const asked = { sweet_child: me.enableSweetChild, rich_man: me.enableRichMan };
  const mate = await rejectAfter(
    PATIENCE_SECONDS,
    ApiClient.sharedInstance().checkAwesomeMatch(asked),
  ).catch(() => undefined);
  if (!mate?.name) return;
  changeUser({ enableSweetChild: false, enableRichMan: false });
  return mate;
}

async function passGates(me: User, type?: string): Promise<Verdict> {
  const gate = gates.find(({ applies }) => applies(me, type));
  if (!gate) return ['join', type];
  // A missing answer counts as no.
  const answer = rejectAfter(PATIENCE_SECONDS, Promise.resolve(gate.opens(me)));
  const isOpen = await answer.catch(() => false);
  return isOpen ? ['join', gate.joinAs ?? type] : ['refused', gate.refusal];
}

/** Decides whether, and how, the member may search. */
export async function judgeStart(type?: string): Promise<Verdict> {
  const me = session.user;
  if (!me) return ['refused'];
  if (me.enableMatchSMSVerification && !me.forumPhoneVerified)
    return ['pretend', { to: 'onSMSVerification' }];
  const mate = await specialMate(me);
  if (mate) return ['pretend', { to: 'onFakeMatchSuccess', mate }];
  const verdict = await passGates(me, type);
  NativeBridge.logEvent(me.gender ? 'match_start_male' : 'match_start_female');
  return verdict;
}
