import { Once, type Outcome } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { Strings } from '@/i18n/Strings';
import { SpokenError, Unreached } from '@/platform/SpokenError';
import { type OpenWish, openWishes } from './openWishes';

/** A write, which takes an idempotency key as its last argument. */
type Operation<Args extends unknown[], Answer> = (
  ...args: [...Args, once: Once]
) => Promise<Answer>;

/** One thing that the member wants to happen once. Its key and its arguments never change. */
export function createWish<Args extends unknown[], Answer>(
  operation: Operation<Args, Answer>,
  args: [...Args],
  once = new Once(),
) {
  return {
    key: once.key,
    /** However often it is sent, it is carried out once. */
    send: () => operation(...args, once),
    /** Asks what has come of it. Without an outcome nothing has, and nothing will: only then it may be told as failed. */
    async close(): Promise<Outcome<Answer> | undefined> {
      const outcome = (await operation(...args, once.closed())) as Outcome<Answer> | undefined;
      // Some refusals come as an answer.
      return Object(outcome?.answer).success === false ? undefined : outcome;
    },
  };
}

/** What was asked for before, at the same place, was carried out after all, and this was not sent. */
export class EarlierDone extends SpokenError {}

export interface Terms<Answer> {
  /** Of what there is only one at a time, if not of each set of arguments: a clan, or the comment in one field. */
  readonly which?: unknown;
  /**
   * An earlier try with other arguments was carried out after all. This brings it to what the member wants now, by its
   * id. Without it, or where the service refuses that, `arrive` shows what there is, and the new one is not sent: the
   * member is told, and may press again.
   */
  readonly amend?: (earlier: Answer) => Promise<Answer>;
  /**
   * Shows what was carried out after the member had read that there is no connection. They are told of it anyway. It does
   * what a success in time does: it closes the form, which may be open again by then, and empties its field. Otherwise the
   * next press there would send, and pay, the same again.
   */
  readonly arrive?: (answer: Answer) => void;
}

/** Whether nobody knows yet what has come of an earlier try, with these arguments or any. */
export const isUnanswered = (operation: unknown, which?: unknown): boolean =>
  openWishes.find(operation, which === undefined ? undefined : JSON.stringify(which)) !== undefined;

/**
 * Sends a request that leaves a trace: `sendOnce(client.winkHellow, [{ topic_id }])`. It resolves when it was carried out,
 * also if only the answer was lost, and rejects when it was not. Where that can't be known, because the service can't be
 * reached, it rejects with `Unreached`, and the next call at the same place finds out first.
 */
export async function sendOnce<Args extends unknown[], Answer>(
  operation: Operation<Args, Answer>,
  args: [...Args],
  { which = args, amend, arrive, cans = 0 }: Terms<Answer> & { readonly cans?: number } = {},
): Promise<Answer> {
  const [place, what] = [JSON.stringify(which), JSON.stringify(args)];
  const earlier = openWishes.find(operation, place);
  // Only one call is the next try. The same once more, at the same time, is another one.
  if (earlier && openWishes.take(earlier)) {
    const outcome = await settle<Answer>(earlier);
    if (outcome && earlier.what === what) return outcome.answer;
    if (outcome && amend)
      return amend(outcome.answer).catch((error) => {
        if (isRefusal(error)) earlier.arrive?.(outcome.answer as never);
        // Nobody knows as what it is there now: the next try changes it in any case.
        else openWishes.keep({ ...earlier, what: undefined });
        throw error;
      });
    if (outcome) {
      earlier.arrive?.(outcome.answer as never);
      throw new EarlierDone(Strings.earlierDone);
    }
  }
  const { key, send, close } = createWish(operation, args);
  try {
    return await send();
  } catch (error) {
    if (isRefusal(error)) throw error;
    const wish = { key, cans, operation, place, what, close, arrive };
    const outcome = await settle<Answer>(wish);
    if (!outcome) throw error;
    return outcome.answer;
  }
}

/**
 * What has come of a wish. Where nobody can tell, it stays open. Where the service refuses to tell, the member is told to
 * look once; that must not keep them from trying again.
 */
export async function settle<Answer>(wish: OpenWish): Promise<Outcome<Answer> | undefined> {
  try {
    return (await wish.close()) as Outcome<Answer> | undefined;
  } catch (error) {
    if (isRefusal(error)) throw new SpokenError(Strings.maybeDone);
    openWishes.keep(wish);
    throw error instanceof Unreached ? error : new Unreached();
  }
}
