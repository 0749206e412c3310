import { SECOND } from '@/core/time/units';
import type { OpenEnvelope } from '@/realtime/room/tellEnvelopes';

/** The countdown begins so long before the draw, which then stays open for a moment. */
const COUNTDOWN_MS = 180 * SECOND;
const DRAW_MS = 10 * SECOND;

export interface ShownEnvelopes {
  /** The one that can be drawn from now. */
  current?: OpenEnvelope;
  /** The next one, once its countdown runs. */
  counting?: OpenEnvelope;
  /** How many are still to be drawn from. */
  total: number;
  /** Whole seconds until the draw of the one that is shown begins, or ends. */
  secondsLeft: number;
}

const opening = ({ timestamp }: OpenEnvelope) => Math.ceil(timestamp / SECOND) * SECOND;
const isOver = (envelope: OpenEnvelope, now: number) => opening(envelope) + DRAW_MS < now;

/** What there is to see of a room's envelopes, the earliest first. Of each one a member draws once. */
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

/** Whether the envelopes have to be looked at again. */
export const haveNews = (envelopes: readonly OpenEnvelope[], now: number): boolean =>
  envelopes.some((one) => !isOver(one, now));
