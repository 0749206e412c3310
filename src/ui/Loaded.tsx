import type { ReactElement } from 'react';
import { reasonOf } from '@/core/reasonOf';
import type { Reply } from '@/core/useReply';
import { FailedState } from './FailedState';
import { PendingPart } from './PendingPart';
import { Skeletons } from './Skeletons';

interface LoadedProps<T> {
  reply: Reply<T>;
  /** For lists: the placeholder of one row. */
  skeleton?: ReactElement;
  children: (value: T) => ReactElement;
}

/** Shows the loaded value, or the state of the request. */
export function Loaded<T>({ reply: { value, error, load }, skeleton, children }: LoadedProps<T>) {
  if (value !== undefined && value !== null) return children(value);
  if (!error) return skeleton ? <Skeletons>{skeleton}</Skeletons> : <PendingPart />;
  return <FailedState text={reasonOf(error)} retry={load} />;
}
