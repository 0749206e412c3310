import { createContext, useContext } from 'react';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import type { User } from '@/models/User';
import type { Tell } from '@/ui/useTell';
import type { Pressed } from '../state/Pressed';

/** Shared by all rows and cards of a list. It does not change with them. */
export interface Listed extends Omit<Pressed, 'member'> {
  /** The first member, who stays visible in a masked list. */
  first?: User['id'];
  buttonClickEvent: ScreenTracking['buttonClickEvent'];
  bannerEvent: ScreenTracking['bannerEvent'];
  /** Shows a short message over the list. */
  tell: Tell;
  /** A hello was sent. */
  onGreeted: () => void;
}

const List = createContext<Listed | undefined>(undefined);
export const ListProvider = List.Provider;

export function useListed(): Listed {
  const list = useContext(List);
  if (!list) throw new Error('This stands in a star list only.');
  return list;
}
