import type { Id } from '@/core/session/state';
import type { GiftInfo } from '@/realtime/room/RoomNode';
import type { Contest, Contestant, Scores } from './Contest';

/** A host's earnings in their room. With receivers listed, gifts to others don't count. */
export const earnedBy = (hostId: Id, info?: GiftInfo): number =>
  (info?.gift_receivers ? info.gift_receivers[String(hostId)]?.count : info?.catnip_earned) ?? 0;

/** Keeps even a score of zero visible. */
const SMALLEST = 5;

/** The two parts of the bar, in percent. */
export function sharesOf({ main, other }: Scores): Scores {
  const sum = main + other;
  const share = sum > 0 ? (main / sum) * 100 : 50;
  const seen = Math.min(100 - SMALLEST, Math.max(SMALLEST, share));
  return { main: seen, other: 100 - seen };
}

/** Missing when a score is impossible. */
export function resultOf(
  { main, other }: Scores,
  contest: Contest,
): { winner?: Contestant } | undefined {
  if (main < 0 || other < 0) return undefined;
  if (main === other) return {};
  return { winner: main > other ? contest.main : contest.opponent };
}
