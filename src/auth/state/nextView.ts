/** The facts about a signed-in member by which the next screen is chosen. */
export interface MemberFacts {
  id: number;
  /** The profile has to be filled in first. */
  needsProfile: boolean;
  /** The member is in the newer way of signing up, with steps and slides of its own. */
  isStepwise: boolean;
  /** The permission steps have been answered on this device. */
  hasAnsweredPermissions: boolean;
  ban?: 'hard' | 'soft';
  needsPhone: boolean;
  isInKorea: boolean;

  /** The ids of the member's tabs in their order. */
  tabs: readonly string[];
  defaultTab?: string;
  /** The place of the tab that was open last, as it is stored. */
  storedTab?: string | null;
  wasSentToGame: boolean;
  /** Live rooms come first for this premium member. */
  prefersLive: boolean;
}

/** Why nobody is signed in; a failure means that the server has not answered. */
export type SignedOut = 'no token' | 'refused' | 'maintenance' | { failure: string };
export type Facts = SignedOut | MemberFacts;

export interface StartTab {
  index: number;
  /** The one visit to the game tab that early members get is used up now. */
  isGameVisit: boolean;
}

export type NextView =
  | { view: 'chooser' }
  /** The question whether to try again. */
  | { view: 'retry'; reason: string }
  /** The open screen stays: the maintenance page, or the launch picture for a member who is banned for good. */
  | { view: 'same' }
  | { view: 'profile' | 'permissions'; isStepwise: boolean }
  | { view: 'banned' }
  | { view: 'phone'; withHint: boolean; tab: StartTab }
  | { view: 'main'; tab: StartTab };

const signedOut = {
  'no token': { view: 'chooser' },
  refused: { view: 'chooser' },
  maintenance: { view: 'same' },
} as const;

/** Members with a smaller id joined before the game tab had a button. */
const FIRST_WITHOUT_GAME_VISIT = 13_639_120;

/** The one place that decides what a member sees next, at the start and after every step before the main screen. */
export function nextView(facts: Facts): NextView {
  if (typeof facts === 'string') return signedOut[facts];
  if ('failure' in facts) return { view: 'retry', reason: facts.failure };
  const { isStepwise, ban } = facts;
  if (facts.needsProfile) return { view: 'profile', isStepwise };
  if (!facts.hasAnsweredPermissions) return { view: 'permissions', isStepwise };
  if (ban) return { view: ban === 'hard' ? 'same' : 'banned' };
  const tab = startTab(facts);
  return facts.needsPhone
    ? { view: 'phone', withHint: facts.isInKorea, tab }
    : { view: 'main', tab };
}

function startTab({ id, tabs, defaultTab = '', storedTab, ...facts }: MemberFacts): StartTab {
  const isGameVisit =
    id < FIRST_WITHOUT_GAME_VISIT && !facts.wasSentToGame && tabs.includes('game');
  const chosen = storedTab ? Number(storedTab) : tabs.indexOf(defaultTab);
  const ruled = isGameVisit ? tabs.indexOf('game') : chosen;
  const index = facts.prefersLive && tabs.includes('ollive') ? tabs.indexOf('ollive') : ruled;
  return { index: index in tabs ? index : 0, isGameVisit };
}
