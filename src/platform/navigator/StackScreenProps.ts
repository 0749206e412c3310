import type { ReactNode } from 'react';

export interface StackViewProps {
  /** Told on phones whenever screens have come or gone. */
  onSettled?: () => void;
  children: ReactNode;
}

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
