import { createContext, useContext } from 'react';
import type { Navigator } from '@/platform/navigator/types';
import type { Tell } from '@/ui/useTell';

/** What the parts of the own page may do with it. */
export interface OwnPage {
  navigator: Navigator;
  buttonClickEvent: (button: string) => void;
  /** Says for a moment that something is done. */
  tell: Tell;
  /** The page takes no presses until the work has ended, and shows that it waits. */
  whileBusy: (work: () => Promise<unknown>) => void;
}

export const OwnPageContext = createContext<OwnPage | undefined>(undefined);

export function useOwnPage(): OwnPage {
  const page = useContext(OwnPageContext);
  if (!page) throw new Error('This is a part of the own page.');
  return page;
}
