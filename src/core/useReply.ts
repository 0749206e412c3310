import { useEffect, useEffectEvent, useRef, useState } from 'react';

export interface Reply<T> {
  readonly value?: T;
  readonly error?: unknown;
  readonly load: () => void;
}

/**
 * What the service answers to a screen; an answer with nothing in it is a failure. When it is asked again, what is there
 * stays until the new answer comes, and an older one that comes late is not heard. `known` is an answer from before.
 */
export function useReply<T>(fetch: () => Promise<T>, known?: T): Reply<T> {
  const [state, setState] = useState<{ value?: T; error?: unknown }>({ value: known });
  const newest = useRef(0);

  async function load() {
    newest.current += 1;
    const number = newest.current;
    setState(({ value }) => ({ value }));
    const answer = await fetch().then(
      (value) => (value == null ? { error: new Error('The answer is empty.') } : { value }),
      (error: unknown) => ({ error }),
    );
    if (number === newest.current) setState((before) => ({ ...before, ...answer }));
  }

  const begin = useEffectEvent(load);
  useEffect(() => void begin(), []);
  return { ...state, load };
}
