import type { Once, Outcome } from '@/api/route';
import { ServerError } from '@/api/ServerError';
import { Unreached } from '@/platform/SpokenError';

/**
 * What becomes of a request: its answer is lost after the deed, it does not get through, a gateway answers in the place
 * of the service, or the service refuses.
 */
export type Fate = 'open' | 'lost' | 'cut' | 'masked' | 'refused';

/** A service that knows idempotency keys, for one operation. After the fates in `line` all requests get through. */
export function keyedService<Args extends unknown[], Answer>(act: (...args: Args) => Answer) {
  const known = new Map<string, Outcome<Answer> | undefined>();
  const line: Fate[] = [];

  function answer(args: Args, { key, kind }: Once): unknown {
    const isClosing = kind === 'closed';
    if (!known.has(key)) known.set(key, isClosing ? undefined : { answer: act(...args) });
    const outcome = known.get(key);
    if (isClosing) return outcome;
    if (!outcome) throw new ServerError({ message: 'This was taken back.' });
    return outcome.answer;
  }

  return {
    line,
    operation: jest.fn(async (...sent: [...Args, once: Once]): Promise<Answer> => {
      const fate = line.shift() ?? 'open';
      if (fate === 'cut') throw new Unreached('offline');
      if (fate === 'refused') throw new ServerError({ message: 'No' });
      const reply = answer(sent.slice(0, -1) as Args, sent.at(-1) as Once);
      if (fate === 'lost') throw new Unreached('offline');
      if (fate === 'masked') throw new ServerError({ code: 500, answered: false });
      return reply as Answer;
    }),
  };
}
