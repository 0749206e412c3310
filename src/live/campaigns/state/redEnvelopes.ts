import { SECOND } from '@/core/time/units';
import type { OpenEnvelope } from '@/realtime/room/tellEnvelopes';

/** The countdown's length before the draw, and the length of the draw. */
const COUNTDOWN_MS = 180 * SECOND;
const DRAW_MS = 10 * SECOND;

export interface ShownEnvelopes {
  /** The one whose draw is open. */
  current?: OpenEnvelope;
  /** The next one, once its countdown runs. */
  counting?: OpenEnvelope;
  /** The number waiting for their draw. */
  total: number;
  /** Whole seconds until the shown one's draw begins, or ends. */
  secondsLeft: number;
}

const opening = ({ timestamp }: OpenEnvelope) => Math.ceil(timestamp / SECOND) * SECOND;
const isOver = (envelope: OpenEnvelope, now: number) => opening(envelope) + DRAW_MS < now;

/** The envelopes to show, the earliest first. Members draw once from each. */
export function parseRedEnvelopes(
  envelopes: readonly OpenEnvelope[],
  time: number,
  isGrabbed: (name: string) => boolean = () => false,
): ShownEnvelopes {
  const now = Math.floor(time / SECOND) * SECOND;
  const waiting = envelopes.filter((one) => opening(one) > now);
  const current = envelopes.find(
    (one) => opening(one) <= now && !isOver(one, now) && !isGrabbed(one.envelopeName),
  );
  const counting = waiting.find((one) => opening(one) - COUNTDOWN_MS <= now);
  const end = current ? opening(current) + DRAW_MS : counting ? opening(counting) : now;
  return { current, counting, total: waiting.length, secondsLeft: (end - now) / SECOND };
}

/** Whether any envelope is not over yet. */
export const haveNews = (envelopes: readonly OpenEnvelope[], now: number): boolean =>
  envelopes.some((one) => !isOver(one, now));
