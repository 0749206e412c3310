import { useReducer } from 'react';
import type { User } from '@/models/User';
import { session } from './session/state';
import { useEvent } from './useEvent';

/** The signed-in member. The component re-renders whenever their record changes. */
export function useUser(): User | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvent('AppCenterUserChanged', redraw);
  return session.user;
}
