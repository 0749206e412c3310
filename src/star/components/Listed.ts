import { createContext, useContext } from 'react';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import type { User } from '@/models/User';
import type { Tell } from '@/ui/useTell';
import type { Pressed } from '../state/Pressed';

/** What the rows and cards of a list need to know of it. It stays the same while they come and go. */
export interface Listed extends Omit<Pressed, 'member'> {
  /** Who stands first: the one whom a mask leaves clear. */
  first?: User['id'];
  buttonClickEvent: ScreenTracking['buttonClickEvent'];
  bannerEvent: ScreenTracking['bannerEvent'];
  /** Says something over the list, in a few words. */
  tell: Tell;
  /** A hello has just gone out. */
  onGreeted: () => void;
}

const List = createContext<Listed | undefined>(undefined);
export const ListProvider = List.Provider;

export function useListed(): Listed {
  const list = useContext(List);
  if (!list) throw new Error('This stands in a star list only.');
  return list;
}
