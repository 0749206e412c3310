import { useRef } from 'react';
import { type Reply, useReply } from '@/core/useReply';

export interface KeptReply<T> extends Reply<T> {
  /** Something has changed at the service. */
  renew: () => void;
}

/** Asks once, however often its page comes into view; a request that failed is made again. */
export function useReport<T>(fetch: () => Promise<T>): KeptReply<T> {
  const answer = useRef<Promise<T>>(undefined);
  const reply = useReply(() => {
    answer.current ??= fetch().catch((error) => {
      answer.current = undefined;
      throw error;
    });
    return answer.current;
  });
  return {
    ...reply,
    renew() {
      answer.current = undefined;
      reply.load();
    },
  };
}
