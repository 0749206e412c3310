import { useEffect } from 'react';
import { createStore } from '@/core/createStore';
import { forgetAtLogout } from '@/core/session/forget';
import { MINUTE } from '@/core/time/units';
import { useInterval } from '@/core/useInterval';
import { tick } from './state/clock';
import { useLikersCount } from './state/lists';

/** How many likers the member had at the last look. */
const seen = createStore(0);
forgetAtLogout(() => seen.set(0));

/** Whether more members like this one since the top picks were last open. */
export function useLikerNews(isOpen: boolean): boolean {
  const count = useLikersCount();
  const known = seen.use();
  // The open page has a clock of its own.
  useInterval(tick, isOpen ? undefined : MINUTE);
  useEffect(() => {
    if (isOpen || count < known) seen.set(count);
  }, [isOpen, count, known]);
  return !isOpen && count > known;
}
