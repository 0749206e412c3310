import type { ReactElement } from 'react';
import { reasonOf } from '@/core/reasonOf';
import type { Reply } from '@/core/useReply';
import { FailedState } from './FailedState';
import { PendingPart } from './PendingPart';

interface LoadedProps<T> {
  reply: Reply<T>;
  children: (value: T) => ReactElement;
}

/** Draws what the service has answered, or why there is nothing to draw. */
export function Loaded<T>({ reply: { value, error, load }, children }: LoadedProps<T>) {
  if (value !== undefined && value !== null) return children(value);
  if (!error) return <PendingPart />;
  return <FailedState text={reasonOf(error)} retry={load} />;
}
