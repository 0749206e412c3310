import type { ReactNode } from 'react';

/** Phones set the direction of the whole app. */
export const PageDirection = ({ children }: { children: ReactNode }) => children;
