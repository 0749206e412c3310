import { createContext, useContext } from 'react';
import type { Navigator } from '@/platform/navigator/types';
import type { Tell } from '@/ui/useTell';

/** Shared by the parts of the member's own page. */
export interface OwnPage {
  navigator: Navigator;
  buttonClickEvent: (button: string) => void;
  /** Shows a short confirmation. */
  tell: Tell;
  /** Blocks the page until the work has ended, with a spinner. */
  whileBusy: (work: () => Promise<unknown>) => void;
}

export const OwnPageContext = createContext<OwnPage | undefined>(undefined);

export function useOwnPage(): OwnPage {
  const page = useContext(OwnPageContext);
  if (!page) throw new Error('This is a part of the own page.');
  return page;
}
