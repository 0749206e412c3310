import type { ReactElement } from 'react';
import { reasonOf } from '@/core/reasonOf';
import type { Reply } from '@/core/useReply';
import { FailedState } from './FailedState';
import { PendingPart } from './PendingPart';
import { Skeletons } from './Skeletons';

interface LoadedProps<T> {
  reply: Reply<T>;
  /** For rows: one of them without its content, as long as they are on their way. */
  skeleton?: ReactElement;
  children: (value: T) => ReactElement;
}

/** Draws what the service has answered, or why there is nothing to draw. */
export function Loaded<T>({ reply: { value, error, load }, skeleton, children }: LoadedProps<T>) {
  if (value !== undefined && value !== null) return children(value);
  if (!error) return skeleton ? <Skeletons>{skeleton}</Skeletons> : <PendingPart />;
  return <FailedState text={reasonOf(error)} retry={load} />;
}
