import { useEffect, useEffectEvent, useRef, useState } from 'react';

export interface Reply<T> {
  readonly value?: T;
  readonly error?: unknown;
  readonly load: () => void;
}

/**
 * Fetches what a screen shows when it is mounted, and again at each `load`. The old value stays until the new one
 * comes; the reply to an older request is ignored. A null reply counts as an error. `known` is a cached value.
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
