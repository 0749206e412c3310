import { useEffect, useRef } from 'react';
import { runningTime } from '../runningTime';
import { say } from '.';

interface Line {
  key: string | number;
  /** Without a text nothing is read. */
  words?: string;
}

/**
 * Reads new lines to screen reader users, but not those that were there before. Within a pause only the last line is
 * read: in a busy room nothing else could be heard.
 */
export function useHeard(newest: Line | undefined, pauseMs = 0): void {
  const last = useRef({ key: newest?.key, at: Number.NEGATIVE_INFINITY });
  const { key, words } = newest ?? {};
  useEffect(() => {
    if (key === last.current.key) return;
    const tell = () => {
      last.current = { key, at: runningTime() };
      if (words) say(words);
    };
    const timer = setTimeout(tell, Math.max(0, last.current.at + pauseMs - runningTime()));
    return () => clearTimeout(timer);
  }, [key, words, pauseMs]);
}
