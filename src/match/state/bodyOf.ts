interface MatchTab {
  /** The member hung up too early too often. */
  isPunished: boolean;
  isSeeking: boolean;
  /** The search has a view of its own over all tabs. */
  hasWaitingOverlay: boolean;
  /** A partner is there, and the call is about to open. */
  isFound: boolean;
  isPunishedInGroups: boolean;
  /** Matching has hours, and this is none of them. */
  isLocked: boolean;
}

/** What fills the match tab. The first that applies wins. */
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
