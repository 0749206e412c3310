interface MatchTab {
  /** The member hung up early too often. */
  isPunished: boolean;
  isSeeking: boolean;
  /** The search has its own view over all tabs. */
  hasWaitingOverlay: boolean;
  /** A partner was found, and the call is about to open. */
  isFound: boolean;
  isPunishedInGroups: boolean;
  /** It is outside the opening hours of matching. */
  isLocked: boolean;
}

/** The match tab's content. The first that applies wins. */
const bodies = [
  ['punished', ({ isPunished }) => isPunished],
  ['background', ({ isSeeking, hasWaitingOverlay }) => isSeeking && hasWaitingOverlay],
  ['waiting', ({ isSeeking }) => isSeeking],
  ['found', ({ isFound }) => isFound],
  ['punishedInGroups', ({ isPunishedInGroups }) => isPunishedInGroups],
  ['locked', ({ isLocked }) => isLocked],
  ['stage', () => true],
] as const satisfies [string, (tab: MatchTab) => boolean][];

export type Body = (typeof bodies)[number][0];

export const bodyOf = (tab: MatchTab): Body =>
  bodies.find(([, applies]) => applies(tab))?.[0] ?? 'stage';
