import type { ReactNode } from 'react';

export interface StackViewProps {
  /** On phones: runs after screens have opened or closed. */
  onSettled?: () => void;
  children: ReactNode;
}

/** A screen in its stack. */
export interface StackScreenProps {
  id: number;
  presentation: 'push' | 'modal' | 'over';
  animated: boolean | 'fade';
  /** Hidden by another screen. */
  covered: boolean;
  /** Below a lightbox: visible, but not for keyboard and screen readers. */
  blocked?: boolean;
  backGesture: boolean;
  /** The system has closed the screen by itself. */
  onGone: () => void;
  children: ReactNode;
}
