import { Once } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { forgetAtLogout } from './session/forget';
import { serviceNow } from './time/serviceClock';

/** So well the service's clock is known. */
const LEEWAY_MS = 5_000;

/**
 * Looks up what a request has left at the service since the first try, by the service's clock: older traces prove
 * nothing. Resolves with undefined if there is none, and rejects if that can't be known.
 */
type Find<Found> = (since: number) => Promise<Found | undefined>;

/** A write, which takes an idempotency key as its last argument. */
type Operation<Args extends unknown[], Answer> = (
  ...args: [...Args, once: Once]
) => Promise<Answer>;

/**
 * A request that leaves a trace at the service, such as a post or a payment. However often it is sent, it is carried
 * out once: each try has the same idempotency key, and after a lost reply `find` looks for the trace.
 */
export function createAttempt<Args extends unknown[], Answer, Found = never>(
  operation: Operation<Args, Answer>,
  args: [...Args],
  find: Find<Found> = async () => undefined,
) {
  const once = new Once();
  /** When the first try began whose reply was lost, as long as nobody knows what has come of it. */
  let since: number | undefined;
  const look = async () => (since === undefined ? undefined : find(since));

  async function ask(): Promise<Answer | Found> {
    const began = serviceNow() - LEEWAY_MS;
    try {
      return await operation(...args, once);
    } catch (error) {
      since = isRefusal(error) ? undefined : (since ?? began);
      const trace = await look().catch(() => undefined);
      if (trace === undefined) throw error;
      return trace;
    }
  }

  return {
    isUnanswered: () => since !== undefined,
    /** The trace of a try whose reply was lost. */
    look,
    /** Rejects like the request, or with what kept it from looking for the trace: then nothing was sent. */
    async send(): Promise<Answer | Found> {
      const answer = (await look()) ?? (await ask());
      since = undefined;
      return answer;
    },
  };
}

interface Sent {
  readonly operation: unknown;
  readonly what: string;
  readonly attempt: { isUnanswered(): boolean; send(): Promise<unknown> };
}

/** What got no answer. A restart forgets it: the member then sees what has come of it. */
const unanswered = new Set<Sent>();
forgetAtLogout(() => unanswered.clear());

const earlier = (operation: unknown, what?: string) =>
  [...unanswered].find((one) => one.operation === operation && (what ?? one.what) === one.what);

/** Whether the reply to an earlier try was lost, with these arguments or any: it may have been carried out. */
export const isUnanswered = (operation: unknown, which?: unknown): boolean =>
  earlier(operation, which === undefined ? undefined : JSON.stringify(which)) !== undefined;

export interface Terms<Found> {
  /** What makes two tries the same, if not the arguments: for a daily reward the day. */
  readonly which?: unknown;
  readonly find?: Find<Found>;
}

/**
 * Sends a request that leaves a trace: `sendOnce(client.winkHellow, [{ topic_id }])`. When its reply was lost, the next
 * call with the same arguments is the same attempt, which is carried out once.
 */
export async function sendOnce<Args extends unknown[], Answer, Found = never>(
  operation: Operation<Args, Answer>,
  args: [...Args],
  { which = args, find }: Terms<Found> = {},
): Promise<Answer | Found> {
  const what = JSON.stringify(which);
  const sent = earlier(operation, what) ?? {
    operation,
    what,
    attempt: createAttempt(operation, args, find),
  };
  // Only one call is the next try. The same once more, at the same time, is another one.
  unanswered.delete(sent);
  try {
    return (await sent.attempt.send()) as Answer | Found;
  } finally {
    if (sent.attempt.isUnanswered()) unanswered.add(sent);
  }
}
