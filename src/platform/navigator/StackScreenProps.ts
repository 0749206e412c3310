import type { ReactNode } from 'react';

/** A screen as its stack draws it. */
export interface StackScreenProps {
  id: number;
  presentation: 'push' | 'modal' | 'over';
  animated: boolean | 'fade';
  /** Another screen lies over this one and hides it. */
  covered: boolean;
  /** A lightbox lies over this one: still seen, but out of reach for screen readers and keys. */
  blocked?: boolean;
  backGesture: boolean;
  /** The platform has taken the screen away by itself. */
  onGone: () => void;
  children: ReactNode;
}
