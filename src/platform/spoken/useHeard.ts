import { useEffect, useRef } from 'react';
import { runningTime } from '../runningTime';
import { say } from '.';

interface Line {
  key: string | number;
  /** Without them nothing is said of it. */
  words?: string;
}

/**
 * A screen reader says what comes in while the member is there, but not what has stood there before. Of lines that follow
 * each other faster than the pause it says the last one: in a lively room nothing else could be heard.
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
